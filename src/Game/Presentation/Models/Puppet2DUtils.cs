namespace Velda;

/// <summary>What the classes around a model share: priorities, small records, and the ways to build and to dress one.</summary>
public static class Puppet2DUtils
{
    public const int STOPPING_MOTION_PRIORITY = 0;
    public const int PLAYING_IDLING_PRIORITY = 1;
    public const int PLAYING_MOTION_PRIORITY = 2;
    public const int INTERRUPT_MOTION_PRIORITY = 3;

    /// <summary>In place of a fade time: the one that the model's files give.</summary>
    public const int OwnFade = -1;

    /// <summary>The touches of the mouse, or of a finger that is alone on the screen.</summary>
    public static Observable<Touch> FirstFinger { get; } =
        TouchUtil.TouchStream.Where(static touch => touch.Id == Input.MouseId || touch.Id == 0 && Input.Touches.Count == 1);

    /// <param name="callback">Gets the controller filled, but not yet initialised.</param>
    public static void CraetePuppet2DController(Puppet2DInfo? info, Action<Puppet2DController> callback)
    {
        if (info == null || info.JsonFile is null) return;
        var controller = new Puppet2DController();
        new Puppet2DLoader(new Puppet2DJsonParser(info.JsonFile.Text), info, controller).Load(() => callback(controller));
    }

    /// <summary>Shows and hides the parts that a row of the parts settings names, and their effects with them.</summary>
    public static void SetPuppet2DParts(IPuppet2DController controller, uint puppet2d_id, uint parts_id)
    {
        if (controller is not Puppet2DController model || Puppet2dCharacterPartsSettingsMstTable.FindRow(parts_id) is not { } setting)
            return;
        var effects = EffectsOf(puppet2d_id);
        foreach (var part in model.GetPartsDataList())
        {
            if (setting.EnableParts.Contains(part)) Switch(part, true, setting.EnableEffectId);
            if (setting.DisableParts.Contains(part)) Switch(part, false, setting.DisableEffectId);
        }

        void Switch(string part, bool isOn, IEnumerable<string> effectIds)
        {
            model.SetPartsOpacity(part, isOn ? 1f : 0f);
            foreach (var effect in effects.Where(effect => effectIds.Contains($"{effect.EffectId}")))
                model.SetEffectActive(isOn, effect.EffectDrawId);
        }
    }

    internal static List<Puppet2dCharacterEffectMst> EffectsOf(uint puppet2dId) =>
        [.. Puppet2dCharacterEffectMstTable.Instance.DefaultIfNull().Where(effect => effect.Puppet2dId == puppet2dId)];

    /// <summary>A motion with the fades, in milliseconds, that the model's description gives it.</summary>
    public sealed record MotionInfo(PuppetMotion mMotion, int mFadeInTime, int mFadeOutTime);

    /// <summary>The drawing that a hit area follows, and the area's name.</summary>
    public sealed record HitAreaInfo(string mId, string mName);

    /// <summary>What lip sync writes to the mouth, and how much of it.</summary>
    public sealed class LipSyncInfo
    {
        [SceneField("openValue")] public float OpenValue { get; set; }
        [SceneField("weight")] public float Weight { get; set; } = 1f;
        [SceneField("formValue")] public float FormValue { get; set; }
        [SceneField("formWeight")] public float FormWeight { get; set; } = 1f;
        [SceneField("scaleValue")] public float ScaleValue { get; set; }
        [SceneField("scaleWeight")] public float ScaleWeight { get; set; } = 1f;
    }

    /// <summary>In milliseconds.</summary>
    public sealed class EyeBlinkInfo
    {
        [SceneField] public int mInterval = 4000;
        [SceneField] public int mClosingTime = 100;
        [SceneField] public int mClosedTime = 50;
        [SceneField] public int mOpeningTime = 150;
    }

    /// <summary>A breath that nobody has tuned.</summary>
    public static class BreathingInfo
    {
        public const float CycleDivisionValue = 3.2345f;
        public const float Weight = 1f;
    }
}
