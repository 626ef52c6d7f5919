/*
 * Shows the player's bank and lets her buy it. OnOpenWindow fills in what stays fixed, such as
 * price and limits, and Refresh draws all that depends on the coins, also for each step of the
 * gift's count. A bank not yet introduced brings up the pelican, whose last line calls back
 * GiveFreeDiamond. Closing depends on the time left: OnClose may hand over to the warning window,
 * which buys through OnBtnBuy here.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Homecoming;
using Game.UI;

namespace Game.Events.PiggyBank;

/// <summary>The player's bank: what it holds, how long it stays, and what it costs.</summary>
[WindowPath(Path)]
public sealed partial class PiggyBankMainUIController : UIWindow
{
    public const string Path = UINameConst.PiggyBankMainUI;

    private const string Middle = "PiggyBankMainUI/MiddleGroup/";
    private const string Bottom = "PiggyBankMainUI/BottomGroup/";
    private const string Pig = Middle + "PiggyBankButton";
    /// <summary>
    /// The least part of the bar that is shown filled, so that a few coins can be seen at all.
    /// </summary>
    private const float Sliver = 0.07f;

    // The shelf Offered sets it.
    private Action? _next;

    protected override string Body => "PiggyBankMainUI";

    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    public static PiggyBankMainUIController? Open() =>
        Bank.IsActivityActive() ? UIManager.Instance.OpenWindow<PiggyBankMainUIController>(UIWindowType.PopupTip) : null;

    /// <summary>How far the bar is filled: half at the minimum, and at least a sliver once there are coins.</summary>
    public static float Share(int has, int down, int up) =>
        has > 0 && (float)has / up < Sliver ? Sliver
        : has > down ? Math.Min(0.5f + 0.5f * (has - down) / Math.Max(up - down, 1), 1)
        : 0.5f * has / down;

    /// <summary>
    /// The third is a whole-number division: with a RewardDown of 400 the pig looks half full from
    /// 133 coins.
    /// </summary>
    public static string PigOf(int has, PiggyBankActivityConfig row) =>
        has >= row.RewardUp ? "piggy/full"
        : has >= row.RewardDown / 3 ? "piggy/half"
        : "piggy/empty";

    /// <summary>
    /// The warning window's buy button calls this too. The window stays open; the reward window
    /// closes it when it awakes.
    /// </summary>
    public void OnBtnBuy()
    {
        if (Bank.GetConfig() is { } row)
            Bank.Purchase(row.ShopItemId);
    }

    /// <summary>Adds the gift, and counts it up.</summary>
    public void GiveFreeDiamond()
    {
        // The gift is measured as the difference around Introduce, so nothing is played when it
        // added no coins.
        var before = Bank.Coins;
        Bank.Introduce();
        var now = Bank.Coins;
        if (now == before)
            return;
        GetItem<Animator>(Pig).Play("Fed");
        // Each step draws the whole window for that count, so the buy button appears as soon as
        // the count passes the minimum.
        Tweens.Number(before, now, 1, has => Refresh((int)has), Node).SetEase(Ease.Linear);
    }

    /// <summary>
    /// With a minimum of 400 and a maximum of 1000, 20 coins give the sliver of 0.07, 200 give
    /// 0.25, 400 give 0.5 and 700 give 0.75.
    /// </summary>
    public void RefreshProgressBar(int has, int down, int up) =>
        GetItem<Slider>(Middle + "Slider").SetSilently(Share(has, down, up));

    protected override void PrivateAwake()
    {
        BindClick("PiggyBankMainUI/BGGroup/CloseButton", OnClose, "sfx_ui_Common_Cancel");
        BindClick(Bottom + "BuyButton", OnBtnBuy);
        BindClick(Bottom + "CanNotBuyButton", ExplainMinimum);
        BindClick(Middle + "PromptButton", static () =>
            UIManager.Instance.OpenWindow(PiggyBankHelpController.Path, UIWindowType.PopupTip)
        );
        BindClick(Pig, () => GetItem<Animator>(Pig).Play("Shake"), "sfx_piggybank_shake");
        GivesWayTo<PiggyBankHelpController>();
        GivesWayTo<PiggyBankWarningController>();
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (Bank.GetConfig() is not { } row)
            return;
        CommonUtils.DressBackdrop(GetItem("PiggyBankMainUI/BGGroup"));
        var bank = Bank.GetOrBegin();
        Bank.IsAutoOpenWindow = true;
        // Only noted in the save: the game itself never reads it.
        Bank.GetOrBeginRun().IsOpenFirstOldMan = true;
        Countdown.Run(GetItem(Middle + "TimerGroup/TimerText"), static () => Bank.GetOneDataEndTime() / 1000);
        var price = Bank.GetCurrentPrice();
        GetItem<Label>(Bottom + "BuyButton/BuyText").Text = price;
        GetItem<Label>(Bottom + "CanNotBuyButton/CanNotBuyText").Text = price;
        GetItem<Label>(Middle + "Slider/Schedule1/NumText").Text = $"{row.RewardDown}";
        GetItem<Label>(Middle + "Slider/Schedule2/NumText").Text = $"{row.RewardUp}";
        Refresh(bank.DiamondData);
        // HasOpen has to be read before it is set below, or the first opening would never play
        // "Fed". A full bank shows "Disabled" either way.
        var clip =
            bank.DiamondData >= row.RewardUp ? "Disabled"
            : Bank.HasOpen ? "Normal"
            : "Fed";
        GetItem<Animator>(Pig).Play(clip);
        Bank.HasOpen = true;
        // No introduction for a bank that had it, whose time is up, or that is full and has no
        // room for a gift.
        if (bank.OldManOpenState || Bank.GetOneDataEndTime() <= 0 || bank.DiamondData >= row.RewardUp)
            return;
        // Posted, so that this window finishes opening before the pelican comes over it. It may
        // have been closed by then, hence the second look at mIsOpen.
        MainThread.Post(() =>
        {
            if (mIsOpen)
                PiggyBankLeadController.Open(PiggyBankLeadController.HotelPiggyBankLeadType.NewPiggyBank);
        });
    }

    /// <summary>
    /// Takes the count as an argument instead of reading the bank, because the gift's animation
    /// shows counts that the bank has already passed.
    /// </summary>
    private void Refresh(int has)
    {
        if (Bank.GetConfig() is not { } row)
            return;
        // Both limits are inclusive: with 400 and 1000, the buy button replaces the other at 400,
        // and the description replaces the bar at 1000.
        var canBuy = has >= row.RewardDown;
        var isFull = has >= row.RewardUp;
        RefreshProgressBar(has, row.RewardDown, row.RewardUp);
        GetItem<Label>(Pig + "/DialogGroup/NumText").Text = $"{has}";
        GetItem<Image>(Pig + "/Pig").Show(PigOf(has, row));
        GetItem<Label>(Middle + "Hint").Key =
            isFull ? "UI_piggybank_hint_full"
            : canBuy ? "UI_piggybank_hint_ready"
            : "UI_piggybank_hint_fill";
        GetItem(Middle + "Slider/Schedule1/RightFlagImage").Active = canBuy;
        GetItem(Bottom + "BuyButton").Active = canBuy;
        GetItem(Bottom + "CanNotBuyButton").Active = !canBuy;
        GetItem(Middle + "DescriptionText").Active = isFull;
        GetItem(Middle + "Slider").Active = !isFull;
    }

    /// <summary>
    /// Tells how many coins are missing: 250 of 400 gives 150. The way to more coins is a new game,
    /// unless she is in one already.
    /// </summary>
    private void ExplainMinimum() =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = LocalizationManager.Say("UI_piggybank_empty", (Bank.GetConfig()?.RewardDown ?? 0) - Bank.Coins),
                OKButtonText = Label.Translate("UI_piggybank_empty_find"),
                OKCallback = () =>
                    Close(static () =>
                    {
                        if (!Whereabouts.Instance.IsInTheGame)
                            HomeBar.GotoCardPassBattle();
                    }),
            }
        );

    // While the bank's time lasts, this only closes the window. When it is up, a bank that can be bought is offered once more by the
    // warning, which then ends it too; any other ends here.
    private void OnClose()
    {
        // Without a config there is nothing to offer or end, so the window just closes. Where the
        // coins are to be cleared, Regret comes first and GiveUp runs from its OK button; given a
        // callback, that dialog has no close button.
        if (Bank.GetOneDataEndTime() > 0 || Bank.GetConfig() is not { } row)
            Close(_next);
        else if (Bank.GetRewardDiamondNumber() > 0)
            UIManager.Instance.OpenWindow(PiggyBankWarningController.Path, UIWindowType.PopupTip);
        else if (row.IsTimeoutClear)
            PiggyBankWarningController.Regret("UI_piggybank_dump1", GiveUp);
        else
            GiveUp();
    }

    // The last bank of a run that is over is closed; while the run goes on, the bank begins anew.
    private void GiveUp()
    {
        CloseWindowWithinUIMgr();
        Bank.CheckActivityEndTimeOut();
        Bank.RefreshNowPiggyBank();
    }
}
