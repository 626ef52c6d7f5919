using Game.Config.Season;
using Game.Frame;
using Game.Tasks;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Events.Season;

public sealed partial class SeasonMapModle
{
    public enum SeaonLevelUpTypeCheck
    {
        LevelId = 1,
        Time,
        Total,
    }

    /// <summary>Copies a task's progress into another record.</summary>
    public static StorageDailyTask SetStorageDailyTaskByEntity(CardTaskEntity task, StorageDailyTask saved)
    {
        saved.TaskId = task.taskId;
        saved.CurTaskState = (int)task.CurTaskState;
        saved.CurCompleteCount = task.CurCompleteCount;
        saved.CurTaskStartTime = task.CurTaskStartTimeStamp;
        saved.CurTaskCompleteTime = task.CurTaskCompleteTimeStamp;
        return saved;
    }

    /// <summary>Does nothing, like that of the tasks: a season needs no end.</summary>
    public void Destory() => Tasks.Destory();

    public int GetCurSeasonMapId() => text?.MapId ?? -1;

    public SeasonMapConfig? GetSeasonMapConfigByLevel(int level) => Ladder?.Row(level);

    public int GetSeasonLevelOwnGoldenTicketNum(int levelId) => Ladder?.Own(levelId, GetGoldenTicketNum()) ?? 0;

    /// <summary>The tickets that are missing to begin a level, or to complete it.</summary>
    public int GetSeasonLevelNeedTotalGoldenTicketNum(int levelId, bool isArrivedMax) =>
        Math.Max((Ladder?.Total(isArrivedMax ? levelId : levelId - 1) ?? 0) - GetGoldenTicketNum(), 0);

    /// <summary>Whether levels have been offered for reaching this one.</summary>
    public bool CheckIsSeasonLevelIdOpened(int levelId) => Record?.BuyLevelUpLevelTiggerDict.ContainsKey(levelId) ?? false;

    public void SetSeasonLevelIdOpened(int levelId) => Record?.BuyLevelUpLevelTiggerDict[levelId] = 1;

    /// <summary>Whether levels have been offered so many seconds after the season's beginning.</summary>
    public bool CheckIsSeasonTiggerTimeOpened(int tiggerTime) =>
        Record?.BuyLevelUpTimeTiggerDict.ContainsKey(tiggerTime) ?? false;

    public void SetSeasonTiggerTimeOpened(int tiggerTime) => Record?.BuyLevelUpTimeTiggerDict[tiggerTime] = 1;

    /// <summary>Offers levels like the step at home, or only for a trigger of one kind.</summary>
    public bool CheckOpenLevelUpBuyPanelByCheckType(SeaonLevelUpTypeCheck type, out string trigger)
    {
        trigger = "";
        if (!IsOpen)
            return false;
        if (type is not (SeaonLevelUpTypeCheck.LevelId or SeaonLevelUpTypeCheck.Time))
            return TryOfferLevels(out trigger);
        var isByLevel = type == SeaonLevelUpTypeCheck.LevelId;
        trigger = isByLevel ? "level" : "day";
        return isByLevel ? CheckOpenLevelUpBuyPanelByLevelId() : CheckOpenLevelUpBuyPanelByCDTime();
    }

    public static bool IsHaveSeasonReward() => CheckIsHaveDueSeasonActivity().Count > 0;

    public int GetMaxSeasonLevelNeedTotalGoldenTicketNum() => Ladder?.Last.NeedPoint ?? 0;

    /// <summary>Removes tickets. Rewards that can be taken stay so.</summary>
    public bool ReduceGoldenTicketCount(int num, ItemChangeReasonArgs? reason)
    {
        var isTaken = Storage.ReduceGoldenTicketCount(num);
        if (isTaken)
            Report(num, reason);
        EventDispatcher.Announce(EventEnum.CardPass_RefreshGoldenTicketCount);
        return isTaken;
    }
}
