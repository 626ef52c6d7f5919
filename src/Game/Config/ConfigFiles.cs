using Game.Config.ClientUserGroup;
using Game.Config.QZ7CfgCardPass;
using Game.Config.QZ7CfgGame;
using Game.Config.QZ7CfgGameGuide;
using Game.Config.QZ7CfgGlobal;
using Game.Config.QZ7CfgHome;
using Game.Config.QZ7CfgPigBank;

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
        QZ7CfgGameGuideConfigManager.Instance,
        QZ7CfgPigBankConfigManager.Instance,
        ClientUserGroupConfigManager.Instance,
    ];

    public static void Load()
    {
        foreach (var file in AtStart)
            file.InitConfig();
    }
}
