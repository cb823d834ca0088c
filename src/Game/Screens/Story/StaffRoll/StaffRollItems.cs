using System.Collections;

namespace Velda;

/// <summary>A picture of the staff roll. Its times are seconds.</summary>
public sealed record SpriteData(string AtlasName, string SpriteName, Vector2 Position, Vector2 Size,
    float FadeTime, float WaitTime, float MaxAlpha);

/// <summary>Something that the staff roll shows. A line is nothing more.</summary>
public class StaffRollItemBase : SceneComponent;

/// <summary>The title, or the name of a group.</summary>
public class StaffRollItemTitle : StaffRollItemBase
{
    [SceneField] Label mTitle = null!;

    /// <param name="text">Null keeps the template's.</param>
    public void SetUI(StaffRollSettings.TextSetting style, string? text) => style.ApplyTo(mTitle, text ?? mTitle.Text);
}

public class StaffRollItemName : StaffRollItemBase
{
    [SceneField] Label mJobName = null!;
    [SceneField] Label mName = null!;

    public void SetUI(StaffRollSettings.TextSetting jobStyle, string job, StaffRollSettings.TextSetting nameStyle, string name)
    {
        jobStyle.ApplyTo(mJobName, job);
        nameStyle.ApplyTo(mName, name);
    }
}

/// <summary>Doesn't scroll: it fades in, stays and fades out.</summary>
public class StaffRollItemSprite : StaffRollItemBase
{
    [SceneField] SpriteWidget mSprite = null!;

    public void Begin(SpriteData data)
    {
        mSprite.Alpha = 0f;
        mSprite.SetSize(data.Size);
        Transform.LocalPosition = new Vector3(data.Position, 0f);
        mSprite.SetAtlasSprite(data.AtlasName, data.SpriteName, snap: false, () => StartRoutine(ProductionSeq(data)));
    }

    IEnumerator ProductionSeq(SpriteData data)
    {
        var length = data.FadeTime * 2f + data.WaitTime;
        for (var time = 0f; time < length; time += Clock.Delta)
        {
            var fromEdge = MathF.Min(time, length - time);
            mSprite.Alpha = data.MaxAlpha * (fromEdge < data.FadeTime ? fromEdge / data.FadeTime : 1f);
            yield return null;
        }
        Node.SetActive(false);
    }
}

public class StaffRollItemCloseBtn : StaffRollItemBase
{
    [SceneField] UIButtonEvent mButton = null!;

    public Action? OnTap { get; set; }

    protected override void OnWake() => mButton.OnClick(() => OnTap.Call());
}
