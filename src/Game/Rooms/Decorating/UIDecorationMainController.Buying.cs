using System.Collections;
using Engine;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Rooms.Decorating;

// From a tap on a bubble or a piece to the panel of designs.
public sealed partial class UIDecorationMainController
{
    private GameObject? currencyTrans;
    private int decorResType = ResourceId.Star;

    /// <summary>Where the price of a place flies from.</summary>
    public GameObject? CurrencyTrans => currencyTrans ? currencyTrans : CurrencyUtils.GetTransform(TopCurrencyType.Star);

    /// <summary>Buys the bubble's place and goes on to its designs, or says where stars come from.</summary>
    public void ToBuyNodeProcedure(UIBubble bubble)
    {
        if (IsBusy || bubble.Node.NodeStatus != RoomNode.Status.Unlock)
            return;
        if (!TryBuy(bubble))
            RoomSteps.OfferStars(bubble.Node.Price, () => TryBuy(bubble, isAffordable: true));
    }

    /// <summary>
    /// Opens the designs of a place that the player owns. A place with only one needs no panel, unless it is a special place.
    /// </summary>
    /// <param name="needFocus">True after a tap on the piece itself: the camera comes closer.</param>
    /// <param name="onBuy">True when the place was bought just now.</param>
    public void ToDecorationSelectProcedure(RoomNode node, bool needFocus, bool onBuy)
    {
        var only = node.ItemListWithOutOld is [var item] ? item : null;
        // A tap on the only design does nothing once it is hers. While it is locked or on its way, its bubble does nothing either.
        if (only is { ItemStatus: RoomItem.Status.Lock or RoomItem.Status.Pending } || only is { IsPurchased: true } && needFocus)
        {
            if (onBuy)
                BackToMainUIState();
            return;
        }
        ShowAllBubbles(false);
        HomeBar.HideOtherUIForPopPanel(withoutCurrenty: true);
        if (only is not null && node.Config.Is_Specail != 1)
        {
            SelectPanel.AutoBuyItem(only);
            return;
        }
        if (needFocus)
            node.Room.FocusOn(node);
        node.Room.HideReplacedBy(node);
        EventDispatcher.Queue(EventEnum.ONOpenSelectPanel);
        EventDispatcher.Queue(EventEnum.OnDecorShowSelectPanel);
        SelectPanel.Show(node, onBuy);
    }

    /// <summary>Furnishes the whole room for nothing.</summary>
    public void DebugBuyAllItem()
    {
        if (CurrentRoom is not { } room || IsBusy)
            return;
        foreach (var item in room.GetAllItemsOfRoom())
        {
            if (!room.Data.IsNodeOwned(item.Node.Id))
                room.Data.BuyNodeSuccess(item.Node.Id);
            UIItemGroup.DebugBuyItem(item);
        }
        HomeBar.Instance?.UpdateRoom();
        RoomManager.Instance.OnCompleteRoom();
    }

    // The first tap shows the price, the second pays it.
    internal void OnBubbleClick(UIBubble bubble)
    {
        if (Status is not (DecoStatus.Waiting or DecoStatus.Preview))
            return;
        if (bubble.Node.NodeStatus >= RoomNode.Status.Own)
            ToDecorationSelectProcedure(bubble.Node, needFocus: false, onBuy: false);
        else if (bubble.IsShowingBoard)
            ToBuyNodeProcedure(bubble);
        else
            bubble.ShowBubbleBoard(showAni: true);
    }

    private bool TryBuy(UIBubble bubble, bool isAffordable = false)
    {
        // The room may have been left before the stars came in.
        var isBought = this && Purchases.BuyNode(bubble.Node, isAffordable);
        if (isBought)
        {
            Run(DecoStatus.EffectFlying, AfterBuyNode(bubble));
            payment = flow;
        }
        return isBought;
    }

    private IEnumerator AfterBuyNode(UIBubble bubble)
    {
        HideDecoTip();
        // No button of the bar may lead away before she has chosen a design.
        HomeBar.HideOtherUIForPopPanel(withoutCurrenty: true);
        EventDispatcher.Queue(EventEnum.ONBuyNodeSuccess, bubble.Node.Room.Id, bubble.Id);
        // A lesson may have hidden the bubble.
        bubble.Show(true);
        if (!bubble.IsShowingBoard)
            bubble.ShowBubbleBoard(showAni: false);
        var way = Vector2.Distance((CurrencyTrans ?? Node).WorldPosition, bubble.StarTransform.WorldPosition);
        yield return bubble.Board.Pay(
            QZ7Utils.GetItem(decorResType)?.ItemIcon ?? "icons/star-badge",
            CurrencyTrans,
            Math.Clamp(way / 10, 0.45f, 1)
        );
        yield return Wait.Seconds(0.35f);
        yield return ScreenIsFree();
        if (Status != DecoStatus.EffectFlying)
        {
            // A scene of the story or a lesson has begun meanwhile.
            bubble.Node.Room.HideReplacedBy(bubble.Node);
            BackToMainUIState();
            yield break;
        }
        ToDecorationSelectProcedure(bubble.Node, needFocus: false, onBuy: true);
        QZ7GameGuideManager.Instance.DoGuide(QZ7GameGuideType.ChoiceNodeOk, QZ7GameGuideType.BuyNewNode);
    }

    // A window that she has opened in the same moment comes first.
    internal Wait ScreenIsFree()
    {
        var now = Status;
        return Wait.Until(() => Status != now || !UIManager.Instance.IsBusy);
    }
}
