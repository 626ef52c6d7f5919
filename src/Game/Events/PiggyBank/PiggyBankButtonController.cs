using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Events.Activity;
using Game.Frame;

namespace Game.Events.PiggyBank;

/// <summary>The bank on the home bar: how full it is, counting up from what it showed last.</summary>
public sealed class PiggyBankButtonController : UIEntranceBase
{
    protected override ModelBase Event => Bank;

    protected override string ButtonPath => "PiggyBankButton";

    protected override string IconGroupPath => "PiggyBankButton/IconGroup";

    protected override string ProgressGroupPath => "PiggyBankButton/Progress";

    protected override string TimeGroupPath => "PiggyBankButton/TimeGroup";

    protected override string DownloadPath => "PiggyBankButton/DownLoad";

    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    private Label Amount => Node.Find<Label>("PiggyBankButton/Slider/ScheduleText")!;

    /// <summary>
    /// The second button there. Null when the run is over; at home the button then stays while a bank can be bought.
    /// </summary>
    public static GameObject? Create(GameObject parent)
    {
        var button = Bank.IsActivityOpened() ? CreateAtHome(parent) : null;
        button?.SiblingIndex = 1;
        return button;
    }

    public static GameObject? CreateAtHome(GameObject parent) =>
        Create<PiggyBankButtonController>(parent, Bank, "PiggyBankButton")?.Node;

    /// <summary>Unlike other events' buttons it is hidden, not grey, until its files have come.</summary>
    public bool SetRootNodeActive()
    {
        Node.Active = Bank.IsActivityActiveWithRes();
        return Node.Active;
    }

    public void ReloadFromData()
    {
        var isShown = SetRootNodeActive();
        if (!isShown || Bank.GetConfig() is not { } row)
            return;
        var isFull = Bank.GetIsFull();
        Node.Find("PiggyBankReminder")!.Active = isFull;
        Node.Find("PiggyBankButton/FullText")!.Active = isFull;
        Node.Find("PiggyBankButton/Slider")!.Active = !isFull;
        Node.Find<Animator>("PiggyBankButton")!.Play(isFull ? "full" : "saving");
        // Whole thousands, until it counts up: then also their tenths, so that even a small gain moves. They stay afterwards.
        Amount.Text = $"{Bank.GetOrBegin().LastDiamondData / 1000}k/{row.RewardUp / 1000}k";
        StartAnim();
    }

    /// <summary>Counts up from what the button showed last to what is in the bank.</summary>
    public void StartAnim()
    {
        var bank = Bank.GetOrBegin();
        if (bank.LastDiamondData >= bank.DiamondData || Bank.GetConfig() is not { } row)
            return;
        var text = Amount;
        text.Node.KillTweens();
        Tweens
            .Number(
                bank.LastDiamondData,
                bank.DiamondData,
                1,
                coins => text.Text = FormattableString.Invariant($"{coins / 1000:F1}k/{row.RewardUp / 1000:F1}k"),
                text.Node
            )
            .SetEase(Ease.Linear);
        bank.LastDiamondData = bank.DiamondData;
    }

    protected override void Start()
    {
        base.Start();
        Listeners.Add(EventEnum.HOTEL_PIGGYBANK_ADD, OnActivityUpdate);
        ReloadFromData();
    }

    // In place of the time, this button says how full the bank is.
    protected override void UpdateTime() { }

    protected override void OnActivityUpdate(BaseEvent message) => ReloadFromData();

    protected override void OnClick() => PiggyBankMainUIController.Open();
}
