using Game.Common;
using Game.Hotel;

namespace Game.Social;

public abstract partial class FriendsService
{
    /// <summary>When the player was last asked to join, in milliseconds.</summary>
    protected abstract long FacebookLoginLastPopTime { get; }

    /// <summary>Whether there are gifts; also does <see cref="RefreshMailbox"/>.</summary>
    public bool CheckIsHaveFriendGifts()
    {
        RefreshMailbox();
        return FBGifts.Count > 0;
    }

    /// <summary>Whether there are new gifts; also does <see cref="RefreshRedDot"/>.</summary>
    public bool CheckIsNoReadHaveFriendGifts()
    {
        RefreshRedDot();
        return HasNew;
    }

    public void RemoveFromAskingFor(string id) => FBFriendsAskingFor.Remove(id);

    public bool IsCanSendingTo(string id) => FBFriendsSendingTo.ContainsKey(id);

    public bool IsCanAskingFor(string id) => FBFriendsAskingFor.ContainsKey(id);

    public bool ShouldShowLikeUsIcon() => IsClickedLikeUsLater && !Like.IsLiked;

    public bool IsShouldPopFBLoginFirst() =>
        ShouldShowFBBindingIcon()
        && HasJustWon()
        && HotelUtils.IsArrivedLevel(Config.FacebookLoginUnlockLevel)
        && !Days.IsToday(FacebookLoginLastPopTime / 1000);

    /// <summary>True once after a hotel level was won: reading <c>IsLastLevelSuccess</c> clears it.</summary>
    protected virtual bool HasJustWon() => ClientMgr.Instance.IsLastLevelSuccess;

    /// <summary>Goes round to the next button that may be shown; stays when there is none.</summary>
    public void SetNextMainUiButtonIndex(IReadOnlyList<bool> shown)
    {
        if (!shown.Contains(true))
            return;
        do MainUiButtonIndex = MainUiButtonIndex + 1 >= shown.Count ? 0 : MainUiButtonIndex + 1;
        while (!shown[MainUiButtonIndex]);
    }
}
