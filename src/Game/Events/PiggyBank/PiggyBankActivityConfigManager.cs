using System.Globalization;
using System.Text.Json;
using Game.Config;
using Game.Config.Hotel;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Events.PiggyBank;

/// <summary>The banks, and which of them the player gets. The shipped tables are used until a run brings its own.</summary>
public sealed partial class PiggyBankActivityConfigManager : ConfigManager<PiggyBankActivityConfigManager>
{
    private List<UserGroupConfig> allUserGroupConfigs = [];
    private List<PiggyListConfig> allPiggyListConfigs = [];
    private List<PiggyBankActivityConfig> allPiggyBankActivityConfigs = [];
    private List<AddedI18nConfig> texts = [];
    private UserGroupConfig? group;
    private List<PiggyBankActivityConfig>? configs;

    public PiggyBankActivityConfigManager()
        : base("Configs/QZ7/pigbank")
    {
        Sheet<UserGroupConfig>(ConfigConst.C_UserGroupTableName, rows => allUserGroupConfigs = rows, isKept: true);
        Sheet<PiggyListConfig>(ConfigConst.C_PiggyListTableName, rows => allPiggyListConfigs = rows, isKept: true);
        Sheet<PiggyBankActivityConfig>(ConfigConst.C_ActivityTableName, rows => allPiggyBankActivityConfigs = rows);
        Sheet<AddedI18nConfig>(ConfigConst.C_I18nTableName, rows => texts = rows);
    }

    public List<string> PiggyBankIdList => IdsOf(allPiggyBankActivityConfigs);

    /// <summary>The player's chain of banks; all banks when she has none.</summary>
    internal List<PiggyBankActivityConfig> Banks => configs ??= Chain();

    /// <summary>The ids in the order in which the player gets the banks.</summary>
    internal List<string> BankIds => IdsOf(Banks);

    private static StorageDictionary<string, int> KeptGroups => Activity.Configure.GetData().ActivityPiggyBankUserGroup;

    private static string Run => PiggyBankActivityModel.Instance.StorageKey;

    // The player's group, which decides her banks. A run keeps it once it has begun. Before that, it follows from what she had
    // spent when it was first asked for.
    private UserGroupConfig? Group
    {
        get
        {
            var groups = allUserGroupConfigs;
            if (KeptGroups.TryGetValue(Run, out var id) && groups.Find(row => row.Id == id) is { } kept)
                return kept;
            if (group is not null)
                return group;
            var paid = StorageManager.Instance.GetStorage<StorageCommon>();
            var dollars = paid.RevenueUSDCents / 100m;
            var days =
                Math.Max((decimal)DeviceHelper.CurrentTimeMillis() - paid.LastRevenueTime, 1) / TimeSpan.MillisecondsPerDay;
            var average = paid.RevenueCount > 0 ? dollars / paid.RevenueCount : 0;
            group = groups.Find(row => row.Fits(dollars, days, average))
                ?? groups.Find(static row => row.IsDefault())
                ?? groups.FirstOrDefault();
            return group;
        }
    }

    private PiggyListConfig? FirstLink => Group is { } hers ? LinkOf(hers.PiggyListId) : null;

    /// <summary>Only the banks must be there; groups and chains that are left out stay as they were.</summary>
    public override bool CheckTable(JsonElement file) => file.TryGetProperty(ConfigConst.C_ActivityTableName, out _);

    public void InitConfigs(string configJson)
    {
        if (Read(configJson) is { } fault)
            Activity.Utils.E($"activity config error! {fault}");
        else
            ReplaceLocalConfigManager.Instance.AddedI18nConfigs(texts);
        ResetUserGroup();
    }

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
        group = null;
        configs = null;
    }

    /// <summary>Called when a run begins for the player: her group then stays the same, whatever she buys.</summary>
    internal void KeepGroup()
    {
        if (Group is { } hers)
            KeptGroups[Run] = hers.Id;
    }

    public List<PiggyBankActivityConfig> GetAllPiggyBankActivityConfigs() => allPiggyBankActivityConfigs;

    // The button at home asks in each frame: a loop leaves no memory to collect, a search with a lambda does.
    internal PiggyBankActivityConfig? RowOf(string id)
    {
        foreach (var row in allPiggyBankActivityConfigs)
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
        for (var link = FirstLink; link is not null && !links.Contains(link); link = LinkOf(link.NextPiggyId))
            links.Add(link);
        if (links.Count == 0)
            return [.. allPiggyBankActivityConfigs];
        var banks = links.Select(link => RowOf(link.PiggyConfigId.ToString(CultureInfo.InvariantCulture)));
        return [.. banks.OfType<PiggyBankActivityConfig>()];
    }
}
