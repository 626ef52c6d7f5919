/*
 * Turns what happens in the game into named events with text details and hands them to Collector;
 * while that is null, the sending methods return without building anything. LevelInfo gathers the
 * record of one level: InitLevelInfo must replace it before the level's figures are filled in, and
 * SendLevelInfoEvent sends it afterwards.
 */
using Sdk.Core;

namespace Game.Cards.Wallet;

/// <summary>The one place through which the card game tells what happens, for statistics. Nobody collects them yet.</summary>
public sealed class SolitaireBIManager : Singletion<SolitaireBIManager>
{
    /// <summary>Why coins or items changed, with free details.</summary>
    public sealed class ItemChangeReasonArgs(ItemChangeReason reason = ItemChangeReason.Debug, string data1 = "")
    {
        public ItemChangeReason reason { get; set; } = reason;

        public string data1 { get; set; } = data1;

        public string data2 { get; set; } = "";

        public int boostId { get; set; }

        /// <summary>
        /// Copied into the event first, so a key that the event sets itself, such as "amount",
        /// overrides the one given here.
        /// </summary>
        public Dictionary<string, string> extras { get; } = [];
    }

    /// <summary>Who collects the events: the name of each and its details.</summary>
    public Action<string, IReadOnlyDictionary<string, string>>? Collector { get; set; }

    /// <summary>The card level that is played, or was last.</summary>
    public LevelInfo LevelInfo { get; private set; } = new();

    public void SendGameEvent(string eventType, string data1 = "", params ReadOnlySpan<(string Key, string Value)> extras)
    {
        if (Collector is null) return;
        var details = new Dictionary<string, string>();
        // An empty data1 is left out altogether. Extras are written after it, so an extra named
        // "data1" replaces it, and of two equal keys the last one counts.
        if (data1.Length > 0) details["data1"] = data1;
        foreach (var (key, value) in extras) details[key] = value;
        Collector(eventType, details);
    }

    public void SendItemChangeEvent(string item, long amount, long current, ItemChangeReasonArgs? args)
    {
        // Null args mean that the change is not reported at all, whereas args made without a
        // reason are reported as Debug.
        if (Collector is null || args is null) return;
        // Works on a copy, so the caller's extras stay unchanged. "Card" is sent as "ITEM_CARD",
        // with the same capitals in every system language, and PassLevel as "6".
        Collector("ItemChange", new Dictionary<string, string>(args.extras)
        {
            ["item"] = "ITEM_" + item.ToUpperInvariant(), ["amount"] = $"{amount}", ["current"] = $"{current}",
            ["reason"] = $"{(int)args.reason}", ["data1"] = args.data1, ["data2"] = args.data2, ["boostId"] = $"{args.boostId}",
        });
    }

    /// <summary>A level begins.</summary>
    public void InitLevelInfo(int mapId, int cardPassId, int betPro, int mapType) =>
        LevelInfo = new LevelInfo { LevelId = cardPassId, MapId = mapId, LevelBet = betPro, MapType = mapType };

    /// <summary>A level was left: sends its record.</summary>
    public void SendLevelInfoEvent()
    {
        // The record is not reset by sending; it stays readable until the next InitLevelInfo.
        if (Collector is null) return;
        var level = LevelInfo;
        // Extras go in first, so the named fields win over equal keys. The level time is the
        // difference of the two times: a start of 1000 and an end of 1090 give "90".
        Collector("LevelInfo", new Dictionary<string, string>(level.Extras)
        {
            ["level_id"] = $"{level.LevelId}", ["map_id"] = $"{level.MapId}", ["level_time"] = $"{(uint)(level.LevelEndTime - level.LevelStartTime)}",
            ["enter_time"] = $"{level.EnterTime}", ["level_start_time"] = $"{level.LevelStartTime}", ["level_end_time"] = $"{level.LevelEndTime}",
            ["level_result"] = level.LevelResult, ["coin"] = $"{level.Coin}", ["win_streak_level"] = $"{level.WinStreakLevel}",
            ["boost_add5"] = $"{level.BoostAdd5}", ["boost_revoke"] = $"{level.BoostRevoke}", ["boost_wild"] = $"{level.BoostWild}",
            ["level_combo_max"] = $"{level.LevelComboMax}", ["level_card_gap"] = $"{level.LevelCardGap}", ["level_bet"] = $"{level.LevelBet}",
            ["map_type"] = $"{level.MapType}", ["use_add_hand_card"] = $"{level.UseAddHandCard}", ["cardpass_gold_change"] = $"{level.CardpassGoldChange}",
        });
    }
}
