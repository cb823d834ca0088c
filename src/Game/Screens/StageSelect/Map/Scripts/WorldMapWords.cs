/*
 * Turns rows of a map script into the commands that WorldMapController loads and runs.
 * CreateCommand picks by the row's word, and its local functions build the command from the row's
 * parameters and decide whether the script waits for it. The controller builds the whole list
 * before it runs any of it, so nothing here may count on what an earlier command of the same
 * script will have done.
 */
namespace Velda;

/// <summary>The words of the map's scripts, and the commands that they stand for.</summary>
static class WorldMapWords
{
    /// <summary>None for a word that means nothing, or a row that can't be played.</summary>
    public static WorldMapCommand[] CreateCommand(WorldMapScriptMst row, WorldMapUIMap map)
    {
        // Stage positions, the latest stage included, are read from this world while the list is
        // built, not when the command's turn comes.
        var (world, setting) = (map.CurrentWorld, map.Setting);
        // The same parameter names a stage, an effect or an episode, depending on the word. Text
        // that is no number gives 0.
        var id = row.Param1.ToUIntOrDefault(0);
        var skipsAnimation = row.Param2.ToUIntOrDefault(0) != 0;
        // An empty array drops the row and the script goes on with the next. IF_STAGE_CLEAR takes
        // this way too: the controller ends the script at it if the stage isn't cleared, and
        // otherwise it falls to the last case.
        return row.Command switch
        {
            "WAIT" => [new WorldMapCommandWait(row.Duration)],

            "ZOOM" => [Zoom(row.Param1.ToFloatOrDefault(0f))],
            "ZOOM_DEFAULT" => [Zoom(setting.MapScaleDefault)],
            "ZOOM_MIN" => [Zoom(setting.MapScaleMin)],
            "ZOOM_MAX" => [Zoom(setting.MapScaleMax)],
            "FOCUS" => [Focus(Point(row.Param1, row.Param2))],
            "FOCUS_STAGE" => [Focus(world.GetStagePosition(id))],
            "FOCUS_STAGE_LATEST" => [Focus(world.GetLatestStagePosition())],
            "LOOK_AT" => LookAt(Point(row.Param1, row.Param2)),
            "LOOK_AT_STAGE" => LookAt(world.GetStagePosition(id)),
            "LOOK_AT_STAGE_LATEST" => LookAt(world.GetLatestStagePosition()),

            "SET_STAGE_ON" => [AtOnce(Stage(static (stage, ended) => stage.SetOn(ended)))],
            "SET_STAGE_LOCK" => [AtOnce(Stage(static (stage, ended) => stage.SetLock(ended)))],
            "SET_STAGE_OFF" => [AtOnce(Stage(static (stage, ended) => stage.SetOff(ended)))],
            "OPEN_STAGE" => [Stage(static (stage, ended) => stage.Open(ended))],
            "SHOW_STAGE" => [Stage(static (stage, ended) => stage.Appear(ended))],
            "SHOW_STAGE_NAME" => [Stage((stage, ended) => stage.DisplayNameplate(true, skipsAnimation, ended))],
            "HIDE_STAGE_NAME" => [Stage((stage, ended) => stage.DisplayNameplate(false, skipsAnimation, ended))],
            "SHOW_STAGE_STATUS" => [Stage((stage, ended) => stage.DisplayStatusTag(true, skipsAnimation, ended))],
            "HIDE_STAGE_STATUS" => [Stage((stage, ended) => stage.DisplayStatusTag(false, skipsAnimation, ended))],
            "SHOW_STAGE_CHARA_REQUEST" => [AtOnce(Stage(static (stage, _) => stage.DisplayCharaRequest(true)))],
            "HIDE_STAGE_CHARA_REQUEST" => [AtOnce(Stage(static (stage, _) => stage.DisplayCharaRequest(false)))],

            "FADE_IN" => [ByFlag(new WorldMapCommandFade(FadeManager.FadeIn))],
            "FADE_OUT" => [ByFlag(new WorldMapCommandFade(FadeManager.FadeOut))],
            "FADE_OUT_AND_IN" => [ByFlag(new WorldMapCommandFade(static ended => FadeManager.FadeOutAndIn(ended, null)))],

            "PLAY_EFFECT" => Effect(map.WorldEffectRoot, Point(row.Param2, row.Param3)),
            "PLAY_EFFECT_ON_SCREEN" => Effect(map.ScreenEffectRoot, Point(row.Param2, row.Param3)),
            "PLAY_EFFECT_ON_STAGE" => uint.TryParse(row.Param2, out var stageId)
                ? Effect(map.WorldEffectRoot, world.GetStagePosition(stageId))
                : Skip(row),

            "ADV" => FindOpenEpisode(id) is { } episode ? [new WorldMapCommandAdv(episode)] : [],
            "PLAY_BGM" => [new WorldMapCommandBgm(row.Param1)],
            "PLAY_DEFAULT_BGM" => [new WorldMapCommandBgm("")],
            "STOP_BGM" => [new WorldMapCommandBgm(null)],
            "SHOW_UI" => [new WorldMapCommandUI(true)],
            "HIDE_UI" => [new WorldMapCommandUI(false)],
            _ => [],
        };

        // With a flag above 0 the controller starts the next command without waiting for this one
        // to end.
        WorldMapCommand ByFlag(WorldMapCommand command) => command with { IsContinue = row.ContinueFlag > 0 };
        WorldMapCommand Zoom(float scale) => ByFlag(new WorldMapCommandZoom(scale, row.Duration));
        WorldMapCommand Focus(Vector2 point) => ByFlag(new WorldMapCommandFocus(point, row.Duration));
        WorldMapCommand Stage(Action<WorldMapUIStage, Action> operation) => ByFlag(new WorldMapCommandStage(world, id, operation));
        // Zoom and focus share one duration and run side by side, because the zoom lets the script
        // go on at once. The row's ContinueFlag changes neither of them.
        WorldMapCommand[] LookAt(Vector2 point) => [AtOnce(Zoom(setting.MapScaleDefault)), new WorldMapCommandFocus(point, row.Duration)];

        WorldMapCommand[] Effect(SceneNode root, Vector2 point) =>
            WorldMapEffectMstTable.FindRow(id) is { } effect ? [ByFlag(new WorldMapCommandEffect(effect, root, point))] : Skip(row);
    }

    /// <summary>
    /// Goes around the result of ByFlag, so that it overrides the row's flag.
    /// </summary>
    static WorldMapCommand AtOnce(WorldMapCommand command) => command with { IsContinue = true };

    /// <summary>
    /// Each part falls back by itself: "12" and "x" give (12, 0).
    /// </summary>
    static Vector2 Point(string x, string y) => new(x.ToFloatOrDefault(0f), y.ToFloatOrDefault(0f));

    /// <summary>
    /// Null for an episode that is unknown or not open yet. ADV then yields no command, and no
    /// warning either.
    /// </summary>
    static EpisodeMst? FindOpenEpisode(uint episodeId) =>
        MngEpisodeData.List.Select(group => group.FindDetail(episodeId)).FirstOrDefault(static episode => episode is { IsOpen: true })?.Mst;

    /// <summary>
    /// Only the row is lost; the script plays on without it.
    /// </summary>
    static WorldMapCommand[] Skip(WorldMapScriptMst row)
    {
        Log.Warning($"Script {row.ScriptId} of the map skips {row.Command} {row.Param1} {row.Param2}: there is no such effect or stage");
        return [];
    }
}
