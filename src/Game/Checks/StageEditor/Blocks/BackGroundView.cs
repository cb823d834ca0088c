/*
 * Builds a block's background from up to three templates and colours it. SetBg replaces all the
 * pieces, while SetLook acts only on those that SetBg made last, so the look has to be set again
 * after each change of templates.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>The templates of a background: road, distance and foreground. Any may be missing.</summary>
public readonly record struct BackGroundPieces(SceneNode? Main, SceneNode? Back, SceneNode? Front);

/// <summary>One block's length of a background.</summary>
public class BackGroundView : SceneComponent
{
    readonly List<RaceStageBlock> mPieces = [];
    RaceStageBlock? mMain;

    public bool HasMain => mMain != null;
    public bool HasAny => mPieces.Count > 0;

    public void SetBg(BackGroundPieces templates)
    {
        mPieces.ForEach(static piece => Destroy(piece.Node));
        mPieces.Clear();
        Add(templates.Back, depth: -1);
        // A missing template gives null, which also forgets the road of the previous background,
        // so HasMain follows the new templates.
        mMain = Add(templates.Main, depth: 0);
        Add(templates.Front, depth: 1);
    }

    public void SetLook(bool isGoal, bool isCrimson)
    {
        if (mMain != null) mMain.ChangeDisplay(isGoal);
        foreach (var piece in mPieces) piece.ChangeCrimsonColor(isCrimson);
    }

    RaceStageBlock? Add(SceneNode? template, int depth)
    {
        if (template == null) return null;
        var piece = Instantiate(template, Transform).GetComponent<RaceStageBlock>()!;
        piece.Node.SetLayerRecursively(Node.Layer);
        piece.SetDepth(depth);
        mPieces.Add(piece);
        return piece;
    }
}
