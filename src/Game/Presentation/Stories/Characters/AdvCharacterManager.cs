namespace Velda;

/// <summary>The characters of a story by their names: it loads them when they are needed, and holds two models at most.</summary>
public class AdvCharacterManager : SceneComponent
{
    public const int LOAD_MAX_CHARA = 2;

    /// <summary>The size of its camera at which a model shows as large as it is drawn.</summary>
    const float RenderCameraDefaultOrthoSize = 2f;

    readonly Dictionary<string, AdvCharacter> m_characters = [];

    /// <summary>Who waits for each character that is on its way.</summary>
    readonly Dictionary<string, Action<AdvCharacter?>> m_loading = [];

    [SceneField] AdvCharaControllDataSheet mUIControllDataSheet = null!;
    [SceneField] SceneNode m_CharacterTextureBlueprint = null!;
    string m_MainCharacterName = "";
    AdvCameraController.CameraInfo? mRenderCameraInfo;

    /// <summary>Counts the releases: what was asked for before the last one is no longer wanted.</summary>
    int m_cast;

    [SceneField] public SceneNode CharactersRoot { get; private set; } = null!;

    public Dictionary<string, Vector3> PositionList { get; } = [];
    public CharacterTimeInfo TimeInfo => mUIControllDataSheet.TimeInfo;
    public VibrationInfo VibrationInfo => mUIControllDataSheet.VibrationInfo;
    public IReadOnlyDictionary<string, AdvCharacter> Characters => m_characters;

    public static ADV_CHARA_ASSET_TYPE GetCharacterType(string name) => AdvCharacterInfoMstTable.FindRow(name)?.AssetType ?? default;

    /// <summary>Null for who is a model, or unknown.</summary>
    public static TextureCharacterMst? FindPictures(string name) =>
        AdvCharacterInfoMstTable.FindRow(name) is { AssetType: not ADV_CHARA_ASSET_TYPE.PUPPET2D } row
            ? TextureCharacterMstTable.FindRow(row.TextureiId)
            : null;

    /// <summary>Loads who comes first, and all pictures; the other models come with their lines.</summary>
    public void Initialize(Action onInitialized)
    {
        foreach (var place in mUIControllDataSheet.PositionInfo) PositionList[place.Name] = place.Position;
        var names = AdvManager.ScriptController.CharacterModelNameList
            .Where(static (name, index) => index == 0 || GetCharacterType(name) == ADV_CHARA_ASSET_TYPE.TEXTURE);
        MultiTask.Play(names.SelectTask(name => ended => Load(name, _ => ended())), onInitialized);
    }

    public Puppet2DModel? GetPuppet2DModel(string name) => m_characters.GetValueOrDefault(name)?.Model;

    /// <summary>Hands on a character, at once when it is loaded; null when the tables don't know it.</summary>
    public void Load(string name, Action<AdvCharacter?> onLoaded)
    {
        if (m_characters.TryGetValue(name, out var loaded)) onLoaded(loaded);
        else if (!m_loading.TryAdd(name, onLoaded)) m_loading[name] += onLoaded;
        else if (FindPictures(name) is { } pictures) LoadPicture(name, pictures);
        else if (Puppet2dCharacterMstTable.FindRow(AdvCharacterInfoMstTable.FindRow(name)?.Puppet2dId ?? 0) is { } row)
            LoadModel(name, row);
        else Arrive(name, null, m_cast);
    }

    public void Show(AdvCharacter character, Vector3 position)
    {
        character.Position = position;
        character.Node.SetActive(true);
        FrontShowCharacter(m_MainCharacterName);
    }

    public void FrontShowCharacter(string frontName)
    {
        foreach (var (name, character) in m_characters) character.IsInFront = name == frontName;
    }

    /// <summary>The main character stands before the others.</summary>
    public void SetMainCharacter(string name) => m_MainCharacterName = name;

    public string GetMainCharacter() => m_MainCharacterName;

