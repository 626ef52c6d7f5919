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

    /// <summary>The load of the balloon over a level.</summary>
    Balloon = 7,

    /// <summary>Two diamonds.</summary>
    Free = 1000,

    /// <summary>A doubled prize of the slot machine.</summary>
    SlotReward = 1001,

    /// <summary>A cheaper entry into a level.</summary>
    CardPassTicket = 1002,

    /// <summary>The next step of the video gifts.</summary>
    WatchRVActivity = 1003,

    /// <summary>A quicker delivery of an upgrade.</summary>
    SpeedUp = 1004,

    /// <summary>Doubled takings of a hotel level.</summary>
    LevelResult = 1005,

    /// <summary>Energy for the hotel.</summary>
    Life = 1006,

    /// <summary>The next step of the hotel's ladder of videos.</summary>
    AdTask = 1007,

    /// <summary>A second chance in a hotel level.</summary>
    Revive = 1008,
}
