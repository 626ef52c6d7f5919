using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.UI;

namespace Game.Store;

/// <summary>
/// The window of a timed offer. It closes when the offer is bought or over, and always calls its caller back once.
/// </summary>
public abstract class OfferWindow : UIWindow
{
    private Action<bool>? closeAction;
    private Label timer = null!;
    private long shown = -1;
    private bool purchased;

    protected ITimedOffer Offer { get; private set; } = null!;

    /// <summary>The sound of its buttons, besides that of what they do.</summary>
    protected virtual string ClickSound => "sfx_button_s";

    /// <summary>Paths below <see cref="UIWindow.Body"/>.</summary>
    protected abstract (string Close, string Buy, string Price, string OldPrice, string Timer) Parts { get; }

    protected internal override bool IsSpent => purchased || base.IsSpent;

    // Remembers the purchase: the question of the store, or its answer, may still be on the screen.
    public void OnPurchased() => purchased = true;

    public override bool OnBackKey()
    {
        if (!IsClosing)
            GetItem<Button>($"{Body}/{Parts.Close}").Tap();
        return true;
    }

    /// <summary>False, and no callback, when the offer does not run.</summary>
    internal static bool Open(
        string path,
        ITimedOffer offer,
        Action<bool>? onClosed,
        UIWindowType type = UIWindowType.PopupTip
    ) => offer.Available && UIManager.Instance.OpenWindow(path, type, offer, onClosed ?? (static _ => { })) is not null;

    protected abstract void RefreshShow(Shop row);

    protected virtual void OnPurchaseClick(Shop row) => StoreModel.Instance.Purchase(row.Id);

    protected virtual void OnCloseClick()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    /// <summary>The offer was bought, or its time has run out.</summary>
    protected virtual void OnOver() => Close();

    protected GameObject Part(string path) => GetItem($"{Body}/{path}");

    protected void Write(string path, string text) => Part(path).GetOrAdd<Label>().Text = text;

    protected override void PrivateAwake()
    {
        timer = Part(Parts.Timer).GetOrAdd<Label>();
        BindClick($"{Body}/{Parts.Close}", OnCloseClick, ClickSound);
        BindClick(
            $"{Body}/{Parts.Buy}",
            () =>
            {
                AudioManager.Instance.PlaySound(ClickSound);
                if (!IsClosing && Offer is { Available: true, Row: { } row })
                    OnPurchaseClick(row);
            },
            "sfx_ui_Common_ClickButton"
        );
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out ITimedOffer offer, out Action<bool> onClosed) || offer.Row is not { } row)
        {
            CloseAfterThisFrame();
            return;
        }
        Offer = offer;
        closeAction += onClosed;
        var oldPrice = row.OldPriceText;
        Write(Parts.Price, row.PriceText);
        Write(Parts.OldPrice, oldPrice);
        foreach (var path in (string[])[Parts.OldPrice, "Worth", "discount"])
            Part(path).Active = oldPrice.Length > 0;
        Write("discount/Text", LocalizationManager.Say("UI_shop_tag_discount", $"{100 - row.PercentOfOldPrice}"));
        RefreshShow(row);
        RefreshTimer();
    }

    protected override void Tick(float dt)
    {
        if (Offer is null || IsClosing)
            return;
        if (Offer.Available)
            RefreshTimer();
        else if (IsOnTop && !WaitingManager.Instance.IsOpening())
            OnOver();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        var tell = Once.Take(ref closeAction);
        // Called in the next frame, when this window is gone.
        if (tell is not null)
            MainThread.Post(() => tell(purchased));
    }

    /// <summary>
    /// Shows the coins in a place of their own, and the rest in slots with an "Icon" and a "Content", with the number of what there
    /// is more than one of. Goods without a slot are granted all the same.
    /// </summary>
    protected void ShowBundle(Shop row, string coinLabel, IEnumerable<GameObject> slots, Func<int, int, string> write)
    {
        var (coins, goods) = GoodsList.SplitCoins(row.Goods);
        Write(coinLabel, $"{coins}");
        Part(coinLabel).Parent!.Active = coins > 0;
        foreach (var (i, slot) in slots.Index())
        {
            slot.Active = i < goods.Count;
            if (!slot.Active)
                continue;
            var item = goods[i].Item.Id;
            var count = goods[i].Count;
            CommonUtils.ShowReward(slot, "Icon", "Content", item, count > 1 ? write(item, count) : "");
        }
    }

    private void RefreshTimer()
    {
        if (Offer.SecondsLeft == shown)
            return;
        shown = Offer.SecondsLeft;
        timer.Text = Offer.TimeLeft(inFull: true);
    }
}
