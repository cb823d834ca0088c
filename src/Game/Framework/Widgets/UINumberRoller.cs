using System.Globalization;

namespace Velda;

/// <summary>Counts a number up or down to its new value.</summary>
public class UINumberRoller : ValueProduction
{
    [SceneField] Label? m_NumberLabel;
    [SceneField] ValuePush m_ValuePush;
    [SceneField] NumberType m_NumberType;

    /// <summary>Where the count goes on when the value changes meanwhile: at the last value, or at the number that shows.</summary>
    public enum ValuePush
    {
        Skip = 0,
        Cumulate = 1,
    }

    public enum NumberType
    {
        Integer = 0,
        Real = 1,
    }

    public override void Change(double value) =>
        Begin(IsProducing && m_ValuePush == ValuePush.Cumulate ? ProductionValue : m_Value, value, 0f);

    public void SetValuePush(ValuePush push) => m_ValuePush = push;

    public void SetDuration(float? duration = null) => m_Duration = Math.Max(0f, duration ?? m_Duration);

    public void SetLabelFontSize(int size)
    {
        if (m_NumberLabel != null) m_NumberLabel.FontSize = size;
    }

    public void SetLabelFontColor(Color color)
    {
        if (m_NumberLabel != null) m_NumberLabel.Color = color;
    }

    protected override void Redraw()
    {
        if (m_NumberType == NumberType.Integer) m_NumberLabel.SetText((long)Math.Floor(ProductionValue));
        else m_NumberLabel.SetText(((float)ProductionValue).ToString(CultureInfo.InvariantCulture));
    }
}
