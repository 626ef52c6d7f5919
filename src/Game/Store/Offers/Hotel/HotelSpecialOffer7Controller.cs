using Game.UI;

namespace Game.Store;

/// <summary>The window of the offer that comes only once: its close button asks whether to give it up.</summary>
[WindowPath(UINameConst.OtherSpecialOfferUI)]
public sealed class HotelSpecialOffer7Controller : HotelSpecialOfferController
{
    protected override void OnCloseClick() =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = "UI_special_offer_only_notice",
                HasCloseButton = false,
                OKLeaves = true,
                OKCallback = ConfirmClose,
                OKButtonText = "UI_special_offer_only_leave",
                HasCancelButton = true,
                CancelButtonText = "UI_special_offer_only_stay",
            }
        );
}
