namespace Game.Ads;

/// <summary>Where a video can be watched for a reward.</summary>
public enum RewardedVideoPositionEnum
{
    /// <summary>More coins for a won level.</summary>
    CardPassReward = 1,
    /// <summary>A larger harvest.</summary>
    CardPassMapHavrest = 2,
    /// <summary>Coins in the store.</summary>
    ShopBuyRewardVideo = 3,
    /// <summary>Defuses the bomb that ended a level.</summary>
    BombCardFail = 4,
    /// <summary>Three more cards when none are left.</summary>
    GameEndAddHand = 5,
    /// <summary>A design for a room.</summary>
    RoomItemGet = 6,
    /// <summary>What the balloon over a level carries.</summary>
    Balloon = 7,
    /// <summary>A cheaper entry into a level.</summary>
    CardPassTicket = 1002,
    /// <summary>The next step of the video gifts.</summary>
    WatchRVActivity = 1003,
    /// <summary>A second chance in a hotel level.</summary>
    Revive = 1008,
}
