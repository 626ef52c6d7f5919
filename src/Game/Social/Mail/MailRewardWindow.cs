using Engine.UI;
using Game.Common;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Game.Social;

/// <summary>One letter of the mailbox. Its button claims what it carries.</summary>
[WindowPath(Path)]
public class MailRewardWindow : LetterWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/Mail";

    private const long Minute = 60_000;
    private const long Hour = 60 * Minute;
    private const long Day = 24 * Hour;

    private string mailId = "";
    private bool isClaiming;

    protected virtual Style Look => new(MailModel.Instance, "UI_offline_unable_pay", Rustles: true);

    /// <summary>
    /// "Ends in 1d 1h", or hours and minutes on the last day; empty for a letter that stays or is over. It is no count-down like
    /// <see cref="CommonUtils.FormatLongToTimeStr"/>, because it stands still while the letter is open.
    /// </summary>
    public static string TimeLeft(long left)
    {
        if (left < 0)
            return "";
        var time =
            left > Day
                ? $"{left / Day}{Label.Translate("UI_common_time_d")} {left % Day / Hour}{Label.Translate("UI_common_time_h")}"
                : $"{left / Hour:D2}:{left % Hour / Minute:D2}";
        return $"{Label.Translate("UI_common_expired_time")} {time}";
    }

    protected internal override bool IsSpent => isClaiming || base.IsSpent;

    /// <summary>There is no cross to press: the back key leaves the letter, and what it carries, for later.</summary>
    public override bool OnBackKey()
    {
        if (!IsClosing)
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Leave();
        return true;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Unfold(Look.Rustles);
        if (!Read(objs, out string id))
            return;
        mailId = id;
        if (!Look.Letters.Mails.TryGetValue(id, out var listed))
            return;
        var shown = listed.Mail.Clone();
        shown.MailInfo = new()
        {
            Title = Look.Letters.GetSystemMailTitle(listed),
            Message = Look.Letters.GetSystemMailMessage(listed),
        };
        ResetUI(shown);
        var time = view.__RemainingTimeTextMesh;
        time.Text = TimeLeft((long)shown.Expire - Utils.GetTimeStamp());
        time.Node.Active = time.Text.Length > 0;
        view.ButtonButton.Node.Find<Label>("Label")!.Key = shown.Rewards.Count > 0 ? "UI_button_claim" : "UI_button_ok";
    }

    protected override string Amount(int itemId, int count) => Look.Letters.ParseRewardNumText(itemId, count);

    protected override void OnOk()
    {
        if (isClaiming)
            return;
        var mail = Look.Letters.Mails.GetValueOrDefault(mailId)?.Mail;
        if (!APIManager.Instance.HasNetwork)
        {
            CommonUtils.TellOffline(Look.Offline);
            Leave();
        }
        else if (mail is { MailType: Mail.Types.MailType.Announcement } or { Rewards.Count: > 0 })
            Claim();
        else
            Leave();
    }

    private void Claim()
    {
        isClaiming = true;
        view.ButtonButton.Interactable = false;
        view.GotoButtonButton.Interactable = false;
        Look.Letters.ClaimMail(mailId, _ =>
        {
            if (mIsOpen)
                Leave();
        });
    }

    protected readonly record struct Style(MailService Letters, string Offline, bool Rustles);
}

[WindowPath(Path)]
public sealed class HotelMailController : MailRewardWindow
{
    public new const string Path = "Osk3UI/Mail/Mail";

    protected override Style Look => new(HotelMailModel.Instance, "UI_store_common_offlineerr_text", Rustles: false);
}
