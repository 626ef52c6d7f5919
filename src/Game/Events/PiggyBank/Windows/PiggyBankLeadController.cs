/*
 * Queues the text keys for a page in SetData and shows them one at a time through GoOn, which taps
 * and the back key call again. Once the queue is empty, GoOn ends the talk: a new bank gets its
 * gift, and the first talk leads on to the bank's window.
 */
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.UI;
using Game.Wallet;

namespace Game.Events.PiggyBank;

/// <summary>The pelican says a line or two about the bank; a tap anywhere goes on.</summary>
[WindowPath(Path)]
public sealed partial class PiggyBankLeadController : UIWindow
{
    public const string Path = "PiggyBank/PiggyBankLead";

    /// <summary>
    /// SetData must fill this before GoOn runs, because an empty queue means that the talk is over.
    /// </summary>
    private Queue<string> lines = [];

    public enum HotelPiggyBankLeadType
    {
        FirstOpen = 0,
        NewPiggyBank = 1,
        EndWarning = 2,
        EndActivity = 3,
    }

    public HotelPiggyBankLeadType PageType { get; private set; }

    protected override string Body => "Lead";

    public static void Open(HotelPiggyBankLeadType page) =>
        UIManager.Instance.OpenWindow<PiggyBankLeadController>(UIWindowType.PopupTip)?.SetData(page);

    public void SetData(HotelPiggyBankLeadType page)
    {
        PageType = page;
        // The guarded case has to stand before the plain one. Only a bank with a RewardBegin above
        // 0 gets the second line.
        lines = new(
            page switch
            {
                HotelPiggyBankLeadType.FirstOpen => ["UI_piggybank_talk1", "UI_piggybank_talk2"],
                HotelPiggyBankLeadType.NewPiggyBank when PiggyBankActivityModel.Instance.GetConfig() is { RewardBegin: > 0 } =>
                [
                    "UI_piggybank_talk3",
                    "UI_piggybank_talk4",
                ],
                HotelPiggyBankLeadType.NewPiggyBank => ["UI_piggybank_talk3"],
                HotelPiggyBankLeadType.EndWarning => ["UI_piggybank_finishtalk2"],
                _ => (string[])["UI_piggybank_finishtalk1"],
            }
        );
        if (page == HotelPiggyBankLeadType.NewPiggyBank)
            SolitaireBIManager.Instance.SendGameEvent("GameEventFteGuide14");
        GoOn();
    }

    public override bool OnBackKey()
    {
        GoOn();
        return true;
    }

    protected override void PrivateAwake() =>
        GetItem("Shade")
            .Listen()
            .On(PointerKind.Click, _ =>
            {
                // Quick taps would take away lines that she has not read yet.
                Pointer.Guard();
                GoOn();
            });

    private void GoOn()
    {
        // A tap during the closing would find the queue empty again and ask for the gift a second
        // time.
        if (IsClosing)
            return;
        if (lines.TryDequeue(out var line))
        {
            GetItem<Label>("Lead/Board/Dialog/MiddleLayout/DescriptionText").Key = line;
            var pelican = GetItem<Character>("Root/GuideNpc/Figure");
            pelican.Play("talk", loop: false);
            pelican.Queue("idle");
            return;
        }
        // The gift goes through the bank's open window, which counts it up; without that window
        // nothing is given here.
        if (PageType == HotelPiggyBankLeadType.NewPiggyBank)
            PiggyBankActivityModel.InsWindowUi?.GiveFreeDiamond();
        // FirstOpen has two lines: SetData shows the first, one tap the second, and the next tap
        // closes this and opens the bank.
        Close(PageType == HotelPiggyBankLeadType.FirstOpen ? static () => PiggyBankMainUIController.Open() : null);
    }
}
