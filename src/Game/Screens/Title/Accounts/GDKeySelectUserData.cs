namespace Velda;

/// <summary>A game account that belongs to a device, as the player recognises it.</summary>
/// <param name="lastTime">Unix seconds of the last play.</param>
public record GDKeySelectUserData(string udkey, string gdkey, string name, uint icon, uint rank, uint lastTime, string comment)
{
    public GDKeySelectUserData(UserData user, PlayerData player)
        : this(user.udkey, user.gdkey, player.user_name, player.icon_id, player.user_rank, player.active_time, player.comment) { }

    /// <summary>The title may be left to before any downloaded table is there.</summary>
    public static void LoadIcons(Action ended)
    {
        if (PlayerIconMstTable.Instance != null) ended();
        else PlayerIconMstTable.LoadAssetBundle(ended);
    }
}
