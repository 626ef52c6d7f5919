using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Ads;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.AdGroups;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// What a video pays for: a defused bomb, three more cards, more coins, and the balloon that drifts by.
public sealed partial class CardPassWindows
{
    private const string BombPlace = "boom_revive_pop";
    private const string HandPlace = "add3_pop";

    /// <summary>Seconds for the balloon's way.</summary>
    private const float BalloonCrossing = 50;

    private const float DoubleTap = 0.5f;

    /// <summary>Where the balloon enters, as shares of half the screen; it leaves on the other side.</summary>
    private static readonly Vector2[] BalloonPaths =
    [
        new(-1, -0.6f),
        new(1, 0.6f),
        new(-1, 0.6f),
        new(1, -0.6f),
        new(-1, 0.2f),
        new(1, -0.2f),
    ];

    private GameObject cardVideo = null!;
    private BalloonReward? carried;
    private VideoRequest videos = null!;
    private int handVideos;
    private double balloonDeafUntil;

    /// <summary>Whether three more cards can be had for a video: only so often in a level.</summary>
    private bool OffersHand =>
        Offers(RewardedVideoPositionEnum.GameEndAddHand)
        && handVideos < (UserGroupModel.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.GameEndAddHand)?.PlayCount ?? 1);

    private static AdReward? WinOffer => UserGroupModel.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.CardPassReward);

    private void AwakeVideos()
    {
        cardVideo = GetItem("Table/BalloonPanel/CardVideo");
        BindClick("Table/BalloonPanel/CardVideo/cardbubble", OnBalloonTap);
        BindTip("LoseSettleTip/Root/ButtonGroup/RewardButton", () =>
        {
            LevelReport.SayButton("GameEventBtnClickAd", BombPlace);
            Watch(RewardedVideoPositionEnum.BombCardFail, Defuse);
        });
        BindTip("CardFaildTip/Root/ButtonGroup/ContinueBtn", () =>
        {
            LevelReport.SayButton("GameEventBtnClickAd", HandPlace);
            Watch(RewardedVideoPositionEnum.GameEndAddHand, played =>
            {
                handVideos++;
                AddThree(played);
            });
        });
        BindTip("CardFaildTip/Root/ButtonGroup/ExitBtn", DeclineThree);
        BindTip("CardFaildTip/Root/BGGroup/CloseButton", DeclineThree);
        BindTip("WinSettleTip/Root/ButtonGroup/RewardButton", () => Watch(RewardedVideoPositionEnum.CardPassReward, PayMore));
    }

    private void OpenVideos()
    {
        (videos, carried, handVideos) = (new VideoRequest(Node), null, 0);
        AdLogicManager.Instance.SetRVWatchInteralCount(RewardedVideoPositionEnum.GameEndAddHand, 0);
        cardVideo.Active = false;
        if (level.BubbleCards.Count == 0 && entry.Map == MapType.MapNormal)
            After(30 + Host.Random.NextSingle() * 15, SendBalloon);
    }

    private static bool Offers(RewardedVideoPositionEnum position) => AdLogicManager.Instance.ShouldShowRV(position);

    /// <summary>Whether a level is still on the table: the answer to a video can come when another one is.</summary>
    private bool IsHere(CardLevel played) => mIsOpen && level == played;

    /// <summary>Shows a video; what it pays goes to the level in which it was asked for.</summary>
    private void Watch(RewardedVideoPositionEnum position, Action<CardLevel> reward)
    {
        var played = level;
        videos.Watch(position, () => reward(played));
    }

    private void Defuse(CardLevel played)
    {
        VideoRequest.TellWatched(RewardedVideoPositionEnum.BombCardFail);
        if (!IsHere(played) || level.State != LevelState.Exploded)
            return;
        CloseTips();
        AudioManager.Instance.PlayMusic(Pass.Bgm);
        Follow(level.Defuse());
    }

    private void DeclineThree()
    {
        ConfirmLeaving();
        LevelReport.SayButton("GameEventBtnClickBack", HandPlace);
    }

    private void AddThree(CardLevel played)
    {
        if (!IsHere(played))
            return;
        report.VideosForCards++;
        CloseTips();
        Follow(level.AddCards(CardPassDefine.AddThree));
    }

    private void ShowWinOffer()
    {
        var isOffered =
            level.Setup.PaysCoins
            && WinOffer is { } offer
            && CardPassMapUtils.Instance.CheckIsReachPassId(offer.OpenCardPassId)
            && Offers(RewardedVideoPositionEnum.CardPassReward);
        // A branch map only leads on.
        winTip.Find("Root/ButtonGroup/ReplayButton")!.Active = entry.Map == MapType.MapNormal;
        var button = winTip.Find("Root/ButtonGroup/RewardButton")!;
        button.Active = isOffered;
        button.Find<Label>("Tag/Content")!.Text = $"x{WinOffer?.RewardPro ?? 1.5f:#0.0}";
    }

    private void PayMore(CardLevel played)
    {
        VideoRequest.TellWatched(RewardedVideoPositionEnum.CardPassReward);
        var coins = played.Counters.GoldCount;
        var more = QZ7Utils.GetCardPassAdReward(coins, WinOffer);
        var why = Why(ItemChangeReason.PassLevel);
        (why.data2, why.extras["is_ad"]) = ("1", "1");
        CardPlayerModle.Instance.AddPlayerCoin(more, why);
        if (!IsHere(played) || openTip is null)
            return;
        (level.Counters.GoldCount, level.Counters.IsShowRewardedVideo) = (coins + more, true);
        openTip.Find("Root/ButtonGroup/RewardButton")!.Active = false;
        ShowMoreCoins(more);
    }

    private void SendBalloon()
    {
        if (isLeaving || level.State is LevelState.Won or LevelState.Lost)
            return;
        if (!Offers(RewardedVideoPositionEnum.Balloon) || (carried = UserGroupModel.Instance.RequestBalloonReward()) is null)
        {
            After(20 + Host.Random.NextSingle() * 40, SendBalloon);
            return;
        }
        cardVideo.Find<Image>("cardbubble/Icon")!.Show(carried.Icon);
        cardVideo.Find<Label>("cardbubble/Amount")!.Text =
            $"+{(carried.Type == (int)CardItemType.Buy5Card ? CardPassDefine.AddThree : (int)carried.RewardPro):N0}";
        var from = BalloonPaths[Host.Random.Next(BalloonPaths.Length)] * (Engine.Screen.Canvas / 2 + new Vector2(160, 0));
        cardVideo.KillTweens();
        cardVideo.Active = true;
        cardVideo.Position = from;
        cardVideo
            .MoveTo(-from, BalloonCrossing)
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                cardVideo.Active = false;
                After(20 + Host.Random.NextSingle() * 40, SendBalloon);
            });
    }

    // It drifts behind the cards: who taps one, or the stock, does not mean the balloon; nor does the second half of her double
    // tap.
    private void OnBalloonTap()
    {
        var at = Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition);
        if (CardAt(at) is not null || IsOnStock(at))
        {
            balloonDeafUntil = Time.Now + DoubleTap;
            Tap(at);
        }
        else if (Time.Now >= balloonDeafUntil)
        {
            OnBalloon();
        }
    }

    /// <summary>A balloon that was tapped does not come again in this level, whatever becomes of its video.</summary>
    private void OnBalloon()
    {
        if (videos.IsAsked || carried is not { } reward || level.State is not (LevelState.Playing or LevelState.OutOfCards))
            return;
        if (Offers(RewardedVideoPositionEnum.Balloon))
            EndBalloon();
        var at = cardVideo.CanvasPosition;
        Watch(RewardedVideoPositionEnum.Balloon, played => PayBalloon(reward, at, played));
    }

    private void EndBalloon()
    {
        carried = null;
        cardVideo.KillTweens();
        cardVideo.Active = false;
    }

    private void PayBalloon(BalloonReward reward, Vector2 at, CardLevel played)
    {
        UserGroupModel.Instance.UsedReward();
        var (type, amount) = ((CardItemType)reward.Type, (int)reward.RewardPro);
        switch (type)
        {
            // What belongs to the level is lost with it.
            case CardItemType.Buy5Card:
                AddThree(played);
                return;
            case CardItemType.Star when IsHere(played):
                level.Counters.DecorationCount += amount;
                break;
            case CardItemType.Gold:
                CardPlayerModle.Instance.AddPlayerCoin(amount, Why(ItemChangeReason.Balloon));
                break;
            case CardItemType.CancelOption or CardItemType.WildCard:
                CardPlayerModle.Instance.AddItemCount(type, amount, Why(ItemChangeReason.Balloon));
                break;
        }
        if (!IsHere(played))
            return;
        var target = type switch
        {
            CardItemType.CancelOption => returnBtn,
            CardItemType.WildCard => wildCardBtn,
            CardItemType.Star => decorationCount.Node,
            _ => GoldCountText.Node,
        };
        if (target.ActiveInTree)
            Throw(reward.Icon, at, target.CanvasPosition, 0, 0.7f, 0, Refresh);
        else
            Refresh();

        void Refresh()
        {
            ShowAids();
            ShowWallet();
            ShowStarsToWin();
        }
    }
}
