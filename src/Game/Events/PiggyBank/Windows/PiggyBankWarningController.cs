using Engine.UI;
using Game.UI;

namespace Game.Events.PiggyBank;

/// <summary>The last chance to buy a bank whose time is up, over the bank's own window.</summary>
public sealed partial class PiggyBankWarningController : UIWindow
{
    public const string Path = "PiggyBank/PiggyBankWarning";

    private int ClickCloseTimes;

    protected override string Body => "PiggyBankWarning";

    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    public void CloseWindowUI() => CloseWindowWithinUIMgr();

    internal static void Regret(string text, Action? then = null) =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = text,
                OKButtonText = Label.Translate("UI_piggybank_regret"),
                OKCallback = then,
                HasCloseButton = then is null,
            }
        );

    protected override void PrivateAwake()
    {
        BindClick("PiggyBankWarning/ButtonObject/BuyButton", static () => PiggyBankActivityModel.InsWindowUi?.OnBtnBuy());
        BindClick("PiggyBankWarning/ButtonObject/CancelButton", OnCancel, sound: "");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        GetItem<Label>("PiggyBankWarning/Text/Text").Key = Bank.GetConfig() is { IsTimeoutClear: true }
            ? "UI_piggybank_finalchance"
            : "UI_piggybank_finalchance1";
        GetItem<Label>("PiggyBankWarning/Holds/NumText").Text = $"{Bank.Coins}";
        GetItem<Label>("PiggyBankWarning/ButtonObject/BuyButton/Text").Text = Bank.GetCurrentPrice();
    }

    private void OnCancel()
    {
        var goesOn = Bank.IsActivityOpenedWithRes();
        if (!goesOn && ClickCloseTimes == 0)
        {
            // The bank is lost with the next refusal, and the pelican says so.
            ClickCloseTimes++;
            PiggyBankLeadController.Open(PiggyBankLeadController.HotelPiggyBankLeadType.EndWarning);
            return;
        }
        CloseWindowUI();
        PiggyBankActivityModel.InsWindowUi?.CloseWindowWithinUIMgr();
        if (!goesOn)
        {
            Bank.CheckActivityEndTimeOut();
            return;
        }
        Bank.RefreshNowPiggyBank();
        // The text goes by the coins in the bank that begins anew, not by those that were lost.
        if (Bank.GetConfig() is { IsTimeoutClear: true })
            Regret(Bank.GetRewardDiamondNumber() > 0 ? "UI_piggybank_dump" : "UI_piggybank_dump1");
    }
}
