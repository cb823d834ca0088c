namespace Velda;

/// <summary>Keeps a bust-up picture of each character, unseen, for lists to copy without waiting.</summary>
public class CharacterBustupImageCache : SceneComponent
{
    readonly List<CharacterBustupImage> m_List = [];
    SceneNode? m_CloneBase;

    /// <param name="onComplete">Called when every picture that was missing is there.</param>
    public void Create(IEnumerable<uint> charaIds, Action? onComplete) => new SingleTask
    {
        LoadCloneBase,
        ended => MultiTask.Play(charaIds.Distinct().Where(id => Get(id) == null).ToList().SelectTask(Add), ended),
    }.Play(onComplete);

    public CharacterBustupImage? Get(uint charaId) => m_List.Find(image => image.LoadId == charaId);

    /// <summary>Those that are there, in the given order.</summary>
    public CharacterBustupImage[] GetAll(IEnumerable<uint> charaIds) => [.. charaIds.Select(Get).OfType<CharacterBustupImage>()];

    public void Clear()
    {
        foreach (var image in m_List.Where(static image => image != null)) image.Node.Destroy();
        m_List.Clear();
    }

    void LoadCloneBase(Action ended)
    {
        if (m_CloneBase != null) ended();
        else Loader.Load<SceneNode>(CharacterBustupImage.DefaultBlueprintPath, template =>
        {
            m_CloneBase = template;
            ended();
        }).AddTo(this);
    }

    Action<Action> Add(uint charaId) => ended =>
    {
        var image = SceneNodeUtils.InstantiateWithoutCloneFitParent<CharacterBustupImage>(m_CloneBase!, Transform)!;
        image.SetAlpha(0f);
        m_List.Add(image);
        image.SetCharaImage(charaId, ended);
    };
}
