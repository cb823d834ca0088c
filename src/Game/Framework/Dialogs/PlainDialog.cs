namespace Velda;

/// <summary>A dialog whose owner does everything: it opens, closes, and tells of it.</summary>
public class PlainDialog : StandardDialog;
