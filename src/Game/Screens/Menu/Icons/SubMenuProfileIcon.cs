namespace Velda;

/// <summary>An icon in the list from which the player chooses his own.</summary>
public class SubMenuProfileIcon : ProfileChoiceItem
{
    [SceneField] PlayerProfileIcon m_Icon = null!;

    protected override void Show(uint id, bool isNew, bool isCurrent) =>
        m_Icon.SetIcon(PlayerIconMstTable.Require(id), isNew, Select, null);
}
