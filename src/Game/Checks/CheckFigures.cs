namespace Velda;

/// <summary>Figures for check scenes. They go by the tables alone: the player need not have the character.</summary>
public static class CheckFigures
{
    public const string Idle = "wait";

    public static IEnumerable<CharaMst> Slayers => CharaMstTable.Instance.Where(static chara => chara.CharaType == CHARA_TYPE.MAIN);

    /// <summary>Stands a slayer with the own weapon, or an enemy, below the manager's node, and lets it wait.</summary>
    public static void Stand(this CharacterArmatManager figures, uint id, bool isEnemy, int sortOrder, Action<CharacterArmat> onCreated)
    {
        var chara = isEnemy ? null : CharaMstTable.Require(id);
        var row = ArmatMstTable.Require(chara?.ArmatId[0] ?? EnemyMstTable.Require(id).ArmatId);
        var loads = new MultiTask { ended => figures.LoadArmat(row, ended) };
        if (chara != null) loads.Add(ended => figures.LoadWeapon(ArmatWeapon.Of(chara), ended));
        loads.Play(() =>
        {
            if (figures == null) return;
            var figure = figures.CreateCharacterArmat(row, sortOrder, "Character", isShadowBone: false);
            figure.Node.SetLayerRecursively(figures.Node.Layer);
            figure.Transform.SetParent(figures.Transform, keepWorld: false);
            figure.Transform.LocalScale = new(row.ScaleRate, row.ScaleRate, 1f);
            figure.PlayBody(Idle, isLoop: true);
            RoutineUtils.CallWaitForCondition(figure, () => figure.IsReady, () =>
            {
                if (chara != null) figures.PutWeaponOn(figure, ArmatWeapon.Of(chara));
                onCreated(figure);
            });
        });
    }
}
