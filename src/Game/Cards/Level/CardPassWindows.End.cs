/*
 * Settles a won level, shows how it ended and leads out of it. BeginEnd pays through Settle, while
 * ShowStockBonus and ShowWon place their animations on the shared cue, the delay from now at which
 * the next one starts. The win tip reads the same counters that Settle paid out, so its running
 * numbers are display and move no coins. The ways out meet in Leave, where isLeaving lets the
 * first call through and stops later ones.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.App;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Common;
using Game.Home;
using Game.UI;
using Sdk.Storage;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

// Win, loss and the way out. What was won is the player's before anything of it is shown.
public sealed partial class CardPassWindows
{
    // When the last payout that is being shown has been seen.
    private double busyUntil;

    /// <summary>
    /// The busy time is absolute and the cue counts from now, hence the subtraction. With busyUntil
    /// at 12 and the clock at 10, the end waits at least 2, so a payout still in flight is seen out
    /// first.
    /// </summary>
    private void BeginEnd()
    {
        cue = Math.Max(cue + LevelFeel.BonusAfter, (float)(busyUntil - Time.Now));
        Settle();
    }

    /// <summary>Pays the level, once, and notes the win down.</summary>
    private void Settle()
    {
        var counters = level.Counters;
        var (wallet, id, stars) = (CardPlayerModle.Instance, Pass.Id, level.Stars);
        var why = new ItemChangeReasonArgs(ItemChangeReason.PassLevel, Number(id));
        if (entry.Map == MapType.MapNormal) WonLevel.Note(entry.Index, counters.DollarCount, counters.CookingCount);
        if (level.Setup.PaysCoins) wallet.AddPlayerCoin(counters.GoldCount, why);
        wallet.AddPlayerDecorationCoin(counters.DecorationCount, why);
        var record = MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(entry.Map, id);
        // The record can rise but not fall: a win with 2 stars after an earlier 3 leaves it at 3
        // and does not set CurUpStar.
        if (record.StarNum < stars) (record.StarNum, record.CurUpStar) = (stars, true);
        SolitaireClientManager.Instance.IsPassLevel = entry.Map == MapType.MapNormal;
        // Saved after wallet and record have both changed, and before the notices below set other
        // code going.
        StorageManager.Instance.SaveToLocal();
        CardPlayerModle.NoticeTask(CardTaskTargetType.SurplusHandCardTotalCount, level.Stock.Count);
        CardPlayerModle.NoticeTask(CardTaskTargetType.HandCardTotalPassCount, level.Stock.Count);
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetTotalStar, stars);
        CardPlayerModle.NoticeTask(CardTaskTargetType.PassCardPassId, id);
        CardPlayerModle.NoticeTask(CardTaskTargetType.PassCardPassCount, id);
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_CardPassSuccess, id));
    }

    /// <summary>A card left over hops up and turns into coins, which are told next.</summary>
    private void ShowStockBonus(Card card)
    {
        var view = ViewOf(card);
        Play("Solitair_UpFlyCoin", cue);
        Start(view, new CardPose(view.Pose.At + new Vector2(0, 110), 0, 0), LevelFeel.Bonus, cue);
        // Moves the cue on, so that the next card hops after this one and not together with it.
        cue += LevelFeel.BonusEach;
    }

    private void ShowWon() => After(cue + LevelFeel.WinTipAfter, ShowWinSettleTip);

    private void ShowLoseSettleTip()
    {
        // The level may no longer be exploded when this runs, and a tip that is already open must
        // not start its music again.
        if (level.State != LevelState.Exploded || openTip?.Name == "LoseSettleTip") return;
        AudioManager.Instance.PlayMusic("lose", loop: false);
        AudioManager.Instance.PlaySound("Solitaire_lose");
        ShowTip("LoseSettleTip");
        var isOffered = Offers(RewardedVideoPositionEnum.BombCardFail);
        // One of the two buttons shows: going on for a video if there is one, else trying again.
        openTip!.Find("Root/ContinueButton")!.Active = isOffered;
        openTip.Find("Root/RetryButton")!.Active = !isOffered;
    }

    private void ShowWinSettleTip()
    {
        AudioManager.Instance.PlayMusic("win", loop: false);
        AudioManager.Instance.PlaySound("Solitaire_win_Voice02");
        ShowTip("WinSettleTip");
        var tip = openTip!;
        ShowWinOffer(tip);
        var counters = level.Counters;
        var stars = level.Stars;
        // There are titles for 1 to 3, so a win with 0 stars takes the first.
        tip.Find<Label>("Root/Ribbon/Title")!.Key = $"UI_win_title_{Math.Clamp(stars, 1, 3)}";
        tip.Find<Label>("Root/DecorationList/Amount")!.Text = "x" + Number(counters.DecorationCount);
        tip.Find<Label>("Root/Left/Count")!.Text = Number(level.Stock.Count);
        var pelican = tip.Find("Root/Pelican")!;
        pelican.Position = pelican.Position with { X = -900 };
        pelican.MoveXTo(-430, 0.5f).SetEase(Ease.OutBack).SetDelay(0.25f);
        pelican.Find<Character>("Figure")!.Play("happy");
        var coins = tip.Find<Label>("Root/CoinList/Amount")!;
        coins.Text = "0";
        for (var i = 0; i < 3; i++)
        {
            var full = tip.Find($"Root/Stars/Star{i + 1}/Full")!;
            full.Active = i < stars;
            full.Scale = Vector2.Zero;
            // The stars pop up one after another, at 0.35, 0.57 and 0.79.
            full.ScaleTo(1, 0.42f).SetEase(Ease.OutBack).SetDelay(0.35f + i * 0.22f).OnStart(() => AudioManager.Instance.PlaySound("Solitair_getStar"));
        }
        // Settle has already filled the wallet; here the level's coins count up first, and then
        // the wallet's label catches up.
        After(0.5f, () => UITweenNumber.Create(coins, counters.GoldCount, 0.9f, ShowWalletAfterWin).WithSound());
    }

    private void ShowWalletAfterWin() => UITweenNumber.Create(GoldCountText, CardPlayerModle.Instance.GetPlayerCoinCount(), 0.6f);

    /// <summary>Whether the player could have paid for a way on: offers ask for it.</summary>
    private bool CouldGoOn
    {
        get
        {
            var wallet = CardPlayerModle.Instance;
            return wallet.GetItemCountByItemType(CardItemType.WildCard) > 0 || wallet.GetItemCountByItemType(CardItemType.Buy5Card) > 0
                || wallet.GetPlayerCoinCount() > Math.Min(level.Price(CardAid.WildCard), level.Price(CardAid.FiveCards));
        }
    }

    private void GiveUp()
    {
        if (isLeaving) return;
        ShowTip(null);
        // The level has to hear of it before Leave, which reads its state to tell a win from a
        // loss.
        level.GiveUp();
        Leave();
    }

    /// <summary>What is left of the layout falls off the table.</summary>
    private void DropCards()
    {
        foreach (var card in level.Cards)
        {
            if (card.Place != CardPlace.Layout) continue;
            var view = ViewOf(card);
            // The random sideways shift, turn and delay of less than 0.25 keep the cards from
            // falling as one block.
            var at = view.Pose.At + new Vector2(Host.Random.Next(-60, 60), -900);
            Start(view, new CardPose(at, Host.Random.Next(-50, 50)), LevelFeel.Drop, Host.Random.NextSingle() * 0.25f);
        }
    }

    /// <summary>Leaves the level, once: home, or back to this level's entry.</summary>
    private void Leave(bool again = false)
    {
        if (isLeaving) return;
        // Set before the events go out, so that a handler which calls Leave again changes nothing.
        isLeaving = true;
        var won = level.State == LevelState.Won;
        if (!won)
        {
            MapDifferenceUtil.Instance.AddCurStorageCardPassDataFailCount(entry.Map, Pass.Id, 1);
            DropCards();
        }
        EventDispatcher.Instance.DispatchEvent(new BaseEvent(EventEnum.OnCardPassQuit, won, !won && CouldGoOn));
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(again ? EventEnum.CardPass_LoseSettleRetry : EventEnum.CardPass_ExitCardPassType, Pass.Id, won ? 1 : 0));
        // A map with a way out of its own takes it; the others go through ClientMgr, which also
        // learns whether to begin again.
        if (CardPassCtrl.Instance.WaysOut.TryGetValue(entry.Map, out var wayOut)) wayOut(Pass.Id, won);
        else ClientMgr.Instance.QuitLevel(Pass.Id, won, again);
    }
}
