namespace Velda.Race;

/// <summary>One endless band of the scenery, made of three pieces: the one that the camera is over, and its neighbours.</summary>
public class SceneryLayer : CachableSceneComponent
{
    const int PieceCount = 3;
    const int EffectOrder = 10;

    /// <summary>Where the effects that hang on the pieces are drawn.</summary>
    [SceneField] string mEffectSortingLayer = "Back";

    RaceStageBlock[] mPieces = [];
    uint mEffectId;

    /// <summary>The pieces are counted to the left.</summary>
    public bool IsMirrored { get; set; }

    /// <summary>Set on the road, whose pieces show goals.</summary>
    public Func<int, StageBlockData?>? FindBlock { get; set; }

    float Step => IsMirrored ? -RaceStageSettings.MAP_WIDTH : RaceStageSettings.MAP_WIDTH;

    public void Load(string path, uint effectId, Action onCompleted) => new MultiTask
    {
        ended => EffectManager.Instance!.LoadEffect(mEffectId = effectId, ended),
        ended => Loader.Load<SceneNode>(path, template =>
        {
            if (template != null) mPieces = [.. Enumerable.Range(0, PieceCount).Select(_ => MakePiece(template))];
            ended();
        }).AddTo(this),
    }.Play(onCompleted);

    public void Scroll(float distance) => this.AddLocalPositionX(distance);

    public void ShowAround(Vector3 camera)
    {
        if (mPieces.Length == 0) return;
        var middle = (int)MathF.Round(Transform.ToLocal(camera).X / Step);
        for (var index = middle - 1; index <= middle + 1; index++)
        {
            var piece = mPieces[(index % PieceCount + PieceCount) % PieceCount];
            if (!piece.IsSpawn || piece.BlockId != index) Show(piece, index);
        }
    }

    public void ChangeCrimsonColor(bool flg) => mPieces.ForEach(piece => piece.ChangeCrimsonColor(flg));

    RaceStageBlock MakePiece(SceneNode template)
    {
        var node = Instantiate(template, Transform);
        node.SetLayerRecursively(Node.Layer);
        return node.GetComponent<RaceStageBlock>()!;
    }

    void Show(RaceStageBlock piece, int index)
    {
        var block = FindBlock?.Invoke(index);
        piece.ShowOff();
        piece.SetLocalPosition(index * Step, 0f, 0f);
        piece.ReSpawn(index, block is { IsGoal: true }, block is { IsBoss: true });
        if (mEffectId == 0) return;
        foreach (var anchor in piece.EffectPositionArray) piece.HangEffect(mEffectId, anchor, mEffectSortingLayer, EffectOrder);
    }
}
