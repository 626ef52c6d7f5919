// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

using Game.Config.General;

namespace Game.Config.PlayerGroups;

/// <summary>A row for certain platform groups and commercial groups.</summary>
public interface IGroupRow
{
    (List<int> Platforms, List<int> Groups) Serves { get; }
}

/// <summary>The version of this file. Only the first row counts; an older text is refused.</summary>
public sealed class UserGroupVersion
{
    public int Id;
    public int Version;
    public string CampaignGroupTime = "";
    public List<int> VaildPlatGroup = [];
}

/// <summary>The group in which players of a country start.</summary>
public sealed class InitPlatformGroup
{
    public int Id;
    public string Country = "";
    public int PlatformGroup_Android;
    public int PlatformGroup_IOS; // unread
}

/// <summary>The group to which a campaign moves its players.</summary>
public sealed class ServerUserGroup
{
    public int Id;
    public int UserGroup;
    public int PlatformGroup;
    public int SubUserType;
}

/// <summary>A place where a video can be watched for a reward.</summary>
public abstract class VideoTerms
{
    public int Id;
    public int PlaceId;
    public string Enumdesc = "";

    /// <summary>The factor on what the place is about: a reward grows by it, an entry price shrinks.</summary>
    public float RewardPro;

    /// <summary>Seconds between two videos.</summary>
    public int ShowInterval;
    public int LimitPerDay;

    /// <summary>Level that opens the place.</summary>
    public int OpenCardPassId;

    /// <summary>How many videos a level allows; in the store and at the harvest, coins that come on top.</summary>
    public int PlayCount;
}

/// <summary>Such a place as certain groups of players see it.</summary>
public sealed class UserGroupAdReward : VideoTerms, IGroupRow
{
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

/// <summary>A place where an advertisement may interrupt.</summary>
public abstract class AdvertTerms
{
    public int Id;
    public int PlaceId;

    /// <summary>Seconds between two advertisements.</summary>
    public int ShowInterval;
    public int LimitPerDay;
    public int AdOpenCardPassId;

    /// <summary>Seconds after the start without an advertisement.</summary>
    public int EnterGamePlayDelay;
}

/// <summary>Such a place as certain groups of players see it.</summary>
public sealed class UserGroupAdInterstitial : AdvertTerms, IGroupRow
{
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

/// <summary>How card levels are tuned for a group.</summary>
public sealed class UserGroupCardPass : IGroupRow
{
    public int Id;
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];
    public float SceneCardCheat;
    public float SceneCardCheat2;
    public float Recheat;
    public float Recheat2;
    public int CheatBaseCount;
    public int CheatBaseCount2;
    public int SettleUIShowType;
    public int CardPassParamUseType;

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

/// <summary>A store row as a group of players sees it.</summary>
public sealed class UserShop : Shop, IGroupRow
{
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];

    /// <summary>Lowest program version that shows the row, in debug builds.</summary>
    public int DebugCode;

    /// <summary>Lowest program version that shows the row, in release builds.</summary>
    public int AndroidCode;
    public int IOSCode; // unread

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

/// <summary>A bundle as a group of players sees it.</summary>
public sealed class UserHotelBundleConfig : HotelBundleConfig, IGroupRow
{
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

/// <summary>A gift that the video balloon carries.</summary>
public abstract class BalloonGift
{
    public int Id;
    public int Type;
    public string Icon = "";
    public float RewardPro;
    public string Name = ""; // unread
}

/// <summary>Such a gift for certain groups of players.</summary>
public sealed class UserGroupBalloonReward : BalloonGift, IGroupRow
{
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}

public sealed class UserGroupPrivilegeCard : IGroupRow
{
    public int Id;
    public List<int> PlatformGroup = [];
    public List<int> UserGroup = [];
    public int BundleId; // unread
    public int ShopIdMonthly; // unread
    public int ShopIdPermanent; // unread

    public (List<int> Platforms, List<int> Groups) Serves => (PlatformGroup, UserGroup);
}
