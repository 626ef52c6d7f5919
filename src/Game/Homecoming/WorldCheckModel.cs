using System.Collections;
using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Homecoming;

/// <summary>
/// Runs the steps that may open a window when the player comes home, one after another. Features add theirs with <see
/// cref="Sockets.AtHome"/>.
/// </summary>
/// <remarks>
/// A step needs two of these methods at most: it may open its window by <see cref="OpenAfterWinnings"/>, and whatever it has opened
/// calls <see cref="ContinueWhenFree"/> at its end. All others are for the home screen itself.
/// </remarks>
public sealed class WorldCheckModel : Manager<WorldCheckModel>
{
    // When a step has opened no window and nobody goes on, the next one starts after this many seconds.
    private const float Patience = 10;

    private static readonly string[] Plan =
    [
        // First, because the home bar stays hidden until the gift of a hotel level was shown.
        "LevelRewardCheck",
        "MapTicketCheck",
        "UserGroupCheck",
        "FirstEnterGameChangeNameCheck",
        "CheckSeasonReward",
        "CheckSeasonReward60002",
        "MissedDialogueCheck",
        "CheckRoomReward",
        "NewMapUnlock",
        "AfterIntroCgDialogueCheck",
        "MapEnterDialogueCheck",
        "RoomEnterDialogueCheck",
        "MarchCooking2022",
        "RewardSendCenter",
        "CheckOwedCopies",
        "MapEctypeStartDialogueCheck",
        "MapEctype70002StartDialogueCheck",
        "CheckSlotPopSettlementOutOfActivity",
        "CheckDailySign",
        "NewVersionReward",
        "PiggyBankCheck",
        "PostCardUnlockCheck",
        "RetryUpgradeCheck",
        "RetryPlayCheck",
        "LevelPassDialogueCheck",
        "CheckRateUs",
        "CheckLikeUs",
        "CheckStarterBundle",
        "CheckRemoveAdTip",
        "CheckOtherWorldGuide",
        "CheckNewEvent",
        "CheckSpecialPack",
        "CheckUpgrade",
        "SetCanShowArrive",
        "CheckShowDiscount",
        "CheckSeasonMapLevelUp",
        "CheckSeasonMapBuyTicket",
        "CheckSeasonMapLevelUp60002",
        "CheckSeasonMapBuyTicket60002",
        "CheckSlotGift",
        "CheckSlotSettlement",
        "CheckNewCardSkin",
        "PortraitUnlockCheck",
        "CheckDailyTask",
    ];

    // Steps that need the room or lead to one: on the level map they wait until the player is home.
    private static readonly string[] InTheRoom =
    [
        "LevelRewardCheck",
        "MapTicketCheck",
        "FirstEnterGameChangeNameCheck",
        "MissedDialogueCheck",
        "CheckRoomReward",
        "NewMapUnlock",
        "AfterIntroCgDialogueCheck",
        "MapEnterDialogueCheck",
        "RoomEnterDialogueCheck",
    ];

    private readonly List<string> order = [.. OrderOf(Sockets.Instance, []).Where(IsMet)];
    private int checkIndex = int.MaxValue;
    private float waited;
    private Routine? guideWait;

    /// <summary>True while the steps run or one of them waits for its window.</summary>
    public bool IsInCheck { get; private set; }

    /// <summary>How often the steps began since the game started: some ask the player only the first time.</summary>
    public int checkTime { get; private set; }

    /// <summary>The step whose window is open, while the others wait for it; null when there is none.</summary>
    public string? Current => IsInCheck ? order.ElementAtOrDefault(checkIndex) : null;

    /// <summary>True while a lesson or screen must not be interrupted.</summary>
    public static bool IsHeld => Sockets.Instance.HomeHolds.Exists(static hold => hold());

    // While the home screen is held this is false: the steps then stop waiting, and go on when whatever holds it has ended.
    private static bool IsScreenTaken =>
        !IsHeld && (UIManager.Instance.IsBusy || EffectManager.Instance.IsFlying || Bar is { IsCelebrating: true });

    private static IHomeBar? Bar => UIManager.Instance.GetOpenedWindowByPath(UINameConst.UIMainGroup) as IHomeBar;

    /// <summary>All steps in their order: the plan, with those that features add.</summary>
    public static List<string> OrderOf(Sockets game, List<string> faults) => Turns.Insert(Plan, game.HomePlaces, faults);

    /// <summary>Begins with the first step.</summary>
    public void RestartCheck()
    {
        checkTime++;
        checkIndex = -1;
        ContinueCheck();
    }

