namespace Game.Story;

/// <summary>
/// The moments at which a scene can begin. Its first row names one as <c>TriggerType</c>, and as <c>TriggerTypeNum</c> the value
/// that stands here beside each.
/// </summary>
public enum DialogueTriggerType
{
    /// <summary>A level of the hotel game begins: its id.</summary>
    OnEnterLevel = 0,

    /// <summary>She comes home from a hotel level that she has won: its id.</summary>
    OnFinishLevel = 1,

    /// <summary>A room is finished: its id.</summary>
    OnRoomComplete = 2,

    /// <summary>She is in a new room for the first time: its id.</summary>
    OnRoomUnlockEnter = 3,

    /// <summary>A hotel map has a better reputation: the map's id and the level, as "10001_2".</summary>
    OnReputationLvUp = 4,

    /// <summary>A place in a room has its first design: the place's id.</summary>
    OnRoomNodeUnlock = 5,

    /// <summary>A room is swept: its id.</summary>
    OnCleanOver = 6,

    /// <summary>A new player is home for the first time: no value.</summary>
    OnIntroCgOver = 7,

    /// <summary>
    /// She sees a hotel map for the first time: its id. Also on a side trip: "70001_start", and "70001_80003" after level 80003.
    /// </summary>
    OnFirstEnterMap = 8,

    // Nothing in the game tells these two.
    OnFirstLevelRush = 101,
    OnSlotReward = 201,
}
