/*
 * Puts the promotion on the home bar, where the base class counts it down and hides it. A tap
 * opens the panel through Show and not PopWindow, so it does not start a new hour.
 */
using Engine;
using Game.UI;
using Game.Wallet;

namespace Game.Store;

public sealed class SpecialPromotionButtonController : OfferButton
{
    protected override ITimedOffer Offer => SpecialPromotionModel.Instance;

    public static SpecialPromotionButtonController? Create(GameObject parent) =>
        UIRoot.CreateButton<SpecialPromotionButtonController>("UI/CardPassActivity/Prefabs/SpecialPromotionButton", parent);

    protected override void OpenUI()
    {
        Report("GameEventIconClick");
        SpecialPromotionPanelController.Show();
    }

    protected override void OnEnable()
    {
        // The flag is kept in the model, so a button that is made or enabled again does not report
        // twice.
        if (!SpecialPromotionModel.Instance.HasSentIconShowBi)
            Report("GameEventIconShow");
        SpecialPromotionModel.Instance.HasSentIconShowBi = true;
    }

    private static void Report(string what) =>
        SolitaireBIManager.Instance.SendGameEvent(what, extras: ("icon_name", "starterpack_promotion_icon"));
}
