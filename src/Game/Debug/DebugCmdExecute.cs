using Engine;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>Small operations and switches that the tools for developers share.</summary>
public static class DebugCmdExecute
{
    public static bool ShowDebugInfo { get; set; }

    public static bool isFBVersion { get; set; }

    public static bool isFBFriendVersion { get; set; } = true;

    public static void QuitApp() => Host.Quit();

    /// <summary>Forgets the save and all preferences, the mark of the first start among them.</summary>
    public static void ClearStorage() => StorageManager.Instance.ClearAll();
}
