namespace Game.Config.Hotel;

/// <summary>One level of a map. Times are seconds; a list of weights is parallel to the list before it.</summary>
public sealed class HotelLevelConfig
{
    public int LevelId;
    public int LevelNumber;
    public int GuestCount;

    /// <summary>How many of the first and of the last guests come as a group.</summary>
    public int GuestGroupFirst;
    public int GuestGroupFinal; // unread
    public int TimeOut;

    /// <summary>True for a hard level.</summary>
    public bool LevelType;

    /// <summary>A <see cref="LevelObjectiveType"/>.</summary>
    public int ObjectiveType;
    public int ObjectiveValue;
    public float ObjectiveValueAdjust; // unread

    /// <summary>Mistakes that lose the level at once: 1 goods thrown away, 2 a missed order, 3 a lost guest.</summary>
    public List<int> FailType = [];
    public List<int> OverridePatience = []; // unread

    /// <summary>The wait before each guest.</summary>
    public List<float> GuestTimeline = [];
    public List<int> RoomType = [];
    public List<int> RoomTypeWeight = [];
    public List<int> RoomServiceItems = [];
    public List<int> RoomServiceWeight = [];

    /// <summary>The shortest and the longest stay.</summary>
    public List<float> RoomStayTime = [];

    /// <summary>The orders of each guest.</summary>
    public List<int> RoomOrderCount = [];
    public int RoomServiceTotal; // unread
    public int RoomServiceLimit;
    public float SpecialServiceRatio;

    /// <summary>Tool ids.</summary>
    public List<int> SpecialServiceArea = [];
    public List<int> SpecialServiceWeight = [];
    public List<int> GuestTypeGroup = [];
    public List<int> GuestTypeGroupWeight = [];
    public List<int> SlotCount = [];
    public int GuestDriveLimit;
    public List<float> GuestDriveInterval = [];
    public bool DynaimcFill; // unread
    public int Chapter;

    /// <summary>"id,count" entries separated by ";".</summary>
    public string Reward = "";
    public int GoldOrderCount;
    public int LevelRushOrderCount;
    public int EasterEggOrderCount;
    public int SakuraOrderCount;

    /// <summary>The kind of a free booster that works during the whole level; 0 for none.</summary>
    public int FreeBooster;
    public List<int> GeneratorCount = [];
    public List<int> GeneratorCondition = [];
    public List<float> GeneratorTimeLimit = [];
    public List<int> LoveProcessValue = [];
    public List<int> LoveProcessReward = [];
    public float VendingRatio;
    public int VendingTools;

    /// <summary>The copy shares the lists.</summary>
    public HotelLevelConfig Clone() => (HotelLevelConfig)MemberwiseClone();
}

/// <summary>The values that one round of the repeating levels adds to the designed ones.</summary>
public sealed class HotelLoopLevelConfig
{
    /// <summary>The round, from 1; the last row is used for all later ones.</summary>
    public int Id;
    public int GuestCount;
    public int Timeout;
    public int ObjectiveValue0;
    public int ObjectiveValue1;
    public int ObjectiveValue2;
    public int ObjectiveValue3;
    public int RoomServiceTotal; // unread
    public List<float> RoomStayTime = [];
    public List<int> RoomOrderCount = []; // unread
    public int RoomServiceLimit;

    /// <summary>The places in the round, from 1, that pay the three rewards.</summary>
    public List<int> Chapter = [];
    public string Reward1 = "";
    public string Reward2 = "";
    public string Reward3 = "";
}

/// <summary>How a level becomes easier after it was lost.</summary>
public sealed class DynamicDifficultyConfig
{
    public int Id;

    /// <summary>The fewest and the most losses for which the row is used.</summary>
    public List<int> FailRange = [];
    public float TimelineAdjust;
    public int CheckInLimit;
    public int RoomServiceLimit;
    public float GeneratorTimeLimitAdjust;
    public float PatienceAdjust;
    public float TimeCostAdjust;
    public float TimeCleanAdjust;
    public List<float> TimeRestAdjust = [];
}

/// <summary>One guest's arrival and wishes.</summary>
public sealed class HotelTimelineConfig
{
    public int Id;
    public int LevelId;
    public float SpawnInterval;
    public int RoomType;
    public List<int> SpecialService = [];
    public List<float> RoomServiceInterval = [];
    public List<int> RoomService = [];
    public float RoomStayTime;
    public int PatiencePhase;
    public int GroupId;

    /// <summary>The area id of the room in which the guest starts; 0 for guests who come through the entrance.</summary>
    public int BornType;
    public bool IsDriving;
    public bool IsVip;
    public int SlotCount;
    public int VendingTools;

    /// <summary>The copy shares the lists.</summary>
    public HotelTimelineConfig Clone() => (HotelTimelineConfig)MemberwiseClone();
}

/// <summary>A guest who takes no room: for the rest zone or the lovers' table.</summary>
public sealed class SpecialGuestConfig
{
    public int LevelId;
    public float Spawn;

    /// <summary>An area id.</summary>
    public int Destination;

    /// <summary>Ranges of two values, the lower first.</summary>
    public List<float> WaitTime = [];
    public List<float> OrderInterval = [];
    public int OrderCount;
    public List<int> OrderItems = [];
    public List<int> OrderService = [];
    public List<int> ItemsWeight = [];
    public int OrderRule;
    public int GuestGroup;
    public string GuestAction = "";
    public int GuestType;

    /// <summary>The copy shares the lists.</summary>
    public SpecialGuestConfig Clone() => (SpecialGuestConfig)MemberwiseClone();
}

/// <summary>When a special guest comes and what she orders; made when a level begins.</summary>
public sealed class SpecialTimelineConfig
{
    public int Id;
    public int LevelId;
    public float Spawn;
    public int Destination;
    public float WaitTime; // unread
    public int OrderCount; // unread
    public List<float> OrderInterval = [];
    public List<int> OrderList = [];
    public int GroupId;
    public string GuestAction = "";
    public int GuestType;
}

/// <summary>The looks, the pace and the patience of a kind of guest.</summary>
public sealed class GuestGroupConfig
{
    public int Id;
    public float MoveSpeed;
    public float HotDuration;
    public List<float> WatchDuration = [];

    /// <summary>Seconds in green, yellow and red.</summary>
    public List<float> Patience = [];
    public List<string> AvatarGroup = [];
    public List<string> Viechles = [];
}

/// <summary>A level of the winning-streak event.</summary>
public sealed class KeepWinConfig
{
    public int Id;
    public int GroupId;
    public int LevelId;
    public bool KeyLevel;
    public string LevelImage = "";
    public int GoldOrderCount;
    public List<int> Reward = []; // unread
    public List<int> RewardCount = []; // unread
}
