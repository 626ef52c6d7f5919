/*
 * Reports the default config as enabled and hands out m_groupId unchanged.
 */
namespace Sdk.Assets;

public sealed partial class ChangeableConfig
{
    public static bool EnableDefaultConfig() => true;

    public string GetServerAdjustedGroup() => m_groupId;
}
