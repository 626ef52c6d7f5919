/*
 * Holds the letters of one mailbox by id, asks the server for them and pays out what they carry. A
 * list passes through OnResponseMailList, which replaces Mails, may open one letter, announces the
 * change and repeats claims that are still open. ClaimMail notes a copy of the letter before it
 * sends the request; the reply settles that note, pays the rewards from the copy and removes the
 * letter. Derived classes decide how a reward is added and flown. Read marks and claims live in
 * PostOffice, so its mailboxes share them.
 */
using Engine;
using Game.Config;
using Game.Frame;
using Game.UI;
using Google.Protobuf;
using Protocol;
using Sdk.Network;

namespace Game.Social;

/// <summary>The server's letters: the list, what was read, and the claim of what they carry.</summary>
public abstract partial class MailService(string window, string redDot)
{
    public const string MAIL_READ_STATE = "MAIL_READ_STATE";
    public const float RequestCooldown = 2;

    /// <summary>
    /// The numbers also serve as tab numbers in MailboxWindow. They start at 1, so that a field
    /// left at zero matches no tab.
    /// </summary>
    public enum MailType
    {
        System = 1,
        Friend = 2,
    }

    public Dictionary<string, SystemMail> Mails { get; } = [];

    public float CooldownTick { get; set; }

    public string RedDot => redDot;

    /// <summary>
    /// All is true for an empty list, so a mailbox without letters has nothing unread.
    /// </summary>
    private bool HasUnread => !Mails.Keys.All(GetIsReadStateById);

    private static Claims Claims => PostOffice.Instance.Claims;

    /// <summary>
    /// A call during the cooldown is dropped, not postponed. The cooldown starts with the sending,
    /// so a failed request has to wait for it too.
    /// </summary>
    public void RequestMailList()
    {
        if (CooldownTick > 0)
            return;
        CooldownTick = RequestCooldown;
        DebugRequestMailList();
    }

    /// <summary>
    /// Neither checks nor starts the cooldown. A failure is only logged and leaves Mails as they
    /// were.
    /// </summary>
    public void DebugRequestMailList() =>
        APIManager.Instance.Send<CListMail, SListMail>(new(), OnResponseMailList, static (code, text, _) =>
            Log.Info($"No list of letters: {code} {text}")
        );

    public bool GetIsReadStateById(string id) => PostOffice.Instance.Marks[id];

    public void SetIsReadStateById(string id, bool value) => PostOffice.Instance.Marks[id] = value;

    /// <summary>Shows or hides the mailbox and its red dot after the letters have changed.</summary>
    public void RefreshMailbox()
    {
        EventDispatcher.Queue(new RefreshMailboxVisible());
        RefreshRedDot();
    }

    public void RefreshRedDot() => RedPointCenter.Instance.Set(redDot, HasUnread ? 1 : 0);

    public string GetSystemMailTitle(SystemMail mail) => Words(mail).Title;

    public string GetSystemMailMessage(SystemMail mail) => Words(mail).Message;

    public virtual string ParseRewardNumText(int itemId, int count) => CommonUtils.GetItemText(itemId, count);

    public void OpenMail(string mailId, UIWindowType type = UIWindowType.PopupTip) =>
        UIManager.Instance.OpenWindow(window, type, mailId);

    /// <summary>A claim without an answer is repeated with every later list, also in a later run.</summary>
    public void ClaimMail(string mailId, Action<bool>? onResponse = null)
    {
        // Only the title and the rewards are kept, because the payment needs no more. A letter
        // that is not listed, as when an old claim is repeated, gets no new note here, but its
        // request is still sent.
        if (Mails.TryGetValue(mailId, out var listed))
            Claims.Note(
                Claims.Letter,
                mailId,
                JsonFormatter.Default.Format(
                    new Mail
                    {
                        MailInfo = new() { Title = listed.Mail.MailInfo?.Title ?? "" },
                        Rewards = { listed.Mail.Rewards },
                    }
                )
            );
        APIManager.Instance.Send<CClaimMail, SClaimMail>(
            new() { MailId = mailId },
            reply =>
            {
                OnClaimSystemMailResponse(reply.MailId);
                onResponse?.Invoke(true);
            },
            (code, text, _) =>
            {
                // After any other error the claim stays noted and the letter stays listed, so the
                // next list can repeat the claim.
                Log.Info($"A letter was not claimed: {code} {text}");
                // The server has no such letter any more: the claim ends without a reward.
                var isGone = code == ErrorCode.HomeNoMailError && Claims.Settle(Claims.Letter, mailId);
                if (isGone)
                    Remove(mailId);
                onResponse?.Invoke(false);
            }
        );
    }

