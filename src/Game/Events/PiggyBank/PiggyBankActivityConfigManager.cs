using System.Globalization;
using System.Text.Json;
using Engine;
using Game.Config;
using Game.Config.Hotel;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Events.PiggyBank;

/// <summary>The banks, and which of them the player gets. Empty until a run brings its own.</summary>
public sealed partial class PiggyBankActivityConfigManager : ConfigManager<PiggyBankActivityConfigManager>
{
    private List<UserGroupConfig> allUserGroupConfigs = [];
    private List<PiggyListConfig> allPiggyListConfigs = [];
    private List<PiggyBankActivityConfig> allPiggyBankActivityConfigs = [];
    private List<AddedI18nConfig> texts = [];
    private List<PiggyBankActivityConfig>? configs;
    private List<string>? ids;

    public PiggyBankActivityConfigManager()
        : base("Configs/QZ7/pigbank")
    {
        Sheet<UserGroupConfig>(ConfigConst.C_UserGroupTableName, rows => allUserGroupConfigs = rows, isKept: true);
        Sheet<PiggyListConfig>(ConfigConst.C_PiggyListTableName, rows => allPiggyListConfigs = rows, isKept: true);
        Sheet<PiggyBankActivityConfig>(ConfigConst.C_ActivityTableName, rows => allPiggyBankActivityConfigs = rows);
        Sheet<AddedI18nConfig>(ConfigConst.C_I18nTableName, rows => texts = rows);
    }

    /// <summary>The shipped tables. Of these only the banks are used, to pay one while no run is known.</summary>
    public static PiggyBankActivityConfigManager Shipped { get; } = new();

    public List<string> PiggyBankIdList => IdsOf(allPiggyBankActivityConfigs);

    private static StorageDictionary<string, int> KeptGroups => Activity.Configure.GetData().ActivityPiggyBankUserGroup;

    private static string Run => PiggyBankActivityModel.Instance.StorageKey;

    /// <summary>Only the banks must be there; groups and chains that are left out stay as they were.</summary>
    public override bool CheckTable(JsonElement file) => file.TryGetProperty(ConfigConst.C_ActivityTableName, out _);

    public void InitConfigs(string configJson)
    {
        if (string.IsNullOrEmpty(configJson))
        {
            Log.Error("activity config error!");
            return;
        }
        if (Read(configJson) is { } fault)
            Activity.Utils.E($"activity config error! {fault}");
        else
            ReplaceLocalConfigManager.Instance.AddedI18nConfigs(texts);
        ResetUserGroup();
    }

    /// <summary>
    /// The player's group, which decides her banks. It follows from what she had spent when it was first asked for, and then stays
    /// for the whole run, whatever she buys.
    /// </summary>
    public UserGroupConfig? GetUserGroupConfig()
    {
        var groups = allUserGroupConfigs;
        if (KeptGroups.TryGetValue(Run, out var id) && groups.Find(row => row.Id == id) is { } kept)
            return kept;
        var paid = StorageManager.Instance.GetStorage<StorageCommon>();
        var dollars = paid.RevenueUSDCents / 100m;
        var days = Math.Max((decimal)DeviceHelper.CurrentTimeMillis() - paid.LastRevenueTime, 1) / TimeSpan.MillisecondsPerDay;
        var average = paid.RevenueCount > 0 ? dollars / paid.RevenueCount : 0;
        var group = groups.Find(row => row.Fits(dollars, days, average))
            ?? groups.Find(static row => row.IsDefault())
            ?? groups.FirstOrDefault();
        if (group is not null)
            KeptGroups[Run] = group.Id;
        return group;
    }

    /// <summary>The first link of the player's chain.</summary>
    public PiggyListConfig? GetPiggyListConfig() => GetUserGroupConfig() is { } hers ? LinkOf(hers.PiggyListId) : null;

    /// <summary>The player's chain of banks; all banks when she has none.</summary>
    public List<PiggyBankActivityConfig> GetPiggyBankActivityConfigs() => configs ??= Chain();

    /// <summary>The ids in the order in which the player gets the banks.</summary>
    public List<string> GetPiggyBankActivityConfigIDs() => ids ??= IdsOf(GetPiggyBankActivityConfigs());

    /// <summary>Why these banks cannot be sold; null when they can.</summary>
    public string? Fault()
    {
        if (allPiggyBankActivityConfigs.Count == 0)
            return "there are no banks";
        var wrong = allPiggyBankActivityConfigs.Find(static row =>
            row is not { Id.Length: > 0, RewardDown: > 0, LiveTime: > 0, RandomDropDiamond: [>= 0, _, ..] }
            || row.RewardUp < row.RewardDown
            || row.RandomDropDiamond[1] < row.RandomDropDiamond[0]
        );
        return wrong is null ? null : $"the numbers of bank '{wrong.Id}' are out of order";
    }

    public void ResetUserGroup()
    {
        configs = null;
        ids = null;
    }

    public List<PiggyBankActivityConfig> GetAllPiggyBankActivityConfigs() => allPiggyBankActivityConfigs;

    // The button at home asks in each frame: a loop leaves no memory to collect, a search with a lambda does.
    internal PiggyBankActivityConfig? RowOf(string id)
    {
        var banks = allPiggyBankActivityConfigs.Count > 0 ? allPiggyBankActivityConfigs : Shipped.allPiggyBankActivityConfigs;
        foreach (var row in banks)
            if (row.Id == id)
                return row;
        return null;
    }

    private static List<string> IdsOf(List<PiggyBankActivityConfig> banks) =>
        [.. banks.Select(static row => row.Id).Order(StringComparer.Ordinal)];

    private PiggyListConfig? LinkOf(int id) => allPiggyListConfigs.Find(row => row.Id == id);

    private List<PiggyBankActivityConfig> Chain()
    {
        List<PiggyListConfig> links = [];
        for (var link = GetPiggyListConfig(); link is not null && !links.Contains(link); link = LinkOf(link.NextPiggyId))
            links.Add(link);
        if (links.Count == 0)
            return [.. allPiggyBankActivityConfigs];
        // The chains name the banks by number, so "07" is 7.
        var banks = links.Select(link =>
            allPiggyBankActivityConfigs.Find(row =>
                int.TryParse(row.Id, CultureInfo.InvariantCulture, out var id) && id == link.PiggyConfigId
            )
        );
        return [.. banks.OfType<PiggyBankActivityConfig>()];
    }
}
