namespace Game.Story;

/// <summary>The moments at which a scene can begin; the numbers are those of the table.</summary>
public enum DialogueTriggerType
{
    OnEnterLevel = 0,
    OnFinishLevel = 1,
    OnRoomComplete = 2,
    OnRoomUnlockEnter = 3,
    OnReputationLvUp = 4,
    OnRoomNodeUnlock = 5,
    OnCleanOver = 6,
    OnIntroCgOver = 7,
    OnFirstEnterMap = 8,
    OnFirstLevelRush = 101,
    OnSlotReward = 201,
}
