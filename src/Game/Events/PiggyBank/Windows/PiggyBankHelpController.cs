/*
 * Explains the bank, filling in the minimum and the time left once, when the window awakes.
 */
using Engine.Input;
using Engine.UI;
using Game.Config;
using Game.UI;

namespace Game.Events.PiggyBank;

/// <summary>The bank in three pictures; a tap anywhere closes it.</summary>
public sealed class PiggyBankHelpController : UIWindow
{
    public const string Path = "PiggyBank/PiggyBankHelp";

    protected override string Body => "PiggyBankHelp";

    protected override void PrivateAwake()
    {
        Node.Listen().On(PointerKind.Click, _ => Close()).Careful = true;
        BindClick("PiggyBankHelp/CloseButton", () => Close(), sound: "");
        // RewardDown is the number of coins from which the bank can be bought. Without a config
        // the text says 0 instead of failing.
        GetItem<Label>("PiggyBankHelp/Step2/Label").Text = LocalizationManager.Say(
            "UI_piggybank_help2",
            PiggyBankActivityModel.Instance.GetConfig()?.RewardDown ?? 0
        );
        Countdown.Run(GetItem("PiggyBankHelp/TitleGroup/TimerGroup/TimerText"), static () =>
            PiggyBankActivityModel.Instance.GetOneDataEndTime() / 1000
        );
    }
}
