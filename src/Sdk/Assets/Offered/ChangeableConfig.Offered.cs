namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ChangeableConfig
{
    public static bool EnableDefaultConfig() => true;

    public string GetServerAdjustedGroup() => m_groupId;
}
