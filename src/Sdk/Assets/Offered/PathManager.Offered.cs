// For trees that partners bring along: the game's own lists have theirs elsewhere.
namespace Sdk.Assets;

public static partial class PathManager
{
    public const string TargetName = FilePathTools.targetName;

    /// <summary>The rows of the hotel game's lists of friends and mail.</summary>
    public const string InviteItemPath = CookingPrefabPrefix + "Common/InviteItem";
    public const string FriendHeadPath = CookingPrefabPrefix + "Common/FriendHead";
    public const string SystemMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem2";
    public const string FriendMailItemPath = CookingPrefabPrefix + "Common/FBMailBoxItem";
}
