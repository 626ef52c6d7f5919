using Game.Cards.Rules;
using Game.Common;
using Game.Config.General;
using Game.Wallet;
using Sdk.Storage;
using static Game.Wallet.CardTaskTargetType;

namespace Game.Tasks;

/// <summary>One task: what it asks for, and how far it has come.</summary>
public sealed partial class CardTaskEntity(TaskConfig row, StorageDailyTask record)
{
    /// <summary>How far it has come. Its owner puts this into the save.</summary>
    public StorageDailyTask Record { get; internal set; } = record;

    public int taskId => row.Id;

    public string taskIcon => row.TaskIcon;

    public CardTaskTargetType taskTargetType => (CardTaskTargetType)row.TargetType;

    public IReadOnlyList<int> targetConditions => row.TargetConditions;

    public int targetCount => row.TargetCount;

    public IReadOnlyList<string> rewardItems => row.RewardItems;

    /// <summary>The key of its text, in which the target count may stand.</summary>
    public string desc => row.Desc;

    public int CurCompleteCount
    {
        get => Record.CurCompleteCount;
        set => Record.CurCompleteCount = value;
    }

    public CardTaskState CurTaskState
    {
        get => (CardTaskState)Record.CurTaskState;
        set => Record.CurTaskState = (int)value;
    }

    public long CurTaskStartTimeStamp
    {
        get => Record.CurTaskStartTime;
        set => Record.CurTaskStartTime = value;
    }

    /// <summary>0 until it is complete.</summary>
    public long CurTaskCompleteTimeStamp
    {
        get => Record.CurTaskCompleteTime;
        set => Record.CurTaskCompleteTime = value;
    }

    /// <summary>Whether a task of this kind counts nothing without conditions.</summary>
    public static bool NeedsConditions(CardTaskTargetType type) => Worth(type, [], value: 0, count: 1) is null;

    /// <summary>Counts something that has happened; false when this task does not ask for it.</summary>
    public bool Count(CardTaskTargetType type, int value = 0, int count = 1)
    {
        if (type != taskTargetType || CurTaskState != CardTaskState.Running)
            return false;
        if (Worth(type, targetConditions, value, count) is not { } progress)
            return false;
        CurCompleteCount = (int)Math.Min((long)CurCompleteCount + progress, targetCount);
        CompleteAtTarget();
        return true;
    }

    internal void CompleteAtTarget()
    {
        if (CurCompleteCount < targetCount)
            return;
        CurCompleteCount = targetCount;
        CurTaskState = CardTaskState.Complete;
        CurTaskCompleteTimeStamp = Days.Now;
    }

    private static int? Worth(CardTaskTargetType type, IReadOnlyList<int> conditions, int value, int count) =>
        type switch
        {
            GetTotalStar
            or CombineRewardCount
            or GetHarvestTotalCount
            or SolitaireTotalCount
            or SurplusHandCardTotalCount
            or GetCoin
            or CostCoin => value,
            PassCardPassCount or EnterCardPassTotalCount or DecorationCount => 1,
            CombineMaxCount or HandCardTotalPassCount when conditions is [var least, ..] && value >= least => 1,
            PassCardPassId or EnterCardPassId or SolitaireCardValue when conditions.Contains(value) => 1,
            SolitaireCardColor when conditions.Contains((int)CardUtil.GetCardColor(value)) => 1,
            UseBoostCount when conditions.Contains(value) => count,
            _ => null,
        };
}
