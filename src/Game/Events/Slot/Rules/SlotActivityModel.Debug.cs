/*
 * Builds the developer menu's commands for the slot event, with the helpers behind them. Each
 * command joins a title to an action on the typed input. Those that need a run go through Running,
 * which throws when none is active; the others act on the wallet, stored data or guides without
 * that check.
 */
using Engine;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Wallet;
using static Game.Frame.DebugCfg;

namespace Game.Events.Slot;

// Its tab of the developer menu.
public sealed partial class SlotActivityModel
{
    private static SlotActivityModel Running =>
        Instance.IsActivityActive() ? Instance : throw new FormatException("The slot machine is not running.");

    public static List<DebugCfg> GetDebugCfg() =>
        [
            // The name, then what it does.
            Command("Go to the slot machine", static _ => Running.GoToMachine()),
            Command("Reset the slot machine", static _ => Log.Info(Instance.Debug_Clear())),
            Command("Add dollars\nhow many", static count => ChangeDollars(Number(count, 0))),
            Command("No dollars", static _ => ChangeDollars(-Dollars)),
            Command("Add slot points\nhow many", static points => Running.Rank?.AddScore(Number(points, 0))),
            Command("Clear slot points and place", static _ => Running.GetStorageRank().ForgetPlayer()),
            Command("Log the prize of her place", static _ =>
                Log.Info($"Place {Running.GetStorageRank().PlayerRank}: {string.Join(", ", Running.GetData().CanClaimRewards)}")
            ),
            Command("Exchange dollars for coins", static _ => SlotEndPanelController.Open(null)),
            Command("Set the prize as taken\n0 or 1", static taken =>
            {
                // Writes only the flag: no prize is paid or taken back, and the record for a late
                // prize stays.
                if (Instance.IsActivityInitialized())
                    Instance.GetData().HasRewarded = Number(taken, 0) == 1;
            }),
            Command("Forget the slot lessons", static _ => Forget(QZ7GameGuideType.SlotActivityButton)),
            Command("Forget those at the machine", static _ => Forget(QZ7GameGuideType.SlotActivityCurrency)),
        ];

    public string Debug_Clear()
    {
        // Done before the check below, so the stored run is emptied even when the answer is "not
        // open".
        if (Data.TryGetValue(StorageKey, out var data))
            data.Clear();
        if (!IsActivityActive())
            return "not open";
        // Otherwise the prize noted after the last spin would stay payable at home. The new race
        // then starts from the emptied record.
        DeleteStorageRankRewards(ActivityType, ActivityId);
        InitFromServerRank();
        return "ok";
    }

    private static DebugCfg Command(string title, Action<string> run) => Closes(title, (input, _) => run(input));

    private static void ChangeDollars(int by)
    {
        if (by > 0)
            Gifts.Grant(ResourceId.Dollar, by, new());
        else if (by < 0)
            CardPlayerModle.Instance.ReduceItemCount(CardItemType.Dollar, -by, new());
        // Queued even when the change is 0, which leaves the wallet alone.
        EventDispatcher.Queue(EventEnum.CHANGE_ITEM, ResourceId.Dollar, 0, 0);
    }

    private static void Forget(QZ7GameGuideType from)
    {
        // Relies on the order of the enum: a lesson inserted between the given one and
        // SlotActivityRankListOnEnd is cleared too.
        for (var lesson = from; lesson <= QZ7GameGuideType.SlotActivityRankListOnEnd; lesson++)
            QZ7GameGuideManager.Instance.ClearGuide(lesson);
    }
}
