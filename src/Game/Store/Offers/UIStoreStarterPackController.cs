using Game.Config.General;
using Game.UI;

namespace Game.Store;

[WindowPath(Path)]
public sealed class UIStoreStarterPackController : OfferWindow
{
    public const string Path = "CardPassActivity/Prefabs/FirstPayTip";

    protected override string Body => "SpecialVip";

    protected override (string Close, string Buy, string Price, string OldPrice, string Timer) Parts =>
        ("close", "BuyBtn", "BuyBtn/Text", "OldPrice", "TimerGroup/Content");

    public static bool Show(Action? uiCloseAction = null) =>
        Open(Path, StoreStarterBundleModel.Instance, _ => uiCloseAction?.Invoke());

    protected override void RefreshShow(Shop row) => ShowBundle(row, "UIBG/CoinGroup/Number", Part("ItemGroup").Children);
}
