/*
 * Turns the contest's event and item-change types into the names that its configuration gives
 * them, and sends them to the statistics. GetBIInfo finds the name, which is parsed before it is
 * used. One Tell sends game events, the other item changes with a reason built by Why.
 */
using Game.Frame;
using Game.Wallet;
using GameEventType = Protocol.BiEventPennmark.Types.GameEventType;

namespace Game.Events.Cooking;

// The names under which the event's tables report to the statistics.
public sealed partial class CookingModel
{
    public static string GetBIInfo(ItemChangeType type) => GetBIInfo($"{type}");

    public static string GetBIInfo(BIType type) => GetBIInfo($"{type}");

    /// <summary>
    /// Case is ignored, and a key without a row gives an empty string.
    /// </summary>
    public static string GetBIInfo(string key) =>
        ConfigMgr.BIList.Find(row => key.Equals(row.Id, StringComparison.OrdinalIgnoreCase))?.Bi ?? "";

    public static bool TryParseGameEventType(string name, out GameEventType type) => HotelBI.TryParse(name, out type);

    /// <summary>
    /// An empty name gives the default reason and is not parsed.
    /// </summary>
    public static ItemChangeReason ParseItemChangeReason(string name) =>
        name.Length == 0 ? default : (ItemChangeReason)HotelBI.ParseItemChangeReason(name);

    protected override void ReportIcon(string icon) => Tell(BIType.IconShow, ("icon_name", icon));

    internal static void Tell(BIType what, params ReadOnlySpan<(string, string)> extras)
    {
        // An event whose name cannot be parsed is not sent.
        if (TryParseGameEventType(GetBIInfo(what), out var type))
            SolitaireBIManager.Instance.SendGameEvent($"{type}", extras: extras);
    }

    private static void Tell(string item, int amount, int held, ItemChangeType type, params ReadOnlySpan<(string, int)> extras) =>
        SolitaireBIManager.Instance.SendItemChangeEvent(item, amount, held, Why(type, extras));

    private static SolitaireBIManager.ItemChangeReasonArgs Why(ItemChangeType type, params ReadOnlySpan<(string, int)> extras)
    {
        var why = new SolitaireBIManager.ItemChangeReasonArgs(ParseItemChangeReason(GetBIInfo(type)));
        foreach (var (key, value) in extras)
            why.extras[key] = $"{value}";
        return why;
    }
}