    /// <summary>Replaces the letters by those of a list from the server, or by samples.</summary>
    public void OnResponseMailList(SListMail reply)
    {
        Mails.Clear();
        var popUp = "";
        var collected = Claims.Open(Claims.Letter);
        foreach (var mail in reply.Mails.Where(static mail => !Claims.IsSettled(Claims.Letter, mail.MailId)))
        {
            // The count before adding is the letter's place, so the first gets 0. A repeated id is
            // ignored and leaves no gap in the order.
            Mails.TryAdd(mail.MailId, new SystemMail(mail, Mails.Count));
            // An ordinary pop-up opens until it is read, an announcement even after that. If
            // several qualify, the last one in the list wins.
            var isNewPopUp = mail.IsPop && !GetIsReadStateById(mail.MailId);
            // One that she has collected already is paid below.
            if ((isNewPopUp || mail.MailType == Mail.Types.MailType.Announcement) && !collected.Contains(mail.MailId))
                popUp = mail.MailId;
        }
        if (popUp.Length > 0)
            OpenMail(popUp);
        EventDispatcher.Queue(new RefreshSystemMailEvent());
        RefreshMailbox();
        collected.ForEach(id => ClaimMail(id));
    }

    internal void Tick(float dt) => CooldownTick = Math.Max(CooldownTick - dt, 0);

    protected abstract void AddReward(int itemId, int count, string title);

    protected abstract void Fly(int itemId, int count);

    /// <summary>
    /// Tries the player's language, then English, then the letter's general text. The empty message
    /// at the end spares callers a null check.
    /// </summary>
    private static Mail.Types.MailInfo Words(SystemMail listed) =>
        listed.Mail.LocaleMailInfos.GetValueOrDefault(LocalizationManager.Instance.GetCurrentLocale())
        ?? listed.Mail.LocaleMailInfos.GetValueOrDefault("en")
        ?? listed.Mail.MailInfo
        ?? new();

    private void OnClaimSystemMailResponse(string mailId)
    {
        // Filled only inside the callback of Settle; if that does not run, nothing is added and
        // nothing flies.
        List<(int Id, int Count)> rewards = [];
        Claims.Settle(Claims.Letter, mailId, copy =>
        {
            var mail = Mail.Parser.ParseJson(copy);
            // Drops rewards with a negative id or without a count: (-1, 3) and (5, 0) go, (0, 1)
            // stays.
            rewards.AddRange(
                mail.Rewards.Select(static each => (Id: (int)each.RewardId, Count: (int)each.RewardValue))
                    .Where(static each => each is (>= 0, > 0))
            );
            // The title can be read without a null check because ClaimMail writes a MailInfo into
            // each copy, if need be with an empty title.
            foreach (var (id, count) in rewards)
                AddReward(id, count, mail.MailInfo.Title);
            if (rewards.Count > 0)
                Claims.NotePaid(mailId);
        });
        foreach (var (id, count) in rewards)
            Fly(id, count);
        Remove(mailId);
    }

    private void Remove(string mailId)
    {
        Mails.Remove(mailId);
        EventDispatcher.Queue(new ClaimedSystemMailRewardEvent(mailId));
        RefreshMailbox();
    }

    /// <param name="Order">Its place in the server's list.</param>
    public sealed record SystemMail(Mail Mail, int Order);
}
