namespace Velda;

/// <summary>Leads to the places of the game. Where there is no screen yet, the player hears of it and stays.</summary>
public static class ScenePlaces
{
    public static bool Exists(string path) =>
        SceneName.ScenesInBuild.Contains(path) || AssetBundleManager.GetAssetBundFileInfo(path[..path.LastIndexOf('/')]) != null;

    /// <summary>False, with a message to the player, when there is no such screen.</summary>
    public static bool CanEnter(string path)
    {
        if (Exists(path)) return true;
        SayClosed();
        return false;
    }

    public static void SayClosed()
    {
        var (title, message) = (SystemTextKey.Common_PlaceClosed_Title.ToText(), SystemTextKey.Common_PlaceClosed_Message.ToText());
        Dialog.CreateCloseDialog(title, message, null, isFade: true)?.Open();
    }

    public static void GoTo(string path, Action? onLoaded = null)
    {
        if (CanEnter(path)) SceneLoader.LoadScene(path, onLoaded);
    }
}
