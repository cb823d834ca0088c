namespace Velda;

/// <summary>The button that steps through the values which the cards of a list can show. Its caption names the one that shows.</summary>
public class StatusCycle
{
    [SceneField] UIButtonEvent mChangeStatusButton = null!;

    /// <summary>NONE stands for the level or rank.</summary>
    [SceneField] TARGET_STATUS_TYPE[] mStatusTypeList = [TARGET_STATUS_TYPE.NONE];
    [SceneField] SystemTextKey mPlainCaption = SystemTextKey.Status_Level;
    int m_index;

    public TARGET_STATUS_TYPE Type => mStatusTypeList[m_index];
    public UIButtonEvent Button => mChangeStatusButton;

    public void Bind(Action onChanged) => mChangeStatusButton.OnClick(() =>
    {
        Show((m_index + 1) % mStatusTypeList.Length);
        onChanged();
    });

    public void Reset() => Show(0);

    public void Select(TARGET_STATUS_TYPE type) => Show(Math.Max(Array.IndexOf(mStatusTypeList, type), 0));

    void Show(int index)
    {
        m_index = index;
        var name = Type switch
        {
            TARGET_STATUS_TYPE.HP => SystemTextKey.Status_Hp,
            TARGET_STATUS_TYPE.ATTACK => SystemTextKey.Status_Attack,
            TARGET_STATUS_TYPE.DEFENSE => SystemTextKey.Status_Defense,
            _ => mPlainCaption,
        };
        mChangeStatusButton.UILabel.SetText(SystemTextKey.Status_Shown, name.ToText());
    }
}
