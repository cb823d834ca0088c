using Velda.Engine;

namespace DvkLibrary;

/// <summary>A clip under the name by which <see cref="CSoundManager"/> plays it.</summary>
public class CAudioClipInfo(string name, SoundWave? clip)
{
    public string mName = name;
    public SoundWave? mClip = clip;

    public void Destroy()
    {
        mName = "";
        mClip = null;
    }
}
