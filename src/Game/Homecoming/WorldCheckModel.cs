using System.Collections;
using System.Runtime.CompilerServices;
using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Homecoming;

/// <summary>
/// What may pop up when the player comes home, one after another. A feature gives its step with <see cref="Sockets.AtHome"/>;
/// whatever it opened calls <see cref="ContinueCheck"/> when it closes.
/// </summary>
public sealed class WorldCheckModel : Manager<WorldCheckModel>
{
    // Seconds after which the next step goes on when this one has opened nothing and does not hand over.
    private const float Patience = 10;

    private static readonly string[] Plan =
    [
        // The home bar stays away until the gift of a hotel level was shown.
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

    // Steps that have no turn of their own and run only when they are asked for.
    private static readonly string[] Unqueued =
    [
        "CheckSpecialPromotion",
        "ProfileUnlockCheck",
        "ReputationUnlockCheck",
        "CheckMapFinishGuide",
        "CheckUpgradeReward",
        "CheckDailyBouns",
        "CheckFailBundle",
    ];

    // Steps that happen in a room or lead to one: on the level map they wait until she is home.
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

    /// <summary>The step whose window has the others wait; null when none has.</summary>
    public string? Current => IsInCheck && checkIndex < order.Count ? order[checkIndex] : null;

    /// <summary>True while something needs the player to itself.</summary>
    public static bool IsHeld => Sockets.Instance.HomeHolds.Exists(static hold => hold());

    private static IHomeBar? Bar => UIManager.Instance.GetOpenedWindowByPath(UINameConst.UIMainGroup) as IHomeBar;

    /// <summary>All steps in their turn: the plan, and what features put between.</summary>
    public static List<string> OrderOf(Sockets game, List<string> faults) =>
        Turns.Insert(Plan, game.HomePlaces.Where(static step => !Unqueued.Contains(step.Key)).ToDictionary(), faults);

    /// <summary>Begins with the first step.</summary>
    public void RestartCheck()
    {
        checkTime++;
        checkIndex = -1;
        ContinueCheck();
    }

    /// <summary>Goes on with the next step. Does nothing after the last one.</summary>
    public void ContinueCheck([CallerMemberName] string caller = "", [CallerFilePath] string file = "")
    {
        if (checkIndex >= order.Count)
            return;
        Log.Info($"ContinueCheck:{checkIndex + 1} from {Path.GetFileNameWithoutExtension(file)}.{caller}");
        waited = 0;
        guideWait?.Stop();
        IsInCheck = !IsHeld;
        if (!IsInCheck)
            return;
        while (++checkIndex < order.Count)
        {
            if (Opens(order[checkIndex]))
                return;
        }
        IsInCheck = false;
        EventDispatcher.Queue(EventEnum.OnCheckChainEnd);
    }

    /// <summary>A step has led the player away, or teaches her: the others wait until she comes home again.</summary>
    public void Abandon()
    {
        checkIndex = order.Count;
        IsInCheck = false;
    }

    /// <summary>Goes on if the steps were held: for whatever held them.</summary>
    public void ResumeCheck()
    {
        if (!IsInCheck)
            ContinueCheck();
    }

    /// <summary>Runs one step out of turn, or the running one again; when it opens nothing, the others go on.</summary>
    public void RunStep(string name)
    {
        if (!Opens(name))
            ContinueCheck();
    }

    /// <summary>
    /// For a step with a window that can wait: it opens when her winnings have landed and she has closed what she opened
    /// meanwhile.
    /// </summary>
    public bool OpenAfterWinnings(Func<bool> open)
    {
        if (Bar is not { } bar || !IsBusy())
            return open();
        StartRoutine(Later(checkTime, checkIndex));
        return true;

        bool IsBusy() => bar.IsCelebrating || UIManager.Instance.IsBusy;

        IEnumerator Later(int run, int step)
        {
            while (Bar == bar && IsBusy())
                yield return null;
            if ((run, step) != (checkTime, checkIndex))
                yield break;
            if (Bar != bar)
                Abandon();
            else if (bar.IsOut || IsHeld || !open())
                ContinueCheck();
        }
    }

    /// <summary>
    /// For a step whose window she need not wait for: goes on when whatever she has opened meanwhile is closed.
    /// </summary>
    public void ContinueWhenFree()
    {
        if (IsInCheck)
            StartRoutine(Later(checkTime, checkIndex));

        IEnumerator Later(int run, int step)
        {
            do yield return null;
            while (UIManager.Instance.IsBusy && !IsHeld);
            if ((run, step) == (checkTime, checkIndex))
                ContinueCheck();
        }
    }

    /// <summary>Goes on when a lesson is over, unless the next one begins in the same moment.</summary>
    public void WaitForGuideThenCheck()
    {
        guideWait?.Stop();
        guideWait = StartRoutine(Go());

        IEnumerator Go()
        {
            for (var i = 0; i < 3; i++)
                yield return Wait.EndOfFrame;
            if (!IsHeld)
                ContinueCheck(nameof(WaitForGuideThenCheck));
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
            $"The step '{order[checkIndex]}' at home said that it had opened something, but nothing is open, and nobody has called "
                + $"WorldCheckModel.Instance.ContinueCheck() for {Patience} seconds: the others waited in vain."
        );
        ContinueCheck();
    }

    private static bool IsMet(string name) =>
        GameOptions.Current.Meets?.Contains(name) != false || Sockets.Instance.HomePlaces.GetValueOrDefault(name) is null;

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