    public AdvCameraController.CameraInfo? GetCurrentRenderCameraInfo() => mRenderCameraInfo;

    public void SetRenderCameraInfo(AdvCameraController.CameraInfo info)
    {
        mRenderCameraInfo = info;
        foreach (var character in m_characters.Values) ApplyRenderCameraInfo(character.Model);
    }

    /// <param name="onComplete">Told in the next frame, when all characters are gone.</param>
    public void ReleaseModel(Action onComplete)
    {
        m_cast++;
        m_loading.Clear();
        foreach (var character in m_characters.Values) Destroy(character.Node);
        m_characters.Clear();
        Global.ResourcesUnload(immediately: false, null);
        RoutineUtils.CallWaitForOneFrame(onComplete);
    }

    void LoadPicture(string name, TextureCharacterMst row)
    {
        var (node, cast) = (Instantiate(m_CharacterTextureBlueprint, CharactersRoot.Transform), m_cast);
        node.Transform.LocalScale = mUIControllDataSheet.TextureScaleInfo;
        var picture = node.GetComponentInChildren<AdvOnePictureObject>(includeInactive: true)!;
        picture.Load(row, () => Arrive(name, new AdvCharacter(node, null, picture, mUIControllDataSheet.TextureOffsetInfo), cast));
    }

    void LoadModel(string name, Puppet2dCharacterMst row)
    {
        MakeRoom();
        var cast = m_cast;
        Puppet2DCreater.SetCharacterModel(row, CharactersRoot, isIdle: true, model =>
        {
            // After a gesture the figure rests again, but keeps the face that the script has given it.
            model.Controller.SetIdlingMotion(Puppet2DConst.Motion_Idle, 0, "");
            model.Controller.SetHitAreaActive(false);
            model.Controller.SetEnableAngleMode(false);
            ApplyRenderCameraInfo(model);
            Arrive(name, new AdvCharacter(model.Node, model, null, default), cast);
        }, attachCameraScale: false);
    }

    void Arrive(string name, AdvCharacter? character, int cast)
    {
        if (this == null || cast != m_cast)
        {
            if (character != null) Destroy(character.Node);
            return;
        }
        if (character != null)
        {
            character.Node.Name = name;
            character.Node.SetActive(false);
            m_characters.Add(name, character);
        }
        if (m_loading.Remove(name, out var waiting)) waiting(character);
    }

    void MakeRoom()
    {
        var script = AdvManager.ScriptController;
        var coming = script.CharaDispList.Where(entry => entry.Line >= script.CommandController.CurrentIndex)
            .Select(static entry => entry.CharaName);
        var models = m_characters.Where(static entry => entry.Value.Model != null).Select(static entry => (entry.Key, entry.Value.IsSeen));
        foreach (var name in ChooseLeaving([.. models], [.. coming]))
            if (m_characters.Remove(name, out var character)) Destroy(character.Node);
    }

    /// <summary>
    /// Who makes room for another model: all who never return, else the one who returns last. Never somebody who is seen.
    /// </summary>
    /// <param name="coming">The names in the lines that are still to come.</param>
    public static List<string> ChooseLeaving(IReadOnlyList<(string Name, bool IsSeen)> models, List<string> coming)
    {
        var unseen = models.Where(static model => !model.IsSeen).Select(static model => model.Name).ToList();
        var done = unseen.FindAll(name => !coming.Contains(name));
        return done.Count > 0 || models.Count < LOAD_MAX_CHARA ? done : [.. unseen.OrderByDescending(name => coming.IndexOf(name)).Take(1)];
    }

    void ApplyRenderCameraInfo(Puppet2DModel? model)
    {
        if (model == null || mRenderCameraInfo is not { } info) return;
        var camera = model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera;
        (camera.Transform.LocalPosition, camera.Size) = (info.Position, info.OrthographicSize);
        model.ApplyRenderCameraInfo(RenderCameraDefaultOrthoSize / info.OrthographicSize, info.Position);
    }
}
