/*
 * Brings up the season windows that may follow a card game, and keeps the count of wins that
 * belongs to the ticket offer. Each check returns false when there is nothing to show. The two
 * offers ask the season's model first, then hand WorldCheckModel a callback that opens the window
 * with the trigger the model gave. Init has to run before games are counted.
 */
using Game.Cards.Level;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;

namespace Game.Events.Season;

/// <summary>The steps of the seasons at home, and the count of wins after which the ticket is offered.</summary>
public sealed class SeasonAtHome : Singletion<SeasonAtHome>
{
    private readonly EventListeners events = new();

    /// <summary>Grants what is left of an ended season, and says so.</summary>
    public static bool CheckSeasonReward()
    {
        if (SeasonMapModle.GrantPastDueSeasonReward().Count == 0)
            return false;
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = "UI_GoldenPass_endtip",
                HasCloseButton = false,
                OKCallback = static () => EventDispatcher.Announce(EventEnum.CHANGE_GOLD),
            }
        );
        return true;
    }

    public static bool CheckSeasonMapBuyTicket(SeasonInstance season)
    {
        if (!season.Model.CheckOpenSeasonTicketBuyPanel(out var trigger))
            return false;
        return WorldCheckModel.Instance.OpenAfterWinnings(() =>
        {
            // Both are reset before the window opens, so the wins behind this offer do not count
            // towards the next one.
            season.Model.ResetOpenSeasonTicketBuyTime();
            season.Model.ResetSeasonOpenRecordPassCount();
            return Open(season.TicketPath, trigger);
        });
    }

    public static bool CheckSeasonMapLevelUp(SeasonInstance season)
    {
        if (!season.Model.TryOfferLevels(out var trigger))
            return false;
        EventDispatcher.Queue(EventEnum.OffersChanged, EventEnum.SeasonMapLevelUpPackChangedEvent + season.Suffix);
        return WorldCheckModel.Instance.OpenAfterWinnings(() => Open(season.LevelsPath, trigger));
    }

    public void Init()
    {
        // Without this, a second Init would count each win twice.
        events.RemoveAll();
        events.Add<int, int>(EventEnum.CardPass_ExitCardPassType, static (_, exit) =>
        {
            // Each season counts, whether open or not. Two wins followed by any other exit leave
            // 0, so these are wins in a row.
            foreach (var season in SeasonInstance.All)
                if (exit == (int)CardPassExitType.Success)
                    season.Model.AddSeasonOpenRecordPassCount(1);
                else
                    season.Model.ResetSeasonOpenRecordPassCount();
        });
    }

    private static bool Open(string path, string trigger) =>
        UIManager.Instance.OpenWindow(path, UIWindowType.Normal, trigger) is not null;
}
