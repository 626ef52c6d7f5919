using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Homecoming;

/// <summary>
/// Runs the steps that may open a window when the player comes home, one after another: the next one as soon as nothing of the
/// last one is left on the screen. Features add theirs with <see cref="Sockets.AtHome"/>.
/// </summary>
public sealed partial class WorldCheckModel : Manager<WorldCheckModel>
{
    // From one window to the next, or from a lesson to the next, the screen may be free for a frame or two.
    private const int FramesToRest = 3;

    private static readonly string[] Plan =
    [
        // First, because the home bar stays hidden until the gift of a hotel level was shown.
        "LevelRewardCheck",
        "MapTicketCheck",
        "UserGroupCheck",
        "FirstEnterGameChangeNameCheck",
        "CheckSeasonReward",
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
        "CheckWaitingLesson",
        "CheckNewEvent",
        "CheckSpecialPack",
        "CheckUpgrade",
        "SetCanShowArrive",
        "CheckShowDiscount",
        "CheckSeasonMapLevelUp",
        "CheckSeasonMapBuyTicket",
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
    private int framesAtRest;

    // What a step will open when the winnings have landed.
    private Func<bool>? waiting;

    /// <summary>
    /// Whether a window may open by itself at home now: the steps are over, nothing lies over the home screen, and no lesson or
    /// screen holds it.
    /// </summary>
    public static bool IsHomeFree => Instance is { IsOver: true, IsScreenFree: true } && Bar is not null && HomeBar.IsAlone;

    /// <summary>True while a lesson or screen must not be interrupted.</summary>
    public static bool IsHeld => Sockets.Instance.HomeHolds.Exists(static hold => hold());

    /// <summary>True when all steps have had their turn.</summary>
    public bool IsOver => checkIndex >= order.Count && waiting is null;

    /// <summary>True while the steps run or one of them waits for its window, but not while a lesson holds them back.</summary>
    public bool IsInCheck => !IsOver && (!IsHeld || UIManager.Instance.IsBusy);

    /// <summary>How often the steps began since the game started: some ask the player only the first time.</summary>
    public int checkTime { get; private set; }

    /// <summary>The step whose window is open, while the others wait for it; null when there is none.</summary>
    public string? Current => IsInCheck ? order.ElementAtOrDefault(checkIndex) : null;

    // The steps also run on the level map, which has no home bar. At home it may still be hidden before the first step, which then
    // brings it back.
    private bool IsScreenFree =>
        !IsHeld && !UIManager.Instance.IsBusy && !Curtain.IsAnyShown && (checkIndex < 0 || Bar is not { IsOut: true });

    private bool IsNextDue => IsScreenFree && !EffectManager.Instance.IsFlying && Bar is not { IsCelebrating: true };

    private static HomeBar? Bar => HomeBar.Instance;

    /// <summary>All steps in their order: the plan, with those that features add.</summary>
    public static List<string> OrderOf(Sockets game, List<string> faults) => Turns.Insert(Plan, game.HomePlaces, faults);

    /// <summary>Begins with the first step: at once, unless something of an earlier round is still on the screen.</summary>
    public void RestartCheck()
    {
        var isFree = IsOver ? !IsHeld : IsNextDue;
        checkTime++;
        checkIndex = -1;
        waiting = null;
        if (isFree)
            GoOn();
    }

    /// <summary>
    /// Goes on with the next step if the screen is free and nothing flies. Nobody needs to call it: the steps look for themselves in
    /// each frame.
    /// </summary>
    public void ContinueCheck()
    {
        if (!IsOver && IsNextDue)
            GoOn();
    }

    /// <summary>
    /// Ends the round, when a step has led the player away, started a lesson or made an offer after which the others rest. The steps
    /// begin again when she comes home next.
    /// </summary>
    public void Abandon()
    {
        checkIndex = order.Count;
        waiting = null;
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
        if (Bar is null || IsNextDue)
            return open();
        waiting = open;
        // The bar may have been kept away for a scene that has not come.
        if (Bar.IsOut)
            HomeBar.BackHome();
        return true;
    }

    protected override void Update(float dt)
    {
        framesAtRest = !IsOver && IsNextDue ? framesAtRest + 1 : 0;
        if (framesAtRest >= FramesToRest)
            GoOn();
    }

    private void GoOn()
    {
        framesAtRest = 0;
        var open = waiting;
        waiting = null;
        if (open?.Invoke() == true || checkIndex >= order.Count)
            return;
        Log.Info($"ContinueCheck:{checkIndex + 1}");
        for (checkIndex++; checkIndex < order.Count; checkIndex++)
        {
            if (Opens(order[checkIndex]))
                return;
        }
        EventDispatcher.Queue(EventEnum.OnCheckChainEnd);
    }

    /// <summary>
    /// Whether the step runs. For a player it always does; a script may choose among the steps that features have added.
    /// </summary>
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
