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

    public static GameObject? Create(GameObject parent) =>
        Create<PiggyBankButtonController>(parent, Bank, "PiggyBankButton")?.Node;

    public bool SetRootNodeActive()
    {
        Node.Active = Bank.IsActivityActive();
        return Node.Active;
    }

    public void ReloadFromData()
    {
        if (!SetRootNodeActive() || Bank.GetConfig() is not { } row)
            return;
        var bank = Bank.GetOneData();
        var isFull = Bank.GetIsFull();
        var text = Node.Find<Label>("PiggyBankButton/Slider/ScheduleText")!;
        Node.Find("PiggyBankReminder")!.Active = isFull;
        Node.Find("PiggyBankButton/FullText")!.Active = isFull;
        Node.Find("PiggyBankButton/Slider")!.Active = !isFull && IsActivityResReady();
        Node.Find<Animator>("PiggyBankButton")!.Play(isFull ? "full" : "saving");
        ShowSum(bank.LastDiamondData);
        if (bank.LastDiamondData >= bank.DiamondData)
            return;
        // The tenths only show that it counts: at rest the sum reads the same every time.
        var sum = bank.DiamondData;
        text.Node.KillTweens();
        Tweens
            .Number(
                bank.LastDiamondData,
                sum,
                1,
                coins => text.Text = FormattableString.Invariant($"{coins / 1000:F1}k/{row.RewardUp / 1000:F1}k"),
                text.Node
            )
            .OnComplete(() => ShowSum(sum));
        bank.LastDiamondData = sum;

        void ShowSum(int coins) => text.Text = $"{coins / 1000}k/{row.RewardUp / 1000}k";
    }

    protected override void Start()
    {
        base.Start();
        Listeners.Add(EventEnum.HOTEL_PIGGYBANK_ADD, OnActivityUpdate);
        ReloadFromData();
    }

    protected override void UpdateTime() { }

    protected override void OnResOK() => ReloadFromData();

    protected override void OnActivityUpdate(BaseEvent message)
    {
        if (this)
            ReloadFromData();
    }

    protected override void OnClick() => PiggyBankMainUIController.Open();
}
