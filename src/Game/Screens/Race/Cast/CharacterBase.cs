/*
 * Holds what fighters have in common: their mover, their place in the scene and the figure
 * attached to them, which SetPossessArmat must supply before its sprites can be changed.
 */
namespace Velda.Race;

/// <summary>Base of all fighters: what moves them, and the figure that shows them.</summary>
public abstract class CharacterBase : CachableSceneComponent
{
    [SceneField] protected Mover mMoveCtr = null!;

    protected CharacterArmat mMyArmat = null!;
    protected float mArmatScale = 1f;

    public bool IsActive => Node.ActiveSelf;
    public Transform Trans => Transform;
    public Vector3 Position => Transform.Position;
    public float ArmatScale => mArmatScale;

    public void SetPossessArmat(CharacterArmat? armat, float scale)
    {
        // Without a new figure the former one and its scale stay.
        if (armat == null) return;
        (mMyArmat, mArmatScale) = (armat, scale);
        armat.Transform.SetParent(Trans, keepWorld: false);
        armat.Node.SetLayerRecursively(RaceLayers.Fighters);
        // The common size times the fighter's own scale: 0.5 and 1.2 give 0.6.
        armat.Transform.LocalScale = Vector3.One * RaceConfigDataManager.RaceSettings.ArmatCharaSize * scale;
    }

    public void ChangeArmatSprite(string slotName, Sprite sprite) => mMyArmat.ChangeSprite(ARMAT_PARTS_TYPE.BODY, slotName, sprite);
}
