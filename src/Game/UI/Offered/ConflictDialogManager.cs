using Game.Config.Hotel;
using Sdk.Core;

namespace Game.UI;

/// <summary>Says whether a window should wait because a more important one is open.</summary>
public sealed class ConflictDialogManager : Singletion<ConflictDialogManager>
{
    /// <summary>Empty until <see cref="InitConfigs"/>: until then no window has to wait for another.</summary>
    public List<OrderConfig> OrderConfigs { get; private set; } = [];

    public void InitConfigs() => new ConflictFile(this).InitConfig();

    /// <summary>The higher, the more important; -1 for a window without a row.</summary>
    public int GetWindowOrder(string windowName) => OrderConfigs.Find(row => row.DialogName == windowName)?.OrderId ?? -1;

    /// <summary>The windows that may stay open below this one: none, as <see cref="UIManager"/> has it.</summary>
    public List<string> GetFrinends(string windowName) => [];

    /// <summary>Whether a more important window is open. One without an order waits for none.</summary>
    public bool CheckConflict(string windowName, IReadOnlyDictionary<string, UIWindow> memoryWindows)
    {
        var order = GetWindowOrder(windowName);
        if (order <= 0)
            return false;
        var open = memoryWindows.Where(static other => other.Value is { mIsOpen: true }).Select(static other => other.Key);
        return open.Any(other => GetWindowOrder(other) > order && !GetFrinends(other).Contains(windowName));
    }

    private sealed class ConflictFile : HotelFile
    {
        public ConflictFile(ConflictDialogManager rules)
            : base("Configs/CommonConfig/conflict", "conflict") => Sheet<OrderConfig>("order", rows => rules.OrderConfigs = rows);

        protected override string[] Needed { get; } = ["order"];

        protected override string Complaint => "Load conflict config error!";
    }
}
