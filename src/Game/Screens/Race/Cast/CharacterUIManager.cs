namespace Velda.Race;

/// <summary>Gives each fighter its own hp bar, numbers and marks.</summary>
public class CharacterUIManager : CachableSceneComponent
{
    [SceneField] Transform mBattleUIRoot = null!;
    [SceneField] SceneNode mBattleUIBlueprint = null!;

    // A fighter keeps its own for good, also while it sleeps and hides it: so they are made, not lent.
    public BattleUIManager CreateBattleUI()
    {
        var node = Instantiate(mBattleUIBlueprint, mBattleUIRoot);
        node.ResetLocalScale();
        node.SetActive(true);
        return node.GetComponent<BattleUIManager>()!;
    }
}
