using Engine.UI;
using Game.Config.General;
using Game.UI;

namespace Game.Store;

/// <summary>The window of the welcome pack, and of every other with the common look.</summary>
[WindowPath(Path)]
public sealed class UIStoreStarterPackController : OfferWindow
{
    public const string Path = "CardPassActivity/Prefabs/FirstPayTip";

    protected override string Body => "SpecialVip";

    protected override (string Close, string Buy, string Price, string OldPrice, string Timer) Parts =>
        ("close", "BuyBtn", "BuyBtn/Text", "OldPrice", "TimerGroup/Content");

    public static bool Show(Action? uiCloseAction = null) => StoreStarterBundleModel.Instance.Show(_ => uiCloseAction?.Invoke());

    protected override void RefreshShow(Shop row)
    {
        ShowBundle(row, "UIBG/CoinGroup/Number", Part("ItemGroup").Children, CommonUtils.CardText);
        // Coins alone stand in the middle.
        var hasMore = Part("ItemGroup").Children.Any(static slot => slot.Active);
        Part("Plus").Active = hasMore;
        Part("UIBG").Position = new Vector2(hasMore ? 0 : -Part("UIBG/CoinGroup").Position.X, 0);
        if (Offer.Look is not { } look)
            return;
        Part("Banner").Get<Image>()!.Show(look.Banner);
        // The eyelids belong to the pelican of the welcome pack's picture.
        Part("Banner/Blink").Active = look.Banner == "offers/starter";
        Part("Ribbon/Label").Get<Label>()!.Key = look.Title;
    }
}
