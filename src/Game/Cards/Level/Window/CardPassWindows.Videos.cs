using Engine;
using Engine.Input;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The rewards of videos: a defused bomb, three more cards, more coins, and the balloon that drifts by.
public sealed partial class CardPassWindows
{
    private const string BombPlace = "boom_revive_pop";
    private const string HandPlace = "add3_pop";

    private VideoRequest videos = null!;

    /// <summary>Whether three more cards can be had for a video: only so often in a level.</summary>
    private bool OffersHand =>
        Gate.IsRVUnlocked(RewardedVideoPositionEnum.GameEndAddHand)
        && Gate.HandVideosInLevel < UserGroupModel.Instance.VideoAt(RewardedVideoPositionEnum.GameEndAddHand)?.PlayCount
        && !UserGroupModel.Instance.IsRewardedVideoMeetCap(RewardedVideoPositionEnum.GameEndAddHand)
        && Offers(RewardedVideoPositionEnum.GameEndAddHand);

    private static AdLogicManager Gate => AdLogicManager.Instance;

    private static UserGroupAdReward? WinOffer => UserGroupModel.Instance.VideoAt(RewardedVideoPositionEnum.CardPassReward);

    private void AwakeVideos()
    {
        BindClick(Balloon, OnBalloonTap, sound: "");
        BindTip("LoseSettleTip/Root/ButtonGroup/RewardButton", () =>
            PlayOn(BombPlace, RewardedVideoPositionEnum.BombCardFail, Defuse)
        );
        BindTip("CardFaildTip/Root/ButtonGroup/ContinueBtn", () =>
            PlayOn(HandPlace, RewardedVideoPositionEnum.GameEndAddHand, AddThree)
        );
        BindTip("CardFaildTip/Root/ButtonGroup/ExitBtn", DeclineThree, CloseSound);
        BindTip("CardFaildTip/Root/BGGroup/CloseButton", DeclineThree, CloseSound);
        BindTip("WinSettleTip/Root/MiddleGroup/Win/RewardButton", () => Watch(RewardedVideoPositionEnum.CardPassReward, PayMore));
    }

    private void OpenVideos()
    {
        videos = new VideoRequest();
        Gate.HandVideosInLevel = 0;
        videoBalloon.Open(comes: level.BubbleCards.Count == 0 && entry.Map == MapType.MapNormal);
    }

    // The statistics hear of each offer that cannot be made.
    private static bool Offers(RewardedVideoPositionEnum position) => Gate.ShouldShowRV(position, withBI: true);

    /// <summary>
    /// Whether the player is still in this level. When the video ends, she may have left it or be playing another one.
    /// </summary>
    private bool IsHere(CardLevel played) => mIsOpen && !isLeaving && level == played;

    /// <summary>Shows a video. Its reward goes to the level in which the player asked for it.</summary>
    private void Watch(RewardedVideoPositionEnum position, Action<CardLevel> reward)
    {
        var played = level;
        videos.Watch(position, () => reward(played));
    }

    private void PlayOn(string place, RewardedVideoPositionEnum position, Action<CardLevel> reward)
    {
        if (videos.IsAsked)
            return;
        LevelReport.SayButton("GameEventBtnClickAd", place);
        Watch(position, reward);
    }

    private void Defuse(CardLevel played)
    {
        VideoRequest.TellWatched(RewardedVideoPositionEnum.BombCardFail);
        if (!IsHere(played) || level.State != LevelState.Exploded)
            return;
        CloseTips();
        Follow(level.Defuse());
    }

    private void DeclineThree()
    {
        lossTip.ShowLeaving();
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
        var isOffered = Offers(RewardedVideoPositionEnum.CardPassReward) && level.CoinsToPay > 0;
        // A won level can be played again only from the level map.
        var isFromMap = entry.Map == MapType.MapNormal && CardPassCtrl.Instance.WaysOut.ContainsKey(entry.Map);
        winTip.Offer(isOffered, WinOffer?.RewardPro ?? 1.5f, again: isFromMap);
    }

    private void PayMore(CardLevel played)
    {
        VideoRequest.TellWatched(RewardedVideoPositionEnum.CardPassReward);
        var coins = played.Counters.GoldCount;
        var more = QZ7Utils.GetCardPassAdReward(coins, WinOffer);
        var why = Why(ItemChangeReason.PassLevel);
        why.data2 = "1";
        why.extras["is_ad"] = "1";
        Gifts.Grant(ResourceId.Gold, more, why);
        CardPlayerModle.Instance.ShowCoins();
        if (!IsHere(played) || tips.Open is null)
            return;
        level.Counters.GoldCount = coins + more;
        level.Counters.IsShowRewardedVideo = true;
        winTip.ShowMore(more);
        After(LevelFeel.VideoCoinsCount, CountWinnings);
    }

    // A tap on the balloon is for it. But not on the stock, which lies before it, nor on a card that it has just reached, nor where
    // she is tapping on cards already.
    private void OnBalloonTap()
    {
        var at = Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition);
        if (lastTap.IsAt(at) || table.IsOnStock(at) || table.CardAt(at) is not null && !videoBalloon.Hides(at))
            Tap(at);
        else
            OnBalloon();
    }

    /// <summary>A balloon that was tapped does not come again in this level, even if its video fails.</summary>
    private void OnBalloon()
    {
        if (videos.IsAsked || videoBalloon.Carried is not { } reward || !level.IsRunning)
            return;
        if (Gate.ShouldShowRV(RewardedVideoPositionEnum.Balloon))
            videoBalloon.End();
        var at = videoBalloon.Place;
        Watch(RewardedVideoPositionEnum.Balloon, played => PayBalloon(reward, at, played));
    }

    private void PayBalloon(BalloonGift reward, Vector2 at, CardLevel played)
    {
        UserGroupModel.Instance.UsedReward();
        var type = (CardItemType)reward.Type;
        var amount = (int)reward.RewardPro;
        switch (type)
        {
            // When the player has left the level meanwhile, rewards that only count in it are lost.
            // The item is five cards, but the balloon brings three.
            case CardItemType.Buy5Card:
                AddThree(played);
                return;
            case CardItemType.Star when IsHere(played):
                level.Counters.DecorationCount += amount;
                break;
            case CardItemType.Gold:
            case var item when CardAids.Of(item) is not null:
                Gifts.Grant(CardPassItemModle.ItemTypeToItemId(type), amount, Why(ItemChangeReason.Balloon));
                break;
        }
        if (!IsHere(played))
            return;
        var target = type switch
        {
            CardItemType.Star => counters.StarsToWin,
            var item => aids.ButtonOf(item) ?? purse.Coin,
        };
        if (target.ActiveInTree)
            EffectManager.Instance.FlyItem(type, amount, at, target.CanvasPosition, Refresh, isDelay: true);
        else
            Refresh();

        void Refresh()
        {
            if (!IsHere(played))
                return;
            ShowAids();
            ShowWallet();
            counters.ShowStarsToWin();
        }
    }
}
