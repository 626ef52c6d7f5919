/*
 * Trades watched videos for rewards. Each offer goes through Watch, which shares isVideoAsked
 * among them and runs the reward when the video was seen to its end. A reward can arrive after the
 * window has closed, so those that touch the level or its view test mIsOpen, while coins and items
 * reach the wallet regardless. The balloon runs on a timer: SendBalloon picks a reward and sends
 * it across, OnBalloon catches it, and PayBalloon pays.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.App;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Config;
using Game.Config.UserGroup;
using Game.UI;
using Sdk.Storage;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

// What a video pays for: a defused bomb, three more cards, more coins, and the balloon that drifts by.
public sealed partial class CardPassWindows
{
    private const float BalloonCrossing = 50;

    private GameObject cardVideo = null!;
    /// <summary>
    /// What the balloon brings; a tap clears it, so that a second tap finds nothing.
    /// </summary>
    private BalloonReward? carried;
    private bool isVideoAsked;

    private void AwakeVideos()
    {
        cardVideo = GetItem("BalloonPanel/CardVideo");
        BindClick("BalloonPanel/CardVideo/cardbubble", OnBalloon);
        BindTip("LoseSettleTip/Root/ContinueButton", () => Watch(RewardedVideoPositionEnum.BombCardFail, () =>
        {
            // The video takes time, so the level is checked again before its bomb is defused.
            if (!mIsOpen || level.State != LevelState.Exploded) return;
            ShowTip(null);
            Present(level.Defuse());
        }));
        BindTip("CardFaildTip/Root/ContinueButton", () => Watch(RewardedVideoPositionEnum.GameEndAddHand, AddThree));
        BindTip("CardFaildTip/Root/ExitBtn", ConfirmLeaving);
        BindTip("WinSettleTip/Root/RewardButton", () => Watch(RewardedVideoPositionEnum.CardPassReward, PayMore));
    }

    private void OpenVideos()
    {
        (isVideoAsked, carried) = (false, null);
        cardVideo.Active = false;
        // Balloons fly on the main map, in levels without bubble cards; the first comes after 30
        // to 45.
        if (level.BubbleCards.Count == 0 && entry.Map == MapType.MapNormal) After(30 + Host.Random.NextSingle() * 15, SendBalloon);
    }

    private static bool Offers(RewardedVideoPositionEnum position) => AdLogicManager.Instance.ShouldShowRV(position);

    /// <summary>Shows a video; one at a time, and only what was watched counts.</summary>
    private void Watch(RewardedVideoPositionEnum position, Action reward)
    {
        if (isVideoAsked) return;
        isVideoAsked = true;
        AdLogicManager.Instance.TryShowRewardedVideo(position, watched =>
        {
            // Cleared before the result is looked at, so that a video broken off can be asked for
            // again.
            isVideoAsked = false;
            if (!watched) return;
            EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_WatchRVSuccess, position));
            reward();
        });
    }

    private void AddThree()
    {
        if (!mIsOpen) return;
        ShowTip(null);
        Present(level.AddCards(CardPassDefine.AddThree));
    }

    private static AdReward? WinOffer => UserGroupConfigManager.Instance.AdRewardList.Find(static row => row.PlaceId == (int)RewardedVideoPositionEnum.CardPassReward);

    private void ShowWinOffer(GameObject tip)
    {
        var isOffered = level.Setup.PaysCoins && WinOffer is not null && Offers(RewardedVideoPositionEnum.CardPassReward);
        tip.Find("Root/RewardButton")!.Active = isOffered;
        // Without the reward button beside it, the continue button moves to the middle.
        tip.Find("Root/ContinueButton")!.Position = new Vector2(isOffered ? -126 : 0, -162);
    }

    private void PayMore()
    {
        // Settle has paid the level's own coins, so the wallet gets the extra ones alone. With 100
        // won and 50 more, it receives 50 and the label runs on to 150.
        var more = QZ7Utils.GetCardPassAdReward(level.Counters.GoldCount, WinOffer);
        CardPlayerModle.Instance.AddPlayerCoin(more, new ItemChangeReasonArgs(ItemChangeReason.PassLevel, Number(Pass.Id)));
        if (!mIsOpen || openTip is null) return;
        var coins = level.Counters.GoldCount;
        level.Counters.GoldCount += more;
        openTip.Find("Root/RewardButton")!.Active = false;
        openTip.Find("Root/ContinueButton")!.MoveXTo(0, 0.2f);
        UITweenNumber.Create(openTip.Find<Label>("Root/CoinList/Amount")!, coins + more, 0.5f, ShowWalletAfterWin);
    }

    private void SendBalloon()
    {
        if (isLeaving || level.State is LevelState.Won or LevelState.Lost) return;
        // Without a video the test ends before NextReward, so no reward is set aside for a balloon
        // that does not fly.
        if (!Offers(RewardedVideoPositionEnum.Balloon) || (carried = NextReward()) is null)
        {
            After(20 + Host.Random.NextSingle() * 40, SendBalloon);
            return;
        }
        cardVideo.Find<Image>("cardbubble/Icon")!.Show(carried.Icon);
        // Half the canvas and 160 more puts both ends out of sight: on a canvas 1280 wide the
        // balloon drifts between -800 and 800.
        var room = Engine.Screen.Canvas.X / 2 + 160;
        var side = Host.Random.Next(2) == 0 ? 1 : -1;
        cardVideo.KillTweens();
        cardVideo.Active = true;
        cardVideo.Position = new Vector2(-side * room, Host.Random.Next(-60, 160));
        cardVideo.MoveTo(new Vector2(side * room, Host.Random.Next(-60, 160)), BalloonCrossing).SetEase(Ease.Linear).OnComplete(() =>
        {
            cardVideo.Active = false;
            After(20 + Host.Random.NextSingle() * 40, SendBalloon);
        });
    }

    private void OnBalloon()
    {
        if (isVideoAsked || carried is not { } reward) return;
        carried = null;
        cardVideo.KillTweens();
        cardVideo.Active = false;
        // Noted now, because the icon flies from here once the video is over.
        var at = cardVideo.CanvasPosition;
        Watch(RewardedVideoPositionEnum.Balloon, () => PayBalloon(reward, at));
    }

    /// <summary>The reward that waits to be taken, or another one that was not taken lately.</summary>
    private static BalloonReward? NextReward()
    {
        var rewards = UserGroupConfigManager.Instance.BalloonRewardList;
        var saved = StorageManager.Instance.GetStorage<StorageGame>();
        // A chosen reward stays in storage until it is paid, so a balloon that was missed brings
        // the same one next time, even in a later level.
        if (rewards.Find(each => each.Id == saved.AdBalloonRequestIndex) is { } waiting) return waiting;
        var fresh = rewards.FindAll(each => !saved.AdBalloonRewardIndex.Contains(each.Id));
        // With rewards 1, 2 and 3, of which 1 and 3 were taken, 2 is next; once all are taken, the
        // round begins anew with the full list.
        if (fresh.Count == 0)
        {
            saved.AdBalloonRewardIndex.Clear();
            fresh = rewards;
        }
        if (fresh.Count == 0) return null;
        var next = fresh[Host.Random.Next(fresh.Count)];
        saved.AdBalloonRequestIndex = next.Id;
        return next;
    }

    private void PayBalloon(BalloonReward reward, Vector2 at)
    {
        var saved = StorageManager.Instance.GetStorage<StorageGame>();
        saved.AdBalloonRewardIndex.Add(reward.Id);
        // Nothing waits any more, so the next balloon draws a new reward.
        saved.AdBalloonRequestIndex = 0;
        var (type, amount) = ((CardItemType)reward.Type, (int)reward.RewardPro);
        var why = new ItemChangeReasonArgs(ItemChangeReason.Balloon, Number(Pass.Id));
        switch (type)
        {
            // What belongs to the level is lost with it.
            case CardItemType.Buy5Card: AddThree(); return;
            // Stars go into the level's counters, which reach the wallet through Settle if the
            // level is won; with the window closed they are dropped.
            case CardItemType.Star when mIsOpen: level.Counters.DecorationCount += amount; break;
            case CardItemType.Gold: CardPlayerModle.Instance.AddPlayerCoin(amount, why); break;
            case CardItemType.CancelOption or CardItemType.WildCard: CardPlayerModle.Instance.AddItemCount(type, amount, why); break;
        }
        if (!mIsOpen) return;
        var target = type == CardItemType.CancelOption ? returnBtn : type == CardItemType.WildCard ? wildCardBtn : GoldCountText.Node;
        // The reward is booked already; buttons and wallet are redrawn when the icon lands, so the
        // numbers change as it arrives.
        Throw(reward.Icon, at, target.CanvasPosition, 0, 0.7f, 0, () =>
        {
            ShowAids();
            ShowWallet();
        });
    }
}
