namespace DvkLibrary
{
    /// <summary>Base of the marks that an editor of scene files reads; they do nothing in the game.</summary>
    [AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
    public abstract class PropertyAttribute : Attribute
    {
        /// <summary>The order in which the marks of one field are drawn.</summary>
        public int order { get; set; }
    }

    /// <summary>A button that calls a function.</summary>
    public class ButtonAttribute(string text, string function, params object[] parameters) : PropertyAttribute
    {
        public string Text { get; } = text;
        public string Function { get; } = function;
        public object[] Parameters { get; } = parameters;
    }

    /// <summary>Calls back when the field changes.</summary>
    public class ChangeCheckCallbackAttribute(string callbackName) : PropertyAttribute
    {
        public string CallbackName { get; } = callbackName;
    }

    public enum ComponentOrderType
    {
        Type = 0,
        Number = 1,
    }

    /// <summary>Places a component after another, or at a number.</summary>
    [AttributeUsage(AttributeTargets.Class)]
    public class ComponentOrderAttribute : Attribute
    {
        public ComponentOrderAttribute(uint order) => (Order, ComponentOrderType) = (order, ComponentOrderType.Number);

        public ComponentOrderAttribute(Type type) => (Type, ComponentOrderType) = (type, ComponentOrderType.Type);

        public uint Order { get; }
        public Type? Type { get; }
        public ComponentOrderType ComponentOrderType { get; }
    }

    /// <summary>The name of an enumeration's member, or a field that holds one.</summary>
    public class EnumLabelAttribute(string label) : PropertyAttribute
    {
        public string Label { get; } = label;
    }

    public enum HelpBoxType
    {
        None = 0,
        Info = 1,
        Warning = 2,
        Error = 3,
    }

    /// <summary>A message above the field.</summary>
    public class HelpBoxAttribute : PropertyAttribute
    {
        public HelpBoxAttribute(string message, HelpBoxType type = HelpBoxType.None, int order = 0)
        {
            Message = message;
            Type = type;
            this.order = order;
        }

        public string Message { get; }
        public HelpBoxType Type { get; }
    }

    /// <summary>The name under which the field is shown.</summary>
    public class LabelAttribute(string label) : PropertyAttribute
    {
        public string Label { get; } = label;
    }

    /// <summary>A chooser of layers.</summary>
    public class LayerAttribute(string? label = null) : PropertyAttribute
    {
        public string? Label { get; } = label;
    }

    /// <summary>A chooser of given values.</summary>
    public class PopupAttribute(params object[] list) : PropertyAttribute
    {
        public string? Label => null;
        public object[] List { get; } = list;
    }

    /// <summary>A chooser of scenes.</summary>
    public class SceneNameAttribute(string? label = null, bool enableOnly = true) : PropertyAttribute
    {
        public string? Label { get; } = label;
        public bool EnableOnly { get; } = enableOnly;
    }

    /// <summary>A chooser of tags.</summary>
    public class TagAttribute(string? label = null) : PropertyAttribute
    {
        public string? Label { get; } = label;
    }
}

/// <summary>A chooser of sorting layers.</summary>
public class SortingLayerAttribute : DvkLibrary.PropertyAttribute;
