namespace Velda;

/// <summary>The pace and the styles of the staff roll. All moves at one speed, so pauses are the layout.</summary>
public class StaffRollSettings : DataAsset
{
    public enum TEXT_TYPE
    {
        None = 0,
        Title = 1,
        GroupName = 2,
        JobName = 3,
        Name = 4,
    }

    [SceneField] TextSetting[] m_textSettings = [];

    /// <summary>Units a second.</summary>
    [SceneField] public float MoveSpeed { get; private set; }

    /// <summary>Seconds before a name; and before one that follows a name of two rows.</summary>
    [SceneField] public float NameDelayTime { get; private set; }
    [SceneField] public float TwoLineNameDelayTime { get; private set; }

    /// <summary>Where items begin, and the height at which they are gone.</summary>
    [SceneField] public Vector2 BeginPos { get; private set; }
    [SceneField] public Vector2 TargetPos { get; private set; }

    /// <summary>A row of the table of styles comes before these settings.</summary>
    public TextSetting GetTextSetting(TEXT_TYPE type, uint groupId = 0, uint subGroupId = 0)
    {
        var own = StaffNameIndiviSettingMstTable.FirstOrDefault(
            row => row.GroupId == groupId && row.SubGroupId == subGroupId && GetTextType(row.Type) == type);
        if (own is not { Position: [var x, var y, ..] }) return Array.Find(m_textSettings, setting => setting.Type == type) ?? new();
        var pivot = Enum.TryParse(own.Pivot, out Pivot named) ? named : Pivot.Center;
        return new() { Type = type, Size = own.Size, Color = Color.Parse(own.Color), Pivot = pivot, Pos = new(x, y) };
    }

    static TEXT_TYPE GetTextType(string text) => text switch
    {
        "SubGroupName" => TEXT_TYPE.JobName,
        "Name" => TEXT_TYPE.Name,
        _ => TEXT_TYPE.None,
    };

    public class TextSetting
    {
        [SceneField] public TEXT_TYPE Type { get; set; }
        [SceneField] public int Size { get; set; }
        [SceneField] public Color Color { get; set; } = Color.Black;
        [SceneField] public Pivot Pivot { get; set; } = Pivot.Center;
        [SceneField] public Vector2 Pos { get; set; }

        public void ApplyTo(Label label, string text)
        {
            (label.Text, label.FontSize, label.Color, label.Pivot) = (text, Size, Color, Pivot);
            label.Transform.LocalPosition = new Vector3(Pos, 0f);
        }
    }
}
