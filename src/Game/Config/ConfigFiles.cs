/*
 * Fills a fixed list of managers one after another; InitConfig logs a file that it cannot parse
 * instead of throwing, so the later ones are still read.
 */
using Game.Config.General;
using Game.Config.Global;
using Game.Config.Levels;
using Game.Config.PlayerGroups;
using Game.Config.Rooms;

namespace Game.Config;

/// <summary>The files that are read at the start, in order.</summary>
public static class ConfigFiles
{
    public static IReadOnlyList<ConfigManager> AtStart { get; } =
    [
        QZ7CfgGameConfigManager.Instance,
        QZ7CfgCardPassConfigManager.Instance,
        QZ7CfgGlobalConfigManager.Instance,
        QZ7CfgHomeConfigManager.Instance,
        QZ7CfgHomeConfigManager.V2,
        ClientUserGroupConfigManager.Instance,
    ];

    public static void Load()
    {
        // No text is passed, so a manager tries its Replacement first, then its file in the
        // resources.
        foreach (var file in AtStart)
            file.InitConfig();
    }
}
