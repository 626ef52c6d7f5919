using Game.Cards.Rules;
using Game.Common;
using Game.Config.Global;
using Sdk.Core;
using Sdk.Network;

namespace Game.Social;

// When the player may be asked to like the game or to join the club.
public abstract partial class FriendsService
{
    public int MainUiButtonIndex { get; set; } = -1;

    public bool IsClickedLikeUsLater { get; set; }

    public bool IsLiked => Like.IsLiked;

    protected static CardGlobalConfig CardConfig => QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0];

    /// <summary>Whether the player has liked the game, and when she was last asked, in milliseconds.</summary>
    protected abstract (bool IsLiked, long Asked) Like { get; set; }

    public bool ShouldPopUpFBLikeUs() =>
        !Like.IsLiked && CardPassModle.Instance.IsReached(CardConfig.FBLikeUsOpenPassId) && !Days.IsToday(Like.Asked / 1000);

    public void RecordLikeUsPopToday() => Like = (Like.IsLiked, Utils.GetTimeStamp());

    public void LikeUs() => Like = (true, Like.Asked);

    public void ForgetLike() => Like = (false, 0);

    public bool ShouldShowFBBindingIcon() => !AccountManager.Instance.HasBindFacebook();
}
