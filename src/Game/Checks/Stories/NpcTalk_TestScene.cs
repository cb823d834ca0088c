namespace Velda.DebugCheck;

/// <summary>Lays all lines of a script out as a column of talk windows, whatever their commands, and begins at the first talk.</summary>
public class NpcTalk_TestScene : DeskScene
{
    [SceneField] ScriptController m_ScriptController = null!;
    [SceneField] NpcTalk_TestScrollItem m_ItemBlueprint = null!;
    [SceneField] SceneNode m_Root = null!;
    [SceneField] string m_ScriptName = "npc/npc_0001";

    protected override void Show(Action onCompleted) => m_ScriptController.Initialize(() =>
    {
        var top = 0f;
        float? firstTalk = null;
        foreach (var fields in m_ScriptController.CommandList.Select(static line => line.Split(CommandUtils.Separator)))
        {
            var window = Instantiate(m_ItemBlueprint, m_Root.Transform);
            window.SetActive(true);
            window.SetMessage(FieldAt(1), FieldAt(3), sex: FieldAt(2), slayerId: RandomUtils.Range(0, 2));
            if (NpcTalk_TestScrollItem.IsSex(FieldAt(2))) firstTalk ??= top;
            window.Transform.LocalPosition = new(0f, top -= window.Height, 0f);

            string FieldAt(int index) => fields.ElementAtOrDefault(index) ?? "";
        }
        m_Root.GetComponentInParent<ScrollView>()!.MoveRelative(new(0f, -(firstTalk ?? 0f), 0f));
        onCompleted();
    }, null, ScriptPaths.Of(m_ScriptName));
}

/// <summary>The name of who speaks, and the portrait above it.</summary>
public class NpcNamePlate
{
    [SceneField] public SpriteWidget NamePlate { get; private set; } = null!;
    [SceneField] public Label NameLabel { get; private set; } = null!;
    [SceneField] public SpriteWidget Image { get; private set; } = null!;
}

/// <summary>The parts of a talk window: a plate for the player's side, one for the others, and the text.</summary>
public class NpcWindowItem
{
    [SceneField] public NpcNamePlate NameWindowInfo { get; private set; } = new();
    [SceneField] public NpcNamePlate NpcNameWindowInfo { get; private set; } = new();
    [SceneField] public Label MessageLabel { get; private set; } = null!;
}

/// <summary>A talk window, which stands on its node and is higher with a portrait.</summary>
public class NpcTalk_TestScrollItem : SceneComponent
{
    [SceneField] NpcWindowItem m_Item = new();
    [SceneField] float m_ImageHeight = 450f, m_NoImageHeight = 250f;
    [SceneField] Widget m_Widget = null!;

    public float Height { get; private set; }

    /// <summary>A line in which nobody speaks has something else in this place.</summary>
    public static bool IsSex(string field) => field.ToLowerInvariant() is "male" or "female" or "other";

    public void SetMessage(string name, string text, string sex, int slayerId)
    {
        m_Item.MessageLabel.Text = text.Replace(CommandUtils.EndOfRow, "\n");
        var (plate, other) = sex == "OTHER"
            ? (m_Item.NpcNameWindowInfo, m_Item.NameWindowInfo)
            : (m_Item.NameWindowInfo, m_Item.NpcNameWindowInfo);
        other.NamePlate.SetActive(false);
        plate.NamePlate.SetActive(true);
        plate.NameLabel.Text = name;
        if (IsSex(sex))
            plate.NamePlate.SpriteName = $"adv_sexuality_base_{sex.ToLowerInvariant()}";
        plate.Image.SetActive(slayerId != 0);
        if (slayerId != 0) plate.Image.SpriteName = $"CharaImage_{slayerId}";
        Height = slayerId != 0 ? m_ImageHeight : m_NoImageHeight;
        m_Widget.Height = (int)Height;
    }
}
