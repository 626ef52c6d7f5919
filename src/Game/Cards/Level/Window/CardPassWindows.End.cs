/*
 * Ends a level in two stages, the payout and the exit. On a win, `BeginEnd` books everything
 * through `Settle`, and the animations that follow only play back sums already paid. They share
 * `cue`, the delay in seconds at which the next one starts: each bonus card moves it on, and
 * `ShowWon` hangs the win tip behind the last. `GiveUp` and `Lose` close the report and then go
 * through `Leave`, which reads `level.State` to tell a win from a loss, so the state must be final
 * by then. `isLeaving` lets only the first exit through.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Common;
using Game.Frame;
using Game.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Cards.Level;

// Win, loss and the way out. What was won is the player's before anything of it is shown.
public sealed partial class CardPassWindows
{
    /// <summary>Levels whose first win is an event of its own.</summary>
    private static readonly int[] Milestones = [5, 10, 20, 30, 40, 50, 60, 70, 100, 150, 200, 250, 300, 350, 400, 450, 500];

    // When the last payout that is being shown has been seen.
    private double busyUntil;

    // What all cards left over pay so far, and where it is told.
    private int stockBonus;
    private GameObject? stockBonusTip;

    private void BeginEnd()
    {
        // `busyUntil` is a point in time and `cue` a delay from now, hence the subtraction. The
        // later of the two wins, so the bonus never starts over a payout that is still being
        // shown.
        cue = Math.Max(cue + LevelFeel.BonusAfter, (float)(busyUntil - Time.Now));
        // The result shall open without a hitch.
        foreach (var image in TipsUI.Find("WinSettleTip")!.GetBelow<Image>()) image.Preload();
        Settle();
    }

    /// <summary>Pays the level, once, and notes the win down.</summary>
    private void Settle() => StorageManager.Instance.InOneWrite(Pay);

    private void Pay()
    {
        // Hides the window's own `counters` field: these are the sums the level has counted, not
        // their display.
        var counters = level.Counters;
        var (wallet, id, stars) = (CardPlayerModle.Instance, Pass.Id, level.Stars);
        CloseReport("pass");
        var why = Why(ItemChangeReason.PassLevel);
        (why.data2, why.extras["is_ad"]) = ("0", "0");
        if (entry.Map == MapType.MapNormal) WonLevel.Note(entry.Index, counters.DollarCount, counters.CookingCount);
        if (level.Setup.PaysCoins) wallet.AddPlayerCoin(counters.GoldCount, why);
        wallet.AddPlayerDecorationCoin(counters.DecorationCount, why);
        var record = MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(entry.Map, id);
        // The record only ever rises. With 2 stars on record, a win with 3 stores 3 and sets
        // `CurUpStar`; a later win with 1 or 3 changes neither.
        if (record.StarNum < stars) (record.StarNum, record.CurUpStar) = (stars, true);
        // A level that is played again leads nowhere.
        SolitaireClientManager.Instance.IsPassLevel = entry.Map == MapType.MapNormal && entry.Index == CardPassMapUtils.Instance.GetCurCompleteMaxPassId();
        CardPlayerModle.NoticeTask(CardTaskTargetType.SurplusHandCardTotalCount, level.Stock.Count);
        CardPlayerModle.NoticeTask(CardTaskTargetType.HandCardTotalPassCount, level.Stock.Count);
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetTotalStar, stars);
        CardPlayerModle.NoticeTask(CardTaskTargetType.PassCardPassId, id);
        CardPlayerModle.NoticeTask(CardTaskTargetType.PassCardPassCount, id);
        // Told last, so that listeners find coins, stars and tasks already booked.
        Tell(EventEnum.CardPass_PlayerCoinRefresh);
        Tell(EventEnum.CardPass_CardPassSuccess, id);
    }

    /// <summary>A card left over hops up and turns into coins.</summary>
    private void ShowStockBonus(Card card, int coins)
    {
        var view = ViewOf(card);
        Play("Solitair_UpFlyCoin", cue);
        Start(view, new CardPose(view.Pose.At + new Vector2(0, 110), 0, 0), LevelFeel.Bonus, cue);
        // The local keeps the total as it stood at this card, because the delayed call runs after
        // later cards have raised the field. Three cards of 100 thus show 100, 200 and 300, not
        // 300 three times.
        var sum = stockBonus += coins;
        After(cue + 0.1f, () => CountStockBonus(sum));
        // Cards follow each other more closely when many are left, so that a large stock of a
        // given size takes no more than `BonusMost` in all. `Math.Max` avoids dividing by zero
        // when the stock is empty.
        cue += Math.Min(LevelFeel.BonusEach, LevelFeel.BonusMost / Math.Max(level.Stock.Count, 1));
    }

    /// <summary>One sum grows over the stock: a number for each card would lie on the one before.</summary>
    private void CountStockBonus(int sum)
    {
        // Taken from the pool at the first sum and reused for the later ones, until
        // `EndStockBonus` gives it back.
        if (!stockBonusTip)
        {
            stockBonusTip = Pool.Take(CoinTip, GetItem("FlyGoldPoint"))!;
            stockBonusTip.GetOrAdd<Group>().Alpha = 1;
            stockBonusTip.CanvasPosition = GetItem("Table/Hand/StockTray").CanvasPosition + new Vector2(-38, 158);
        }
        stockBonusTip.Find<Label>("Text")!.Text = $"+{sum:N0}";
        // A punch still running from the last sum would go on changing the scale that is set next.
        stockBonusTip.KillTweens();
        stockBonusTip.Scale = new Vector2(1.45f);
        stockBonusTip.PunchScale(0.22f, 0.2f, 1);
    }

    private void EndStockBonus()
    {
        Pool.Give(stockBonusTip);
        (stockBonusTip, stockBonus) = (null, 0);
    }

    private void ShowWon()
    {
        // Starts 0.2 seconds early and shrinks for 0.2 seconds, so the sum is gone just as the win
        // tip opens. Without cards left over there is no tip, and nothing happens.
        After(cue + LevelFeel.WinTipAfter - 0.2f, () => stockBonusTip?.ScaleTo(0, 0.2f).SetEase(Ease.InBack).OnComplete(EndStockBonus));
        After(cue + LevelFeel.WinTipAfter, ShowWinSettleTip);
    }

    private void ShowLoseSettleTip()
    {
        // Does nothing unless the level is still exploded, and does not start the tip and its
        // music again while it is open.
        if (level.State != LevelState.Exploded || openTip?.Name == "LoseSettleTip") return;
        AudioManager.Instance.PlayMusic("lose", loop: false);
        ShowTip("LoseSettleTip", "Solitaire_lose");
        FillLoss(openTip!);
        openTip!.Find("Root/Buttons/ContinueButton")!.Active = Offers(RewardedVideoPositionEnum.BombCardFail);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowBoomRevive");
    }

    private void ShowWinSettleTip()
    {
        // The tip runs at normal speed, whatever speed play had.
        Time.Scale = 1;
        AudioManager.Instance.PlayMusic("win", loop: false);
        ShowTip("WinSettleTip", "Solitaire_win_Voice02");
        var tip = openTip!;
        ShowWinOffer(tip);
        var counters = level.Counters;
        var stars = level.Stars;
        // There are titles for 1 to 3 only; a win with 0 stars takes the first.
        tip.Find<Label>("Root/Ribbon/Title")!.Key = $"UI_win_title_{Math.Clamp(stars, 1, 3)}";
        FillWinnings(tip.Find("Root/Winnings")!);
        tip.Find<Label>("Root/Left/Count")!.Text = Number(level.Stock.Count);
        var pelican = tip.Find("Root/Pelican")!;
        pelican.Position = pelican.Position with { X = -900 };
        pelican.MoveXTo(-464, 0.5f).SetEase(Ease.OutBack).SetDelay(0.25f);
        pelican.Find<Character>("Figure")!.Play("happy");
        var coins = tip.Find<Label>("Root/Winnings/CoinsList/Amount")!;
        coins.Text = "0";
        for (var i = 0; i < 3; i++)
        {
            var full = tip.Find($"Root/Stars/Star{i + 1}/Full")!;
            full.Active = i < stars;
            if (!full.Active) continue;
            // Hidden until its turn, since the tween waits. With 2 stars the first pops up after
            // 0.35 seconds and the second after 0.57; the third stays off.
            full.Scale = Vector2.Zero;
            full.ScaleTo(1, 0.42f).SetEase(Ease.OutBack).SetDelay(0.35f + i * 0.22f).OnStart(() => AudioManager.Instance.PlaySound("Solitair_getStar"));
        }
        // The wallet display catches up only once the level's coins have been counted out.
        After(0.5f, () => UITweenNumber.Create(coins, counters.GoldCount, 0.9f, ShowWalletAfterWin).WithSound());
    }

    private void ShowWalletAfterWin() => UITweenNumber.Create(GoldCountText, CardPlayerModle.Instance.GetPlayerCoinCount(), 0.6f);

    /// <summary>Whether the player could have paid for a way on: offers ask for it.</summary>
    private bool CouldGoOn
    {
        get
        {
            // Owning either item is enough; otherwise the coins are measured against the cheaper
            // of the two aids.
            var wallet = CardPlayerModle.Instance;
            return wallet.GetItemCountByItemType(CardItemType.WildCard) > 0 || wallet.GetItemCountByItemType(CardItemType.Buy5Card) > 0
                || wallet.GetPlayerCoinCount() > Math.Min(level.Price(CardAid.WildCard), level.Price(CardAid.FiveCards));
        }
    }

    private void GiveUp()
    {
        // Checked here as well as in `Leave`, or a second call would close the report again.
        if (isLeaving) return;
        ShowTip(null);
        level.GiveUp();
        CloseReport("quit");
        Leave(null);
    }

    private void Lose(string notice, bool again)
    {
        if (isLeaving) return;
        CloseReport("fail");
        Leave(notice, again);
    }

    /// <summary>What is left of the layout falls off the table.</summary>
    private void DropCards()
    {
        foreach (var card in level.Cards)
        {
            if (card.Place != CardPlace.Layout) continue;
            var view = ViewOf(card);
            var at = view.Pose.At + new Vector2(Host.Random.Next(-60, 60), -900);
            Start(view, new CardPose(at, Host.Random.Next(-50, 50)), LevelFeel.Drop, Host.Random.NextSingle() * 0.25f);
        }
    }

    /// <summary>Leaves the level, once: home, or back to this level's entry. The notice says by which button.</summary>
    private void Leave(string? notice, bool again = false)
    {
        if (isLeaving) return;
        // Set before any notice goes out, so that a listener that calls back into an exit finds it
        // shut.
        isLeaving = true;
        var won = level.State == LevelState.Won;
        if (notice is not null) Tell(notice, Pass.Id);
        if (won) Tell(EventEnum.CardPass_ExitCardPassType, Pass.Id, 1);
        else MapDifferenceUtil.Instance.AddCurStorageCardPassDataFailCount(entry.Map, Pass.Id, 1);
        EventDispatcher.Instance.DispatchEvent(new BaseEvent(EventEnum.OnCardPassQuit, won, !won && CouldGoOn));
        // `IsPassLevel` comes from `Pay`. With 9 as the highest completed id, `reached` is 10, a
        // milestone, and `GameEventPassLv10` is sent.
        var reached = CardPassMapUtils.Instance.GetCurCompleteMaxPassId() + 1;
        if (SolitaireClientManager.Instance.IsPassLevel && Milestones.Contains(reached)) SolitaireBIManager.Instance.SendGameEvent($"GameEventPassLv{reached}");
        SendReport();
        After(0, () => CardPassCtrl.Instance.CardsPlayed(level.Pile.Select(static card => card.Code), Pass));
        if (won)
        {
            GoOut();
            return;
        }
        ShowTip(null);
        DropCards();
        After(LevelFeel.SeeThemFall, GoOut);

        void GoOut()
        {
            // A way out registered for this map takes precedence, and `again` then has no effect.
            // Otherwise the index leads back to this level's entry, and null leads home.
            if (CardPassCtrl.Instance.WaysOut.TryGetValue(entry.Map, out var wayOut)) wayOut(Pass.Id, won);
            else ClientMgr.Instance.QuitLevel(Pass.Id, won, again ? entry.Index : null);
        }
    }

    private static void Tell(string notice, params object[] datas) => EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(notice, datas));
}
