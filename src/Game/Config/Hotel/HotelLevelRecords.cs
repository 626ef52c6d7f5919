namespace Game.Config.Hotel;

/// <summary>One level of a map. Times are seconds; a list of weights is parallel to the list before it.</summary>
public sealed class HotelLevelConfig
{
    public int LevelId, LevelNumber, GuestCount;
    /// <summary>So many of the first and the last guests come as a group.</summary>
    public int GuestGroupFirst, GuestGroupFinal;
    public int TimeOut;
    /// <summary>True for a hard level.</summary>
    public bool LevelType;
    /// <summary>0 coins, 1 likes, 2 smiles, 3 matching rooms.</summary>
    public int ObjectiveType;
    public int ObjectiveValue;
    public float ObjectiveValueAdjust;
    /// <summary>What loses the level at once: 1 goods thrown away, 2 a missed order, 3 a lost guest.</summary>
    public List<int> FailType = [];
    public List<int> OverridePatience = [];
    /// <summary>The wait before each guest.</summary>
    public List<float> GuestTimeline = [];
    public List<int> RoomType = [], RoomTypeWeight = [];
    public List<int> RoomServiceItems = [], RoomServiceWeight = [];
    /// <summary>The shortest and the longest stay.</summary>
    public List<float> RoomStayTime = [];
    /// <summary>The orders of each guest.</summary>
    public List<int> RoomOrderCount = [];
    public int RoomServiceTotal, RoomServiceLimit;
    public float SpecialServiceRatio;
    /// <summary>Tool ids.</summary>
    public List<int> SpecialServiceArea = [];
    public List<int> SpecialServiceWeight = [];
    public List<int> GuestTypeGroup = [], GuestTypeGroupWeight = [];
    public List<int> SlotCount = [];
    public int GuestDriveLimit;
    public List<float> GuestDriveInterval = [];
    public bool DynaimcFill;
    public int Chapter;
    /// <summary>"id,count" entries parted by ";".</summary>
    public string Reward = "";
    public int GoldOrderCount, LevelRushOrderCount, EasterEggOrderCount, SakuraOrderCount;
    /// <summary>The kind of a booster that works all through the level, for nothing; 0 for none.</summary>
    public int FreeBooster;
    public List<int> GeneratorCount = [], GeneratorCondition = [];
    public List<float> GeneratorTimeLimit = [];
    public List<int> LoveProcessValue = [], LoveProcessReward = [];
    public float VendingRatio;
    public int VendingTools;

    /// <summary>The copy shares the lists.</summary>
    public HotelLevelConfig Clone() => (HotelLevelConfig)MemberwiseClone();
}

/// <summary>What one round of the repeating levels adds to the designed ones.</summary>
public sealed class HotelLoopLevelConfig
{
    /// <summary>The round, from 1; the last row serves all later ones.</summary>
    public int Id;
    public int GuestCount, Timeout;
    public int ObjectiveValue0, ObjectiveValue1, ObjectiveValue2, ObjectiveValue3;
    public int RoomServiceTotal;
    public List<float> RoomStayTime = [];
    public List<int> RoomOrderCount = [];
    public int RoomServiceLimit;
    /// <summary>The places in the round, from 1, that pay the three rewards.</summary>
    public List<int> Chapter = [];
    public string Reward1 = "", Reward2 = "", Reward3 = "";
}

/// <summary>How a level gets easier after it was lost.</summary>
public sealed class DynamicDifficultyConfig
{
    public int Id;
    /// <summary>The fewest and the most losses that the row is for.</summary>
    public List<int> FailRange = [];
    public float TimelineAdjust;
    public int CheckInLimit, RoomServiceLimit;
    public float GeneratorTimeLimitAdjust, PatienceAdjust, TimeCostAdjust, TimeCleanAdjust;
    public List<float> TimeRestAdjust = [];
}

/// <summary>One guest's arrival and wishes.</summary>
public sealed class HotelTimelineConfig
{
    public int Id, LevelId;
    public float SpawnInterval;
    public int RoomType;
    public List<int> SpecialService = [];
    public List<float> RoomServiceInterval = [];
    public List<int> RoomService = [];
    public float RoomStayTime;
    public int PatiencePhase, GroupId;
    /// <summary>The area id of the room that the guest starts in; 0 comes through the entrance.</summary>
    public int BornType;
    public bool IsDriving, IsVip;
    public int SlotCount, VendingTools;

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
    public List<float> WaitTime = [], OrderInterval = [];
    public int OrderCount;
    public List<int> OrderItems = [], OrderService = [], ItemsWeight = [];
    public int OrderRule, GuestGroup;
    public string GuestAction = "";
    public int GuestType;

    /// <summary>The copy shares the lists.</summary>
    public SpecialGuestConfig Clone() => (SpecialGuestConfig)MemberwiseClone();
}

/// <summary>The looks, the pace and the patience of a kind of guest.</summary>
public sealed class GuestGroupConfig
{
    public int Id;
    public float MoveSpeed, HotDuration;
    public List<float> WatchDuration = [];
    /// <summary>Seconds in green, yellow and red.</summary>
    public List<float> Patience = [];
    public List<string> AvatarGroup = [], Viechles = [];
}

/// <summary>A level of the winning-streak event.</summary>
public sealed class KeepWinConfig
{
    public int Id, GroupId, LevelId;
    public bool KeyLevel;
    public string LevelImage = "";
    public int GoldOrderCount;
    public List<int> Reward = [], RewardCount = [];
}
