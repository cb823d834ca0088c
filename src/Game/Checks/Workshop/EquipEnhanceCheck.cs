using Workshop;

namespace Velda.Check.Production;

/// <summary>A screen for developers, which plays the enhancement of a piece with materials, all given by their ids.</summary>
public class EquipEnhanceCheck : CheckScene
{
    /// <summary>The id of one material, with buttons for the best one and for none.</summary>
    public class Material
    {
        [SceneField] TextInput m_EquipId = null!;
        [SceneField] UIButtonEvent m_ResetButton = null!;
        [SceneField] UIButtonEvent m_ClearButton = null!;

        public EquipMst? Row => RowOf(m_EquipId);

        public void Init()
        {
            m_ResetButton.OnClick(Reset);
            m_ClearButton.OnClick(() => m_EquipId.Value = "0");
            Reset();
        }

        void Reset() => m_EquipId.Value = $"{EquipMstTable.Instance.MaxBy(static row => row.CombineExp)!.EquipId}";
    }

    [SceneField] TextInput m_BaseId = null!;
    [SceneField] Material[] m_MaterialList = [];
    [SceneField] UIButtonEvent m_GreatSuccessButton = null!;
    [SceneField] SceneNode m_GreatSuccess = null!;
    [SceneField] UIButtonEvent m_StartButton = null!;
    [SceneField] SceneNode m_SettingMenu = null!;

    protected override void Show(Action onCompleted)
    {
        m_BaseId.Value = $"{EquipMstTable.Instance.First().EquipId}";
        foreach (var material in m_MaterialList) material.Init();
        m_GreatSuccessButton.OnClick(() => m_GreatSuccess.SetActive(!m_GreatSuccess.GetActive()));
        m_StartButton.OnClick(OnStartCheck);
        DataDownLoadUtil.DownLoadMnagerInitialize(onCompleted);
    }

    static EquipMst? RowOf(TextInput input) => uint.TryParse(input.Value, out var id) ? EquipMstTable.FindRow(id) : null;

    void OnStartCheck()
    {
        var before = new EquipDataWithMst((RowOf(m_BaseId) ?? EquipMstTable.Instance.First()).EquipId);
        EquipDataWithMst[] materials = [.. m_MaterialList.Select(static slot => slot.Row).NotNull().Select(static row => new EquipDataWithMst(row.EquipId))];
        if (materials.Length == 0)
        {
            Log.Info("全素材 ID 無効");
            return;
        }
        var after = Util.GetEnhanceResult(before, Util.GetEnhanceExp(before, materials));
        EquipEnhance.Begin(new(before, materials, after, m_GreatSuccess.GetActive()),
            () => m_SettingMenu.SetActive(false), () => m_SettingMenu.SetActive(true));
    }
}
