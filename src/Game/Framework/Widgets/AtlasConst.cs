namespace Velda;

/// <summary>The names of atlases and of their sprites, so that no screen spells them itself.</summary>
public static partial class AtlasConst
{
    public static partial class CommonUI
    {
        public const string ATLAS_NAME = "CommonUI";
        public const string common_button_5_on = nameof(common_button_5_on);
        public const string common_button_5_off = nameof(common_button_5_off);
        public const string home_btn_menu_on = nameof(home_btn_menu_on);
        public const string home_btn_menu_off = nameof(home_btn_menu_off);
    }
}
