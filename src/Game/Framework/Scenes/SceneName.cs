/*
 * Holds the strings that identify scenes, and two lists built from them. A bare name stands for a
 * scene in the application, a path of folder, bundle file and scene for one in a bundle.
 * ScenePlaces.Exists tells the two forms apart: it searches ScenesInBuild first, and for a string
 * not found there it asks AssetBundleManager about the part before the last slash. A new scene
 * therefore needs a constant in the right form and an entry in the matching list, since nothing
 * here gathers the constants by itself.
 */
namespace Velda;

/// <summary>The scenes of the game: those of the application by name, those in bundles by path.</summary>
public static class SceneName
{
    /// <summary>Where the paths of all scenes in bundles begin.</summary>
    public const string BundleFolder = "scenes/";

    /// <summary>
    /// Bare names, without a slash, run from here to DebugOsUI. Each has to be repeated in
    /// ScenesInBuild, because Exists can accept such a string only through that list: its other
    /// branch cuts at the last slash, and without one LastIndexOf gives -1, which is no valid end
    /// for the range.
    /// </summary>
    public const string AppRoot = "AppRoot";
    public const string Global = "Global";
    public const string SoundSystem = "SoundSystem";
    public const string SystemUI = "SystemUI";
    public const string Startup = "Startup";
    public const string Movie = "Movie";
    /// <summary>
    /// Not interchangeable with Download below: this is a bare name with a capital L, found by a
    /// search that respects case, while the other is a path into a bundle.
    /// </summary>
    public const string DataDownLoad = "DataDownLoad";
    public const string Title = "Title";
    public const string DebugMenuUI = "DebugMenuUI";
    public const string ErrorDialogUI = "ErrorDialogUI";
    public const string CommonDialogUI = "CommonDialogUI";
    public const string WebViewDialogUI = "WebViewDialogUI";
    public const string Empty = "Empty";
    public const string ArmatCharacterCheck = "ArmatCharacterCheck";
    public const string Puppet2DMotionCheck2 = "Puppet2DMotionCheck2";
    public const string AdvScriptCheck = "AdvScriptCheck";
    public const string CrimsonRushCheck = "CrimsonRushCheck";
    public const string GachaProductionCheck = "GachaProductionCheck";
    public const string EquipEnhanceCheck = "EquipEnhanceCheck";
    public const string EquipMakeCheck = "EquipMakeCheck";
    public const string SoundCheck = "SoundCheck";
    public const string SpiritCombineCheck = "SpiritCombineCheck";
    public const string SpiritAwakeCheck = "SpiritAwakeCheck";
    public const string SkillTestScene = "SkillTestScene";
    public const string TextureViewer = "TextureViewer";
    public const string MemoryCheck = "MemoryCheck";
    public const string SpiritBurstViewer = "SpiritBurstViewer";
    public const string TextCheck = "TextCheck";
    public const string NpcTalkCheck = "NpcTalkCheck";
    public const string LoveVictimViewer = "LoveVictimViewer";
    public const string MovieCheck = "MovieCheck";
    public const string VeldaIAPTest = "VeldaIAPTest";
    public const string EdgeManager = "EdgeManager";
    public const string DebugOsUI = "DebugOsUI";

