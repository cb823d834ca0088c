/*
 * Fills name, icon, attribute and skill frames from an enemy's data and then opens; without an
 * enemy it does nothing.
 */
namespace Velda;

/// <summary>An enemy, its attribute and its skills.</summary>
public class EnemyDetailDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/Course/EnemyDetailDialog.blueprint";

    [SceneField] Label m_EnemyName = null!;
    [SceneField] SpriteWidget m_EnemyIcon = null!;
    [SceneField] SpriteWidget m_EnemyAttribute = null!;
    [SceneField] UISkillDetailFrame[] m_SkillDetail = [];
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public void Open(EnemyMst? mst)
    {
        if (mst == null) return;
        m_EnemyName.SetText(mst.CharaName);
        m_EnemyIcon.SetAtlasSprite(mst.IconAtlasName, mst.IconSpriteName, snap: false, null);
        m_EnemyAttribute.SetSpriteName(mst.AttributeType.ToSpriteName());
        // Actions without a row are dropped, so later skills move up: if the second of three is
        // missing, the third takes the second frame.
        var skills = mst.ActionAiList.Select(EnemyAiMstTable.FindRow).NotNull().Select(static action => action.ExecutionSkillId).ToList();
        // Frames left over get the default id, and skills beyond the last frame are not shown.
        foreach (var (index, frame) in m_SkillDetail.Index()) frame.SetUI(skills.ElementAtOrDefault(index));
        Open();
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());
}
