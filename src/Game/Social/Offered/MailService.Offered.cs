namespace Game.Social;

public abstract partial class MailService
{
    /// <summary>Whether there are letters; also does <see cref="RefreshMailbox"/>.</summary>
    public bool CheckIsHaveSystemMails()
    {
        RefreshMailbox();
        return Mails.Count > 0;
    }

    /// <summary>Whether there are unread letters; also does <see cref="RefreshRedDot"/>.</summary>
    public bool CheckIsHaveNoReadSystemMails()
    {
        RefreshRedDot();
        return HasUnread;
    }
}