    /// <summary>
    /// Paths from here to Workshop consist of BundleFolder, the bundle file, a slash and the scene
    /// name. For this one Exists asks about "scenes/advmain.pack3d", so that part must match what
    /// AssetBundleManager knows. The folder is written out in each literal, so changing
    /// BundleFolder doesn't change them.
    /// </summary>
    public const string AdvMain = "scenes/advmain.pack3d/AdvMain";
    public const string Bg = "scenes/bg.pack3d/Bg";
    public const string BuyOrbDialog = "scenes/buyorbdialog.pack3d/BuyOrbDialog";
    public const string CharaDeck = "scenes/charadeck.pack3d/CharaDeck";
    public const string CharaDetailScene = "scenes/charadetailscene.pack3d/CharaDetailScene";
    public const string Collection = "scenes/collection.pack3d/Collection";
    public const string CompanyLogo = "scenes/companylogo.pack3d/CompanyLogo";
    public const string CrimsonMode = "scenes/crimsonmode.pack3d/CrimsonMode";
    public const string CrimsonRush = "scenes/crimsonrush.pack3d/CrimsonRush";
    public const string DetailDialog = "scenes/detaildialog.pack3d/DetailDialog";
    public const string Download = "scenes/download.pack3d/Download";
    public const string Epilogue = "scenes/epilogue.pack3d/Epilogue";
    public const string Episode = "scenes/episode.pack3d/Episode";
    public const string EquipEnhance = "scenes/equipenhance.pack3d/EquipEnhance";
    public const string EquipMake = "scenes/equipmake.pack3d/EquipMake";
    public const string Event = "scenes/event.pack3d/Event";
    public const string EventEpisode = "scenes/eventepisode.pack3d/EventEpisode";
    public const string Expedition = "scenes/expedition.pack3d/Expedition";
    public const string Friend = "scenes/friend.pack3d/Friend";
    public const string Gacha = "scenes/gacha.pack3d/Gacha";
    public const string GachaProduction = "scenes/gachaproduction.pack3d/GachaProduction";
    public const string HeaderFooterUI = "scenes/headerfooterui.pack3d/HeaderFooterUI";
    public const string Home = "scenes/home.pack3d/Home";
    public const string Item = "scenes/item.pack3d/Item";
    /// <summary>
    /// The one path here whose file isn't its own scene name in lower case: it shares a bundle with
    /// JudgmentScene. Exists asks about "scenes/judgmentscene.pack3d" for both, so its bundle
    /// lookup can't tell them apart.
    /// </summary>
    public const string JudgmentForLoveVictimViewer = "scenes/judgmentscene.pack3d/JudgmentForLoveVictimViewer";
    public const string JudgmentScene = "scenes/judgmentscene.pack3d/JudgmentScene";
    public const string LoginBonus = "scenes/loginbonus.pack3d/LoginBonus";
    public const string Menu = "scenes/menu.pack3d/Menu";
    public const string PlayerMission = "scenes/playermission.pack3d/PlayerMission";
    public const string Prologue = "scenes/prologue.pack3d/Prologue";
    public const string QuestResult = "scenes/questresult.pack3d/QuestResult";
    public const string Race = "scenes/race.pack3d/Race";
    public const string RevivalRitualScene = "scenes/revivalritualscene.pack3d/RevivalRitualScene";
    public const string SlayerIntroduction = "scenes/slayerintroduction.pack3d/SlayerIntroduction";
    public const string SlayerRoom = "scenes/slayerroom.pack3d/SlayerRoom";
    public const string SpiritAwake = "scenes/spiritawake.pack3d/SpiritAwake";
    public const string SpiritCombine = "scenes/spiritcombine.pack3d/SpiritCombine";
    public const string SpiritMenu = "scenes/spiritmenu.pack3d/SpiritMenu";
    public const string SpiritSupport = "scenes/spiritsupport.pack3d/SpiritSupport";
    public const string StaffRoll = "scenes/staffroll.pack3d/StaffRoll";
    public const string StageSelect = "scenes/stageselect.pack3d/StageSelect";
    public const string StaminaCheckDialog = "scenes/staminacheckdialog.pack3d/StaminaCheckDialog";
    public const string TouchSkinship = "scenes/touchskinship.pack3d/TouchSkinship";
    public const string Workshop = "scenes/workshop.pack3d/Workshop";

    /// <summary>What the application itself brings; everything else comes in bundles.</summary>
    public static readonly string[] ScenesInBuild =
    [
        AppRoot, Global, SoundSystem, SystemUI, Startup, Movie, DataDownLoad, Title, DebugMenuUI, ErrorDialogUI, CommonDialogUI,
        WebViewDialogUI, Empty, ArmatCharacterCheck, Puppet2DMotionCheck2, AdvScriptCheck, CrimsonRushCheck, GachaProductionCheck,
        EquipEnhanceCheck, EquipMakeCheck, SoundCheck, SpiritCombineCheck, SpiritAwakeCheck, SkillTestScene, TextureViewer,
        MemoryCheck, SpiritBurstViewer, TextCheck, NpcTalkCheck, LoveVictimViewer, MovieCheck,
        VeldaIAPTest, EdgeManager, DebugOsUI,
    ];

    /// <summary>
    /// Has to stay below ScenesInBuild: static fields are initialized in the order they are
    /// written, and the spread reads that array at once, so above it the spread would meet null.
    /// Application scenes come first, which puts AdvMain at index ScenesInBuild.Length. A new
    /// bundle scene is added here by hand, a new application scene only to ScenesInBuild.
    /// </summary>
    public static readonly string[] Names =
    [
        .. ScenesInBuild,
        AdvMain, Bg, BuyOrbDialog, CharaDeck, CharaDetailScene, Collection, CompanyLogo, CrimsonMode, CrimsonRush, DetailDialog,
        Download, Epilogue, Episode, EquipEnhance, EquipMake, Event, EventEpisode, Expedition, Friend, Gacha, GachaProduction,
        HeaderFooterUI, Home, Item, JudgmentScene, LoginBonus, Menu, PlayerMission, Prologue, QuestResult, Race,
        RevivalRitualScene, SlayerIntroduction, SlayerRoom, SpiritAwake, SpiritCombine, SpiritMenu, SpiritSupport, StaffRoll,
        StageSelect, StaminaCheckDialog, TouchSkinship, Workshop, JudgmentForLoveVictimViewer,
    ];
}
