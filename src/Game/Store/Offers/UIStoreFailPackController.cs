/*
 * Shows the fail pack that runs, with its goods, prices and countdown. It does not start one: the
 * model must have done so before, or Show returns false and the callback is not called.
 */
using Game.Config.General;
using Game.UI;
using Game.Wallet;

namespace Game.Store;

[WindowPath(Path)]
public sealed class UIStoreFailPackController : OfferWindow
{
    public const string Path = "CardPassActivity/Prefabs/SpecialGiftPanelNew";

    protected override string Body => "SpecialVip";

    protected override (string Close, string Buy, string Price, string OldPrice, string Timer) Parts =>
        ("CloseButton", "GetButton", "TextGroup/PriceGroup/Price1", "TextGroup/PriceGroup/Price2", "TextGroup/Timer");

    /// <summary>Shows the pack that runs. The callback hears whether it was bought.</summary>
    public static bool Show(Action<bool>? uiCloseAction = null) =>
        Open(Path, StoreCardPassFailBundleModel.Instance, uiCloseAction);

    protected override void RefreshShow(Shop row)
    {
        // The children of ItemGroup are the slots: goods beyond their number are not shown, and
        // slots beyond the goods are hidden.
        ShowBundle(row, "TextGroup/IconGroup/Count", Part("ItemGroup").Children, CommonUtils.CardText);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShow", extras: ("pop_name", "specialbundle_pop"));
    }
}
