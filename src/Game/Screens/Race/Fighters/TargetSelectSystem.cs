/*
 * Puts a tap area over each fighter that can be chosen and a marker beside the chosen one. A tap
 * asks SelectEventCallback, and only a yes moves the marker. ChangeTarget takes the same path as a
 * tap, so a choice made by code is subject to the same checks. OnLateUpdate keeps the marker in
 * place while it shows.
 */
namespace Velda.Race;

/// <summary>Lets the player choose among a boss and its escorts by tapping them.</summary>
public sealed class TargetSelectSystem : SceneComponent
{
    readonly Dictionary<int, RaceTapEvent> mTapEventTable = [];

    /// <summary>While set, taps choose nothing.</summary>
    [SceneField] bool mCanSelect;
    [SceneField] Transform mTargetUITrans = null!;
    Func<int, bool>? SelectEventCallback;
    Vector3? mMarked;

    /// <param name="func">Gets the fighter's unique id, and answers whether it may be chosen.</param>
    public void SetSelectEventCallback(Func<int, bool>? func) => SelectEventCallback = func;

    public void SetupSelectTarget(IReadOnlyList<BattleCharacter> targetList)
    {
        // The old areas are destroyed first, as they are bound to the earlier fighters.
        foreach (var area in mTapEventTable.Values) area.DestroySceneNode();
        mTapEventTable.Clear();
        foreach (var chara in targetList) mTapEventTable[chara.UniqueId] = CreateTapEvent(chara);
        // The first fighter is chosen at once, so the callback must be set before this or nothing
        // gets marked.
        if (targetList.Count > 0) ChangeTarget(targetList[0].UniqueId);
    }

    /// <summary>
    /// An id that is not in the table does nothing.
    /// </summary>
    public void ChangeTarget(int uniqueId) => mTapEventTable.GetValueOrDefault(uniqueId)?.CallTapEvent();

    public void ShowTargetUI(bool isShown) => mTargetUITrans.SetActive(isShown);

    public void EndTargetSelect()
    {
        ShowTargetUI(false);
        foreach (var area in mTapEventTable.Values) area.SetActive(false);
    }

    protected override void OnWake() => ShowTargetUI(false);

    // The camera zooms and shakes while the marker shows.
    protected override void OnLateUpdate()
    {
        if (mMarked is { } place && mTargetUITrans.Node.ActiveSelf && ProductionManager.Instance is { } director)
            mTargetUITrans.LocalPosition = director.GetWgtPlace(place);
    }

    RaceTapEvent CreateTapEvent(BattleCharacter chara)
    {
        // A size of 1 gives a reach of 1: a tap area 1.5 wide and high, and a marker 1 to the left
        // and 1.3 up.
        var reach = (int)chara.BattleData.Size * 0.5f + 0.5f;
        // Worked out once, here; the marker does not follow a fighter that moves later.
        var marked = chara.Position + new Vector3(-reach, 1.3f * reach, 0f);
        var node = new SceneNode("TapEvent", Transform) { Layer = RaceLayers.Fighters };
        node.Transform.Position = chara.Position;

        var body = node.AddComponent<BoxTrigger>();
        var area = node.AddComponent<RaceTapEvent>();
        (body.Size, body.Offset) = (new Vector2(reach * 1.5f), new Vector2(0f, reach * 0.75f));
        area.SetTapEvent(() =>
        {
            // A refusal, or no callback at all, leaves the earlier marker as it was.
            if (mCanSelect || SelectEventCallback?.Invoke(chara.UniqueId) != true) return;
            mMarked = marked;
            ShowTargetUI(true);
        });
        return area;
    }
}