    /// <summary>Goes on with the next step as soon as the last one has left the screen; after the last of all, does nothing.</summary>
    public void ContinueCheck()
    {
        if (checkIndex >= order.Count)
            return;
        if (IsInCheck && IsScreenTaken)
        {
            ContinueWhenFree();
            return;
        }
        Log.Info($"ContinueCheck:{checkIndex + 1}");
        waited = 0;
        guideWait?.Stop();
        IsInCheck = !IsHeld;
        if (!IsInCheck)
            return;
        for (checkIndex++; checkIndex < order.Count; checkIndex++)
        {
            if (Opens(order[checkIndex]))
                return;
        }
        IsInCheck = false;
        EventDispatcher.Queue(EventEnum.OnCheckChainEnd);
    }

    /// <summary>
    /// Ends the round, when a step has led the player away or started a lesson. The steps begin again when she comes home next.
    /// </summary>
    public void Abandon()
    {
        checkIndex = order.Count;
        IsInCheck = false;
    }

    /// <summary>Runs one step out of order, or the current one again. If it opens nothing, the next ones follow.</summary>
    public void RunStep(string name)
    {
        if (!Opens(name))
            ContinueCheck();
    }

    /// <summary>
    /// For a step whose window can wait: opens it when the winnings have landed and the player has closed her own windows.
    /// </summary>
    public bool OpenAfterWinnings(Func<bool> open)
    {
        if (Bar is not { } bar || !IsBusy())
            return open();
        OnceOver(
            () => Bar == bar && IsBusy(),
            () =>
            {
                if (Bar != bar)
                    Abandon();
                else if (IsHeld)
                    HoldStep();
                else if (bar.IsOut || !open())
                    ContinueCheck();
            }
        );
        return true;

        bool IsBusy() => bar.IsCelebrating || UIManager.Instance.IsBusy;
    }

    /// <summary>
    /// Called by whatever leaves the screen at home, whoever has opened it: the next step follows when nothing else is open or
    /// flies. So one call too many, or a late one, opens nothing over another window.
    /// </summary>
    public void ContinueWhenFree() => OnceOver(static () => IsScreenTaken, ContinueCheck);

    /// <summary>Goes on when a lesson is over, unless the next one begins in the same moment.</summary>
    public void WaitForGuideThenCheck()
    {
        guideWait?.Stop();
        guideWait = StartRoutine(Go());

        IEnumerator Go()
        {
            // Three frames are enough for the next lesson to begin.
            for (var i = 0; i < 3; i++)
                yield return Wait.EndOfFrame;
            if (!IsHeld)
                ContinueCheck();
        }
    }

    // The step has not opened its window yet, so it is asked again when the steps go on.
    private void HoldStep()
    {
        if (IsInCheck)
            checkIndex--;
        IsInCheck = false;
    }

    // Goes on when something is over, at the earliest in the next frame, unless another step has had its turn meanwhile.
    private void OnceOver(Func<bool> isGoingOn, Action then)
    {
        StartRoutine(Later(checkTime, checkIndex));

        IEnumerator Later(int run, int step)
        {
            do yield return null;
            while (isGoingOn());
            if ((run, step) == (checkTime, checkIndex))
                then();
        }
    }

    protected override void Update(float dt)
    {
        if (!IsInCheck)
            return;
        waited = UIManager.Instance.IsBusy ? 0 : waited + dt;
        if (waited < Patience)
            return;
        Log.Error(
            $"The step '{Current}' at home said that it had opened something, but nothing is open, and nobody has called "
                + $"WorldCheckModel.Instance.ContinueWhenFree() for {Patience} seconds: the others waited in vain."
        );
        ContinueCheck();
    }

    /// <summary>Whether the step runs: for a player always. A script may choose among those that features have added.</summary>
    private static bool IsMet(string name)
    {
        if (GameOptions.Current.Meets is not { } chosen)
            return true;
        var isAdded = Sockets.Instance.HomePlaces.GetValueOrDefault(name) is not null;
        return !isAdded || chosen.Contains(name);
    }

    private static bool Opens(string name)
    {
        if (InTheRoom.Contains(name) && SceneFsm.mInstance?.GetCurrSceneType() == SceneType.CardPassMap)
            return false;
        try
        {
            return Sockets.Instance.HomeChecks.GetValueOrDefault(name)?.Invoke() ?? false;
        }
        catch (Exception error)
        {
            Log.Error($"'{name}'", error);
            return false;
        }
    }
}
