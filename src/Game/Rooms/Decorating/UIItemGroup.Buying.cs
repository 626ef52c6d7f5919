using System.Collections;
using Engine;
using Game.Ads;
using Game.Frame;
using Game.Rooms.Model;
using Game.UI;
using static Game.Rooms.Decorating.UIDecorationMainController;

namespace Game.Rooms.Decorating;

// The steps after the player has chosen a design.
public sealed partial class UIItemGroup
{
    private const float ItemAniTime = 1.2f;
    private const float AfterExpTime = 2;

    public void OnSelectionConfirmClick()
    {
        if (
            !IsOpen
            || window.Status != DecoStatus.Decorating
            || video.IsAsked
            || selected is { ItemStatus: RoomItem.Status.Lock }
        )
            return;
        if (selected is not { } item || item.GraphicId == Node.Room.Data.GetNodeSelectedItemId(Node.Id))
            Leave();
        else if (item.IsPurchased)
            window.Run(DecoStatus.ItemAniPlaying, Change(item));
        else if (!TryBuy(item))
            OnSelectionCancelClick();
    }

    public void OnWatchAdsClick()
    {
        if (window.Status != DecoStatus.Decorating || selected is not { } item)
            return;
        video.Watch(RewardedVideoPositionEnum.RoomItemGet, () =>
        {
            // The watched video pays for the design even if the panel was closed meanwhile.
            var receipt = Purchases.BuyItem(item, isPaidFor: true);
            if (receipt is not null && window && window.Node.ActiveInTree)
                window.StartRoutine(WhenFree(receipt));
        });

        // The player may be furnishing another place by then, and finishes that first.
        IEnumerator WhenFree(Purchases.Receipt receipt)
        {
            yield return Wait.Until(() => window.IsAtRest || IsOpenAt(item.Node));
            window.Run(DecoStatus.ItemAniPlaying, Deliver(receipt, byVideo: true));
        }
    }

    /// <summary>Gives a design for nothing, without an animation.</summary>
    public static void DebugBuyItem(RoomItem item)
    {
        if (Purchases.BuyItem(item, isPaidFor: true) is not { } receipt)
            return;
        item.PendingReceived();
        if (receipt.EarnsExp)
            Reputation.Instance.Model?.RefreshReputationUIAndReward(item.Node.Room.Data.MapId, null);
        EventDispatcher.Queue(new BuyDecoItemEvent(item.Node.Config.Id));
    }

    /// <summary>Chooses the only design of a place, or shows once more how it arrives.</summary>
    internal void AutoBuyItem(RoomItem item)
    {
        if (item.ItemStatus == RoomItem.Status.Received)
        {
            window.Run(DecoStatus.ItemAniPlaying, Replay(item));
            return;
        }
        var isBought = item.ItemStatus == RoomItem.Status.UnBuy && TryBuy(item);
        if (isBought)
            item.Node.Room.HideReplacedBy(item.Node);
        else
            window.BackToMainUIState();
    }

    private bool IsOpenAt(RoomNode place) => Node == place;

    private bool TryBuy(RoomItem item)
    {
        if (Purchases.BuyItem(item) is not { } receipt)
            return false;
        window.Run(DecoStatus.ItemAniPlaying, Deliver(receipt, byVideo: false));
        return true;
    }

    private IEnumerator Change(RoomItem item)
    {
        Purchases.Choose(item);
        item.Node.Install(item);
        Settle(item, EventEnum.OnDecoItemChange, DecorRoomItemChangeReason.FREE, 0);
        yield return Until(goOn => item.Graphic.OnChangeDifferentItem(goOn, firstConfirm: false));
        window.BackToMainUIState();
    }

    private IEnumerator Replay(RoomItem item)
    {
        EventDispatcher.Queue(EventEnum.OnSelectComfirm, item.IsDissolution, item.room.Id);
        yield return Until(goOn => item.Graphic.OnChangeDifferentItem(goOn, firstConfirm: true));
        window.BackToMainUIState();
    }

    private IEnumerator Deliver(Purchases.Receipt receipt, bool byVideo)
    {
        var item = receipt.Item;
        var node = item.Node;
        var reason =
            byVideo ? DecorRoomItemChangeReason.ADS
            : item.Price is [{ id: ResourceId.Diamond }, ..] ? DecorRoomItemChangeReason.DIAMOND
            : DecorRoomItemChangeReason.FREE;
        item.PendingReceived();
        CurrencyUtils.AnimateUpdate();
        Settle(
            item,
            receipt.IsFirst ? EventEnum.ONNodeFirstPurchased : EventEnum.OnDecoItemChange,
            reason,
            receipt.IsFirst ? node.Price.count : 0
        );
        EventDispatcher.Queue(new BuyDecoItemEvent(node.Config.Id));
        yield return receipt.EarnsExp ? FlyExp(item) : Wait.RealSeconds(ItemAniTime);
        if (receipt.IsFirst)
        {
            yield return window.ScreenIsFree();
            yield return Ask(EventEnum.OnCheckRoomProgress, static goOn => [goOn]);
            // She may also open one while the star flies.
            yield return window.ScreenIsFree();
            // The scene of the story begins here. An advert opens over it, and the game stands still meanwhile.
            var story = Ask(EventEnum.ONNodeFirstPurchasedDialogue, goOn => [node.Room.Id, node.Config.Id, goOn]);
            if (!item.WatchVideo)
                AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_FurnishDone);
            yield return story;
        }
        window.BackToMainUIState();
    }

    // What follows each choice: the panel goes, the lights come on again, and others are told.
    private void Settle(RoomItem item, string report, DecorRoomItemChangeReason reason, int stars)
    {
        var node = item.Node;
        var room = item.Node.Room;
        Hide();
        node.SwitchLight(true);
        room.CheckTriggeredSubPart();
        EventDispatcher.Queue(report, room.Id, room.EnterTimes, node.Config.Id, item.Id, reason, stars);
        EventDispatcher.Queue(EventEnum.OnSelectComfirm, item.IsDissolution, room.Id);
    }

    private IEnumerator FlyExp(RoomItem item)
    {
        window.Status = DecoStatus.EffectFlying;
        RoomSteps.BeforeExpFlies(item.Exp);
        EventDispatcher.Queue(EventEnum.OnFlyReputationExp);
        yield return Until(item.Graphic.PlayFlyExpAnimation);
        EventDispatcher.Queue(EventEnum.OnFlyReputationExpAttach);
        if (Reputation.Instance.Model is { } model)
            yield return Until(goOn => model.RefreshReputationUIAndReward(item.Node.Room.Data.MapId, goOn));
        yield return Wait.RealSeconds(AfterExpTime);
    }

    /// <summary>
    /// Sends an event whose listener says when to go on, by an action among its values. Without a listener, or when one fails, it
    /// goes on at once.
    /// </summary>
    private static Wait Ask(string name, Func<Action, object[]> valuesWith) =>
        Until(goOn =>
        {
            if (!EventDispatcher.Instance.HasListener(name))
            {
                goOn();
                return;
            }
            try
            {
                EventDispatcher.Tell(name, valuesWith(goOn));
            }
            catch (Exception error)
            {
                Log.Error($"Listener of {name}", error);
                goOn();
            }
        });

    // Begins something and waits until that calls back.
    private static Wait Until(Action<Action> begin)
    {
        var isOver = false;
        begin(() => isOver = true);
        return Wait.Until(() => isOver);
    }
}
