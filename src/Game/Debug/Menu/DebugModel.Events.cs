using Game.Frame;

namespace Game.Debug;

// The tabs of offers and events, and the list of news.
public sealed partial class DebugModel
{
    /// <summary>Only the groups hold this list; the menu shows its commands on the tab of the store.</summary>
    public List<DebugCfg> GetNewsCfg() =>
        Staying(
            "Clear the guest bundle's items",
            "Forget energy bundles",
            "Old starter pack: begin",
            "Old starter pack: clear",
            "Old starter pack: end unbought",
            "Old starter pack: show id",
            "Old starter pack: its id",
            "Old starter pack: set id",
            "Notice: unknown coupon",
            "Notice: coupon taken",
            "Notice: coupon too old",
            "Notice: coupons gone",
            "Notice: password changed",
            "List the downloaded files",
            "Notice: disk full"
        );

    public List<DebugCfg> GetPiggyBankCfg() => Staying("Forget the piggy banks", "Next piggy bank", "Fill the piggy bank");

    public List<DebugCfg> GetShopCfgs() =>
        Staying("Log second prices", "Log free copies", "Log all sales", "Forget purchases in sales");

    public List<DebugCfg> GetSeasonMapCfg() => Closing("Add tickets 60001", "Add tickets 60002", "Advance a task");

    public List<DebugCfg> GetMapEctypeCfg() => Closing("Set the level of 70001", "Set the level of 70002");

    public List<DebugCfg> GetHotelDay30Cfgs() =>
        Staying(
            "Log the thirty days",
            "Thirty days from the start",
            "Set the thirty days' gifts",
            "Set the thirty days' bar",
            "Thirty days, next day"
        );

    private static List<DebugCfg> Staying(params string[] names) => [.. names.Select(new PluggedCommands().Stays)];

    private static List<DebugCfg> Closing(params string[] names) => [.. names.Select(new PluggedCommands().Closes)];
}
