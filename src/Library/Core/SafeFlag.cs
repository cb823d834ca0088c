namespace DvkLibrary;

/// <summary>A flag that any thread may read and set.</summary>
public sealed class SafeFlag(bool firstValue = false)
{
    volatile bool m_Flag = firstValue;

    public bool Flag { get => m_Flag; set => m_Flag = value; }

    public bool GetFlag() => Flag;

    public void SetFlag(bool value) => Flag = value;
}
