namespace Velda;

/// <summary>The names of atlases and of their sprites, so that no screen spells them itself.</summary>
public static partial class AtlasConst
{
    /// <summary>The sprites are listed in CommonUI.def.</summary>
    public static partial class CommonUI
    {
        public const string ATLAS_NAME = "CommonUI";
    }
}
