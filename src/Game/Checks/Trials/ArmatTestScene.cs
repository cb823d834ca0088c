namespace Velda.Test.Moxel;

/// <summary>How many figures does a scene hold? Every tap adds the next slayer there, and one on "Clear" takes them all away.</summary>
public class ArmatTestScene : DeskScene
{
    readonly List<SceneNode> children = [];
    [SceneField] Transform touchPointer = null!;
    [SceneField] CharacterArmatManager armatRoot = null!;
    [SceneField] Label mLabel = null!;
    CharaMst[] armatOrigine = [];
    int index;

    protected override void SetUp()
    {
        armatOrigine = [.. CheckFigures.Slayers];
        // Neither the wheel's pinch nor a tap on the menu is meant for the ground.
        TouchUtil.TouchStream.Where(static touch => touch.Phase == TouchPhase.Began && touch.Id >= Input.MouseId)
            .Where(static touch => Pointer.Find(touch.Position) == null).Subscribe(touch => Spawn(touch.Position)).AddTo(this);
        DebugMenu.DebugMenuRoot.Load();
    }

    void Spawn(Vector2 pixel)
    {
        var place = Camera.ThatShows(armatRoot.Node.Layer)!.ScreenToWorld(pixel).AsVector2();
        touchPointer.Position = new(place, 0f);
        armatRoot.Stand(armatOrigine[index++ % armatOrigine.Length].CharaId, isEnemy: false, sortOrder: (int)(-place.Y * 10), figure =>
        {
            figure.Transform.Position = new(place, 0f);
            children.Add(figure.Node);
            if (Triggers.AtPoint(place).Exists(static area => area.Name == "Clear")) Clear();
            mLabel.Text = $"{children.Count}";
        });
    }

    void Clear()
    {
        children.ForEach(static child => Destroy(child));
        children.Clear();
    }
}

/// <summary>Tells the log of every contact of its node's trigger.</summary>
public class CrimsonTriggerTest : SceneComponent, ITriggerHandler
{
    public void OnTriggerEnter(TriggerArea other) => Report(nameof(OnTriggerEnter));

    public void OnTriggerStay(TriggerArea other) => Report(nameof(OnTriggerStay));

    public void OnTriggerExit(TriggerArea other) => Report(nameof(OnTriggerExit));

    static void Report(string contact) => Log.Warning($"{contact} is CrimsonTriggerTest ");
}
