namespace Velda;

/// <summary>The verdict on a touch, in words, for a moment.</summary>
public class TouchSkinshipEffectLabelObject : CachableSceneComponent
{
    [SceneField] SpriteWidget m_Sprite = null!;
    [SceneField] float m_DisplayDuration = 2f;

    float m_TimeCounter;

    /// <summary>A verdict without words of its own shows the last ones again.</summary>
    public void Create(TOUCH_SKINSHIP_DECISION_TYPE decision)
    {
        m_Sprite.SetSpriteNameAndSnap(decision switch
        {
            TOUCH_SKINSHIP_DECISION_TYPE.CRITICAL => "slayer_skinship_text_image_1",
            TOUCH_SKINSHIP_DECISION_TYPE.GREAT => "slayer_skinship_text_image_2",
            TOUCH_SKINSHIP_DECISION_TYPE.SUCCESS => "slayer_skinship_text_image_3",
            TOUCH_SKINSHIP_DECISION_TYPE.FAILURE => "slayer_skinship_text_image_4",
            _ => m_Sprite.SpriteName,
        });
        m_TimeCounter = 0f;

        // Its animator begins anew.
        Node.SetActive(false);
        Node.SetActive(true);
    }

    protected override void OnUpdate()
    {
        m_TimeCounter += Clock.Delta;
        if (m_TimeCounter >= m_DisplayDuration) Node.SetActive(false);
    }
}
