/*
 * Keeps the fixed data of one place and the figure that now stands there. Create finds the table
 * rows and loads the figure, then Stand swaps it in and, for a character, loads the weapon.
 * CharaId and Armat are set only once loading has ended, so Wait and Play need a finished Create.
 */
namespace Velda.SkillManagerTest;

/// <summary>One of the six places on the stage of the skill test, and who stands there.</summary>
public class SkillCheckFighter(int uniqueId, uint laneId, Vector2 startPos, bool isEnemy)
{
    const string Idle = "wait";

    public int UniqueId => uniqueId;
    public uint LaneId => laneId;
    public bool IsEnemy => isEnemy;
    public uint CharaId { get; private set; }
    public CharacterArmat Armat { get; private set; } = null!;
    public CHARA_SIZE_TYPE Size => isEnemy ? EnemyMstTable.Require(CharaId).Size : CHARA_SIZE_TYPE.SIZE_S;
    public bool IsWait => Armat.GetMainSkeleton()?.MotionName == Idle;

    /// <summary>Goes by the tables alone: the player need not have the character.</summary>
    public void Create(uint charaId, CharacterArmatManager figures, Action onCreated)
    {
        // A null chara marks an enemy from here on: its figure comes from the enemy table, and
        // Stand gives it no weapon.
        var chara = isEnemy ? null : CharaMstTable.Require(charaId);
        var row = ArmatMstTable.Require(chara?.ArmatId[0] ?? EnemyMstTable.Require(charaId).ArmatId);
        figures.LoadArmat(row, () =>
        {
            // Loading can outlast the figures' manager; in that case onCreated isn't called.
            if (figures == null) return;
            CharaId = charaId;
            Stand(row, chara, figures);
            onCreated();
        });
    }

    void Stand(ArmatMst row, CharaMst? chara, CharacterArmatManager figures)
    {
        if (Armat != null) SceneObject.Destroy(Armat.Node);
        // The local variable ties the weapon's callback to this very figure, even if Armat has
        // been replaced by then. The sort order leaves steps of ten between lanes, so lane 3 gives
        // 30.
        var figure = Armat = figures.CreateCharacterArmat(row, (int)laneId * 10, "Character", isShadowBone: false);
        figure.Node.SetLayerRecursively(figures.Node.Layer);
        figure.Transform.SetParent(figures.Transform, keepWorld: false);
        figure.Transform.LocalPosition = new(startPos, 0f);
        figure.Transform.LocalScale = new(row.ScaleRate, row.ScaleRate, 1f);
        Wait();
        if (chara == null) return;
        var weapon = ArmatWeapon.Of(chara);
        figures.LoadWeapon(weapon, () =>
        {
            if (figure != null) figures.PutWeaponOn(figure, weapon);
        });
    }

    public void Wait() => Armat.PlayBody(Idle, isLoop: true);

    public void Play(string motion, Action? onEnded = null)
    {
        // A blank motion changes nothing, and onEnded isn't called for it either.
        if (string.IsNullOrWhiteSpace(motion)) return;
        Armat.StopSwitch(false);
        // Without onEnded the figure goes back to idling; a caller who passes one must see to that
        // himself.
        Armat.PlayBody(motion, isLoop: false, onEnded ?? Wait);
    }
}
