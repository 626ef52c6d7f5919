/*
 * Shows the text of a GuideConfig row as a letter, through a Mail made up on the spot; without a
 * row the message is empty. The back key takes the same way out as OnOk, which leaves and then
 * tells that the lesson is complete.
 */
using Engine.UI;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Network;

namespace Game.Guide;

/// <summary>The pelican's letter to a new player, on the mailbox's paper. Closing it completes its lesson.</summary>
public sealed class NewPlayerMail : LetterWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/Mail";

    public override bool OnBackKey()
    {
        // A second OnOk during the closing would tell the event twice.
        if (!IsClosing)
            OnOk();
        return true;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Unfold();
        var message = Optional<GuideConfig>(objs, 0) is { } row ? Label.Translate(row.TextContent) : "";
        ResetUI(
            new Mail
            {
                MailInfo = new() { Title = Label.Translate("UI_Guide_MailTitle"), Message = message },
            }
        );
    }

    protected override void OnOk()
    {
        if (!APIManager.Instance.HasNetwork)
            CommonUtils.TellOffline();
        // Carries the button's own name, so leaving by the back key counts as a click on it.
        var done = new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.ClickGOName, view.ButtonButton.Node.Name);
        Leave(() => EventDispatcher.Tell(done));
    }
}
