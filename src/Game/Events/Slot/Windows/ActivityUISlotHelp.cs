/*
 * Lists the rows of the reward table, the highest score first, with their symbols or a
 * description, points and prize. The callback given to Open chooses between two uses: without one
 * it is a plain help page, with one it tells her that nothing is left to spin and runs the
 * callback after closing. A tap and the back key both end in OnClick, which plays the closing
 * animation before the window goes.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Row = Game.Config.Slot.Reward;

namespace Game.Events.Slot;

/// <summary>The rules and what each line of symbols pays. A tap anywhere closes it.</summary>
[WindowPath(Path)]
public sealed class ActivityUISlotHelp : UIWindow
{
    public const string Path = "EventSlot/SlotHelp";

    private Button button = null!;
    /// <summary>
    /// Null for the plain help page. It also picks the title and the hint when the window opens.
    /// </summary>
    private Action? closeAc;

    protected internal override bool IsSpent => true;

    public static void Open(Action? closeAc)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventIntroShow", extras: ("type", "slots_rule_intro"));
        UIManager.Instance.OpenWindow<ActivityUISlotHelp>(Path, UIWindowType.PopupTip, closeAc!);
    }

    // With nothing left to spin, a tap leads home. The back key only leads back to the machine.
    public override bool OnBackKey()
    {
        // Must be cleared before the tap, because OnClick leads to running whatever this field
        // holds when the animation ends.
        closeAc = null;
        button.Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        // OnOpenWindow plays a sound of its own instead.
        isPlayDefaultOpenAudio = false;
        // It may also open after her last spin, while she is still tapping.
        button = BindCover("Cover", OnClick, "sfx_ui_Common_Cancel");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        closeAc = Optional<Action>(objs, 0);
        AudioManager.Instance.PlaySound("sfx_Slot_Taps_open");
        GetItem<Label>("Root/Title").Key = closeAc is null ? "UI_slots_title" : "UI_slots_help_empty";
        GetItem<Label>("Root/Hint").Key = closeAc is null ? "UI_common_tap_continue" : "UI_slots_help_home";
        var rows = SlotActivityModel.ConfigMgr.RewardList.OrderByDescending(static row => row.Score).ToList();
        CommonUtils.FillList(GetItem("Root/Table"), rows.Count, (i, line) => Fill(line, rows[i]));
    }

    private void Fill(GameObject line, Row row)
    {
        var isThreeOfAKind = SlotOdds.IsThreeOfAKind(row);
        // Only the first valid prize has room in the line; a row without one hides the cell.
        var prize = SlotOdds.PrizesOf(row).FirstOrDefault();
        // Set for a three of a kind too, where it does not matter because the label is hidden
        // below.
        GetItem<Label>("Any", line).Key =
            row.Type == (int)SlotActivityModel.RewardType.TwoAndOne ? "UI_slots_help_pair" : "UI_slots_help_mixed";
        GetItem("Symbols", line).Active = isThreeOfAKind;
        GetItem("Any", line).Active = !isThreeOfAKind;
        if (isThreeOfAKind)
            foreach (var symbol in GetItem("Symbols", line).Children)
                symbol.Get<Image>()!.Sprite = ActivityUISlotPanel.SymbolOf(row.Icon);
        GetItem<Label>("Wins/Points/Content", line).Text = $"{row.Score}";
        var cell = GetItem("Wins/Prize", line);
        cell.Active = prize is not null;
        if (prize is null)
            return;
        // A single item is named and a larger amount is written as a number: "50004|1" shows the
        // ticket's name, "50006|500" shows 500.
        var text = prize.count > 1 ? $"{prize.count}" : UserData.Instance.GetResourceName(prize.id);
        CommonUtils.ShowReward(cell, "Icon", "Content", prize.id, text);
    }

    private void OnClick()
    {
        // Keeps a second tap from starting the animation, and with it the closing, again.
        button.Interactable = false;
        Node.GetOrAdd<Animator>()
            .Play("SlotsUIHelp_out", () =>
            {
                // The window is closed before the callback runs, so that whatever the callback
                // opens does not meet it.
                CloseWindowWithinUIMgr();
                Once.Run(ref closeAc);
            });
    }
}
