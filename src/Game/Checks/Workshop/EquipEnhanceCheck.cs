/*
 * Lets a developer type the ids of a piece and its materials, and plays the enhancement with them.
 * The material slots are set up before the base screen shows. At the start of a check the ids are
 * looked up, the result is worked out with the shared Util, and all of it goes to EquipEnhance.
 */
using Workshop;

namespace Velda.Check.Production;

/// <summary>A screen for developers, which plays the enhancement of a piece with materials, all given by their ids.</summary>
public class EquipEnhanceCheck : ProductionCheck
{
    /// <summary>The id of one material, with buttons for the best one and for none.</summary>
    public class Material
    {
        [SceneField] TextField m_EquipId = null!;
        [SceneField] UIButtonEvent m_ResetButton = null!;
        [SceneField] UIButtonEvent m_ClearButton = null!;

        /// <summary>
        /// Looked up at each call, so it follows what is typed; null when no row has that id.
        /// </summary>
        public EquipMst? Row => EquipMstTable.FindRow(NumberIn(m_EquipId));

        public void Init()
        {
            m_ResetButton.OnClick(Reset);
            m_ClearButton.OnClick(() => m_EquipId.Value = "0");
            Reset();
        }

        /// <summary>
        /// Picks the piece that gives the most experience; the table mustn't be empty.
        /// </summary>
        void Reset() => m_EquipId.Value = $"{EquipMstTable.Instance.MaxBy(static row => row.CombineExp)!.EquipId}";
    }

    [SceneField] Material[] m_MaterialList = [];
    [SceneField] CheckToggle m_GreatSuccess = null!;

    protected override uint FirstId => EquipMstTable.Instance.First().EquipId;

    protected override void Show(Action onCompleted)
    {
        foreach (var material in m_MaterialList) material.Init();
        base.Show(onCompleted);
    }

    protected override void OnStartCheck(Action onStart, Action onComplete)
    {
        // An unknown id falls back to the first piece of the table.
        var before = new EquipDataWithMst(EquipMstTable.FindRow(BaseId)?.EquipId ?? FirstId);
        // Slots without a valid id drop out, while the same id in two slots counts twice.
        var materials = m_MaterialList.Select(static slot => slot.Row).NotNull()
            .Select(static row => new EquipDataWithMst(row.EquipId)).ToArray();
        if (materials.Length == 0)
        {
            Log.Warning("全素材 ID 無効");
            return;
        }
        var after = Util.GetEnhanceResult(before, Util.GetEnhanceExp(before, materials));
        EquipEnhance.Begin(new(before, materials, after, m_GreatSuccess.IsOn), onStart, onComplete);
    }
}
