using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Frame;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Cards.Level;

/// <summary>
/// Pays a won level, once: everything in one write, before any event is sent and without waiting for an animation.
/// </summary>
internal sealed class Settlement(CardLevel level, LevelEntry entry)
{
    private bool isPaid;

    private int? Coins => level.Setup.PaysCoins ? level.Counters.GoldCount : null;

    /// <summary>Pays when the level is won, and not again.</summary>
    public void PayWhenWon()
    {
        if (isPaid || level.State != LevelState.Won)
            return;
        isPaid = true;
        StorageManager.Instance.InOneWrite(() =>
        {
            Grant();
            Tell();
        });
    }

    private void Grant()
    {
        var counters = level.Counters;
        var id = level.Pass.Id;
        var records = MapDifferenceUtil.Instance;
        CardPlayerModle.Instance.AddWinnings(Coins, counters.DecorationCount);
        if (entry.Map == MapType.MapNormal)
            WonLevel.Note(entry.Place, counters.DollarCount);
        else
            records.NoteBranchWin(entry.Map, id);
        var record = records.GetCurStorageCardPassDataByPassId(entry.Map, id);
        if (record.StarNum < level.Stars)
        {
            record.StarNum = level.Stars;
            record.CurUpStar = true;
        }
        // Replaying an earlier level does not move the player on.
        SolitaireClientManager.Instance.IsPassLevel = entry.Map == MapType.MapNormal && entry.Place == CardPassModle.LevelsWon;
    }

    // The win is paid already. When one of these reports fails, the others still go out, and the win is still shown.
    private void Tell()
    {
        foreach (var news in (ReadOnlySpan<Action>)[TellContest, TellSpareCards, TellWallet, TellPile, TellWin, TellTasks])
            try
            {
                news();
            }
            catch (Exception error)
            {
                Log.Error(nameof(Settlement), error);
            }
    }

    // The contest saves its bags itself, and at once: after a restart it would be unknown to which contest they belong.
    private void TellContest()
    {
        if (level.Counters.CookingCount > 0)
            EventDispatcher.Announce(EventEnum.ADD_FOODBAG_COUNT, level.Counters.CookingCount);
    }

    private void TellWallet()
    {
        var why = CardPassCtrl.Why(ItemChangeReason.PassLevel, level.Pass);
        why.data2 = "0";
        why.extras["is_ad"] = "0";
        CardPlayerModle.Instance.TellWinnings(Coins, level.Counters.DecorationCount, why);
    }

    private void TellSpareCards() => CardPlayerModle.NoticeTasks(LevelTasks.OfSpareCards(level));

    private void TellTasks() => CardPlayerModle.NoticeTasks(LevelTasks.OfWin(level));

    private void TellPile() => CardPassCtrl.Instance.CardsPlayed(level.Pile.Select(static card => card.Code), level.Pass);

    private void TellWin()
    {
        CardPlayerModle.Instance.ShowCoins();
        EventDispatcher.Announce(EventEnum.CardPass_CardPassSuccess, level.Pass.Id);
    }
}
