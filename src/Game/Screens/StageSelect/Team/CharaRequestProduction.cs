/*
 * Stages one short scene: a member is faded in, speaks the lines of a wish, and is faded out
 * again. Play chains the steps in a SingleTask, where a step begins only after the one before has
 * called its `ended`; a step that fails to call it would leave the scene standing and onComplete
 * uncalled.
 */
namespace Velda;

/// <summary>Before the race a member steps forward and asks for something. The player taps through the lines.</summary>
public class CharaRequestProduction : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/CharaRequestProduction/CharaRequestProduction.blueprint";

    const uint Asking = 0;

    [SceneField] CharaTalkWindow m_TalkWindow = null!;
    [SceneField] CharacterImage m_CharaImage = null!;
    [SceneField] AdjustSlayerPosSetting? m_CharaPosSetting;

    /// <summary>Fades all of it.</summary>
    [SceneField] AlphaTween m_CharaTweenAlpha = null!;

    public void Play(CharaRequestDataWithMst wish, Action onComplete)
    {
        // The offset depends on the character. Without a setting the image stays where the
        // blueprint put it.
        if (m_CharaPosSetting != null)
            m_CharaImage.Transform.LocalPosition =
                m_CharaPosSetting.CharaAdjustOffset(wish.CharaId, AdjustSlayerPosSetting.TYPE.TextureNoneWeapon);
        m_CharaTweenAlpha.Sample();
        Node.SetActive(true);
        new SingleTask
        {
            ended => m_CharaImage.SetCharaImage(wish.CharaId, CharacterImage.VIEW_PATTERN.JUDGMENT, ended),
            ended => Fade(isIn: true, ended),
            ended => m_TalkWindow.Run(wish.CharaName, Wishes.LinesOf(wish, Asking), ended),
            static ended => NavigationUI.PlayFirstNavi(FirstNaviKey.Order, ended),
            ended => Fade(isIn: false, ended),
            () => Node.SetActive(false),
        }.Play(onComplete);
    }

    void Fade(bool isIn, Action onComplete)
    {
        // Registered before the tween starts, so that its end can't be missed.
        m_CharaTweenAlpha.Finished.Set(onComplete);
        m_CharaTweenAlpha.Play(isIn);
    }
}
