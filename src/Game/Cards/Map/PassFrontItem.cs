/*
 * Draws one booster slot from the item table, the player's stock and her progress. Awake finds the
 * child nodes, so it has to run before Show, which sets pictures, frame and marks together. An
 * open slot shows that it is chosen, how many are held, or the buy sign; a closed one shows the
 * lock with the number of the level that opens it.
 */
using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;

namespace Game.Cards.Map;

/// <summary>The slot of one booster before a level.</summary>
public sealed class PassFrontItem : Component
{
    private Image back = null!;
    private Image icon = null!;
    private Image greyIcon = null!;
    private Label opensAtLabel = null!;
    private Label count = null!;
    private GameObject locked = null!;
    private GameObject counted = null!;
    private GameObject buy = null!;
    private GameObject chosen = null!;

    public int ItemId { get; private set; }

    /// <summary>Whether the player has come far enough for it.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Shows the booster as the player may use it now.</summary>
    public void Show(int itemId, bool isChosen)
    {
        var item = CardPassItemModle.GetItemConfigByItemId(itemId)!;
        var held = UserData.Instance.GetRes(itemId);
        ItemId = itemId;
        IsOpen = CardPassModle.Instance.IsReached(item.OpenPassId);
        icon.Show(item.ItemIcon);
        // This picture lies below the Lock node, so it needs no switch of its own: it comes and
        // goes with the lock.
        greyIcon.Show(item.ItemIcon);
        back.Show(
            !IsOpen ? "ui/slot-off"
            : isChosen ? "ui/slot-on"
            : "ui/slot"
        );
        icon.Node.Active = IsOpen;
        locked.Active = !IsOpen;
        opensAtLabel.Text = $"LV.{CardPassModle.NumberOf(item.OpenPassId)}";
        chosen.Active = isChosen;
        // Holding 3, an open slot that is not chosen shows the count; holding 0, the buy sign.
        // Choosing it hides both.
        counted.Active = IsOpen && !isChosen && held > 0;
        buy.Active = IsOpen && !isChosen && held == 0;
        count.Text = $"{held}";
    }

    protected override void Awake()
    {
        back = Node.Find<Image>("Back")!;
        icon = Node.Find<Image>("Icon")!;
        locked = Node.Find("Lock")!;
        greyIcon = Node.Find<Image>("Lock/Icon")!;
        opensAtLabel = Node.Find<Label>("Lock/Tag/Content")!;
        counted = Node.Find("CountImg")!;
        count = Node.Find<Label>("CountImg/Label")!;
        buy = Node.Find("BuyItem")!;
        chosen = Node.Find("Add")!;
    }
}
