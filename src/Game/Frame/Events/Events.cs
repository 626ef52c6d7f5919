using Engine.Input;

namespace Game.Frame;

// The events of the frame and of the small features. Each fixes its name; its values are its properties.

/// <summary>A timed event's state, data or files changed.</summary>
public sealed class ActivityUpdateEvent() : BaseEvent(EventEnum.ACTIVITY_UPDATE);

/// <summary>Friends were asked for gifts.</summary>
public sealed class AskedforFriendGiftEvent(IEnumerable<string> facebookIds) : BaseEvent(EventEnum.ASKEDFOR_FRIEND_GIFT)
{
    public List<string> FacebookIds { get; } = [.. facebookIds];
}

/// <summary>A piece of decoration was bought. Its name ends with a blank.</summary>
public sealed class BuyDecoItemEvent(int nodeId) : BaseEvent(EventEnum.BuyDecoItemSuccess, nodeId);

/// <summary>The daily bonus of a day was taken.</summary>
public sealed class ClaimDailyBonusEvent(int day) : BaseEvent(EventEnum.CLAIM_DAILY_BONUS)
{
    public int Day { get; } = day;
}

/// <summary>A friend's gift was taken.</summary>
public sealed class ClaimedFriendGiftEvent(string giftId) : BaseEvent(EventEnum.CLAIMED_FRIEND_GIFT)
{
    public string GiftId { get; } = giftId;
}

/// <summary>The reward of a letter was taken.</summary>
public sealed class ClaimedSystemMailRewardEvent(string mailId) : BaseEvent(EventEnum.CLAIMED_SYSTEM_MAIL_REWARD)
{
    public string MailId { get; } = mailId;
}

public sealed class DownloadFinishEvent() : BaseEvent(EventEnum.DOWNLOAD_FINISH);

/// <summary>The number of magic wands changed.</summary>
public sealed class MagicWandChangedEvent(int current, int changed) : BaseEvent(EventEnum.MAGICWAND_CHANGED)
{
    public int CurrentNumber { get; } = current;

    public int ChangedNumber { get; } = changed;
}

/// <summary>The player accepted the privacy terms.</summary>
public sealed class PrivacyAcceptedEvent() : BaseEvent(EventEnum.GDPR_ACCEPTED);

/// <summary>The player refused the privacy terms.</summary>
public sealed class PrivacyRefusedEvent() : BaseEvent(EventEnum.GDPR_REFUSED);

/// <summary>A leaderboard changed.</summary>
public class RankUpdateEvent(string rankKey) : BaseEvent(EventEnum.OnRankUpdate, rankKey)
{
    public string rankKey { get; } = rankKey;
}

/// <summary>The player's own place on a leaderboard changed.</summary>
public class SelfRankUpdateEvent(string rankKey) : BaseEvent(EventEnum.OnSelfRankUpdate, rankKey)
{
    public string rankKey { get; } = rankKey;
}

/// <summary>A timed event, as its leaderboard knows it.</summary>
public interface IRankedActivity
{
    string ActivityType { get; }
}

/// <summary>The leaderboard of a timed event changed.</summary>
public sealed class ActivityRankUpdateEvent(IRankedActivity? activity) : RankUpdateEvent(activity?.ActivityType ?? "")
{
    public IRankedActivity? activity { get; } = activity;
}

/// <summary>The player's own place in a timed event changed.</summary>
public sealed class ActivitySelfRankUpdateEvent(IRankedActivity? activity) : SelfRankUpdateEvent(activity?.ActivityType ?? "")
{
    public IRankedActivity? activity { get; } = activity;
}

/// <summary>A red dot changed; the number is the index of its row.</summary>
public sealed class RedPointEvent(int index, int value) : BaseEvent(EventEnum.REDPOINT)
{
    public int Index { get; } = index;

    public int Value { get; } = value;
}

/// <summary>The list of friends changed.</summary>
public sealed class RefreshFacebookFriendsEvent() : BaseEvent(EventEnum.REFRESH_FACEBOOK_FRIENDS);

/// <summary>Letters from friends changed.</summary>
public sealed class RefreshFriendMailEvent() : BaseEvent(EventEnum.REFRESH_FRIEND_MAIL);

/// <summary>The mailbox may have to appear or go.</summary>
public sealed class RefreshMailboxVisible() : BaseEvent(EventEnum.REFRESH_MAILBOX_VISIBLE);

/// <summary>Letters from the game changed.</summary>
public sealed class RefreshSystemMailEvent() : BaseEvent(EventEnum.REFRESH_SYSTEM_MAIL);

/// <summary>A friend's gift was answered.</summary>
public sealed class RepliedFriendGiftEvent(string giftId) : BaseEvent(EventEnum.REPLIED_FRIEND_GIFT)
{
    public string GiftId { get; } = giftId;
}

/// <summary>The window has another shape.</summary>
public sealed class ScreenOrientationChangedEvent() : BaseEvent(EventEnum.SCREEN_ORIENTATION_CHANGED);

/// <summary>Gifts were sent to friends.</summary>
public sealed class SenttoFriendGiftEvent(IEnumerable<string> facebookIds) : BaseEvent(EventEnum.SENTTO_FRIEND_GIFT)
{
    public List<string> FacebookIds { get; } = [.. facebookIds];
}

/// <summary>The loading screen's figures move faster or slower.</summary>
public sealed class SpeedUpLoadingAnimation(float timeScale) : BaseEvent(EventEnum.SPEED_UP_LOADING_ANIMATION)
{
    public float SpineTimeScale { get; } = timeScale;
}

/// <summary>The number of stars changed.</summary>
public sealed class StarChangedEvent(int current, int changed) : BaseEvent(EventEnum.STAR_CHANGED)
{
    public int CurrentNumber { get; } = current;

    public int ChangedNumber { get; } = changed;
}

/// <summary>An offer of the store changed.</summary>
public sealed class StoreSaleUpdateEvent() : BaseEvent(EventEnum.STORE_SALE_UPDATE);

/// <summary>A touch that no window took. One object serves all touches of its kind: listeners read it at once.</summary>
public abstract class UIPointerEvent<T>(string type) : BaseEvent(type)
    where T : UIPointerEvent<T>, new()
{
    public static T OnEvent { get; } = new();

    /// <summary>The shared event, now telling of this touch.</summary>
    public static T GetEventItem(PointerEvent touch)
    {
        OnEvent.datas = [touch];
        return OnEvent;
    }
}

public sealed class UIPointerClickEvent() : UIPointerEvent<UIPointerClickEvent>(EventEnum.UIClickEvent);

public sealed class UIPointerUpEvent() : UIPointerEvent<UIPointerUpEvent>(EventEnum.UIPointerUpEvent);

public sealed class UIOnDragEvent() : UIPointerEvent<UIOnDragEvent>(EventEnum.UIOnDragEvent);

public sealed class UIEndDragEvent() : UIPointerEvent<UIEndDragEvent>(EventEnum.UIEndDragEvent);
