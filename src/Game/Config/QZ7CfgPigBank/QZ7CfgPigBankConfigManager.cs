/*
 * Makes the four sheets of Configs/QZ7/pigbank available as typed lists. The constructor registers
 * one callback a sheet, and each callback assigns only its own property, so one list can be
 * replaced while the others stay as they were. Code that combines sheets should therefore read the
 * properties afresh after a load.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgPigBank;

/// <summary>The piggy bank.</summary>
public sealed class QZ7CfgPigBankConfigManager : ConfigManager<QZ7CfgPigBankConfigManager>
{
    public QZ7CfgPigBankConfigManager() : base("Configs/QZ7/pigbank")
    {
        Sheet("activityconfig", QZ7CfgPigBankRows.Default.ListActivityConfig, rows => ActivityConfigList = rows);
        Sheet("usergroup", QZ7CfgPigBankRows.Default.ListUserGroup, rows => UserGroupList = rows);
        Sheet("piggylist", QZ7CfgPigBankRows.Default.ListPiggyList, rows => PiggyListList = rows);
        Sheet("i18n", QZ7CfgPigBankRows.Default.ListI18n, rows => I18nList = rows);
    }

    public List<ActivityConfig> ActivityConfigList { get; private set; } = [];
    public List<UserGroup> UserGroupList { get; private set; } = [];
    /// <summary>
    /// The doubled word is no slip: the row type itself is called PiggyList, and this is the list
    /// of those rows.
    /// </summary>
    public List<PiggyList> PiggyListList { get; private set; } = [];
    public List<I18n> I18nList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<ActivityConfig>))]
[JsonSerializable(typeof(List<UserGroup>))]
[JsonSerializable(typeof(List<PiggyList>))]
[JsonSerializable(typeof(List<I18n>))]
internal sealed partial class QZ7CfgPigBankRows : JsonSerializerContext;
