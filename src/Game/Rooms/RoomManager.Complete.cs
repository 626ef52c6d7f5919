using System.Globalization;
using Engine.Data;
using Game.Ads;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Game.Wallet;

namespace Game.Rooms;

/// <summary>Sweeping a room, and the show and the reward when it is finished.</summary>
public sealed partial class RoomManager
{
    // The numbers of rooms whose end is reported to the statistics.
    private static readonly int[] Milestones = [1, 2, 3, 5, 7, 10, 15, 20];

    private static readonly string[] Finale = [UINameConst.UIHomeComplete, UIHotelCompleteController.Path];

    /// <summary>Raised when the scene after a place's first design is over: lessons about that place start then.</summary>
    public event Action<long>? NodeDialogueOver;

    /// <summary>True from the last choice in a room until the player is on her way to the next.</summary>
    public bool IsCompleting =>
        Array.Exists(Finale, static path => UIManager.Instance.IsWindowOpen(path))
        || UIRoomListPanelController.Instance is { InUnlockShow: true };

    /// <summary>Begins the show when the room on screen has just been finished, and says whether it did.</summary>
    public bool RoomCompleteTest()
    {
        if (CurrentInRoom is not { IsComplete: false } room || IsCompleting)
            return false;
        if (!room.HasAllPlaces || room.Data.IsChoiceOpen)
            return false;
        EventDispatcher.Queue(EventEnum.OnCompleteRoom, room.Id);
        OnCompleteRoom();
        return true;
    }

    /// <summary>Runs the plan, the show, the reward and the way into the next room.</summary>
    public void OnCompleteRoom()
    {
        if (CurrentInRoom is { } room)
            Show(room, ExecuteCompleteRoomShow, () => MethodInjector.I.ExOnRoomCompleteShowOver(OnRoomCompleteShowOver));
    }

    public void ExecuteCompleteRoomShow(Action? callback) => CurrentInRoom?.ExecuteRoomCompleteShow(callback);

    /// <summary>Runs only the plan and the show, as often as wanted.</summary>
    public void ManualOnCompleteRoom()
    {
        if (CurrentInRoom is not { } room)
            return;
        Show(room, room.ManualExecuteRoomCompleteShow, static () =>
        {
            AudioManager.Instance.ResumeAllMusic();
            HomeBar.BackHome();
        });
    }

    public static void HideUIForCompleteShow()
    {
        HomeBar.HideOtherUIForPopPanel();
        CurrencyUtils.Show(TopCurrencyType.None, playAnimation: false);
    }

    public void OnRoomCompleteShowOver()
    {
        if (CurrentInRoom is not { } room)
            return;
        // The game stands still during an advert, so the reward opens after it.
        AdLogicManager.Instance.IsNextBreakSpared = false;
        AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_AllFurnishDone);
        AudioManager.Instance.ResumeAllMusic();
        if (Milestones.Contains(room.Id))
            SolitaireBIManager.Instance.SendGameEvent($"GameEventPassRoom{room.Id}");
        // The reward also calls back when it is closed with its room. Then the next return home goes on from there.
        DoCompleteReward(() => room.Graphic?.Run(CommonUtils.DelayWork(0, () => UnlockNextNewRoomOrMap(room.Id))));
    }

    /// <summary>Whether the show of the room on screen has begun and its reward was not paid.</summary>
    public bool CheckRoomCompleteReward() => CurrentInRoom is { IsComplete: true, Data.IsAlreadyReward: false };

    /// <summary>
    /// A step at home: continues the end of a room that was interrupted by closing the game. True when that shows something.
    /// </summary>
    public bool ResumeCompletion()
    {
        if (IsCompleting)
            return true;
        if (RoomCompleteTest())
            return true;
        var isChestDue = CheckRoomCompleteReward() && !PostCardRoomModel.I.IsInside;
        if (!isChestDue && !AreThanksDue)
            return false;
        HideUIForCompleteShow();
        if (isChestDue)
            OnRoomCompleteShowOver();
        else
            UnlockNextNewRoomOrMap(LastRoom!.Id);
        return true;
    }

    /// <summary>Pays the reward of the room on screen, once, and shows it.</summary>
    public void DoCompleteReward(Action callback)
    {
        if (CurrentInRoom is not { Data.IsAlreadyReward: false } room)
        {
            callback();
            return;
        }
        var rewards = room.Data.RoomConfig.CompleteRewards;
        Gifts.Grant(rewards, new(ItemChangeReason.RoomComplete) { extras = { ["room_id"] = $"{room.Id}" } }, () =>
        {
            room.Data.IsAlreadyReward = true;
            if (room.Id == LastRoom?.Id)
                Preferences.SetInt(ThanksDueKey, 1);
        });
        if (rewards.Count > 0)
            CommonRewardCtrl.Instance.OpenReward(rewards, "UI_LackOfStars_reward", callback);
        else
            callback();
    }

    /// <summary>Shows the dirt and the broom, or the bubbles, whichever the room on screen needs.</summary>
    public void CheckNeedClean()
    {
        if (CurrentInRoom is not { } room || Decoration is not { } window)
            return;
        window.ShowWhatIsDue();
        room.ShowDirtyStuff(room.NeedClean);
    }

    /// <summary>Sweeps the room on screen and calls back when the player has seen its plan.</summary>
    public void ExecuteClean(Action? callback)
    {
        CurrentInRoom?.ExecuteClean(callback);
        EventDispatcher.Queue(EventEnum.OnRoomClean);
    }

    /// <summary>Cleans for free, as often as one likes.</summary>
    public void ManualExecuteClean()
    {
        HomeBar.HideOtherUIForPopPanel();
        CurrentInRoom?.ManualExecuteClean(HomeBar.BackHome);
        EventDispatcher.Queue(EventEnum.OnRoomClean);
    }

    private static void Show(Room room, Action<Action> show, Action onOver)
    {
        // A window that is still open would cover the show.
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow();
        MethodInjector.I.ExHideUIForCompleteShow(HideUIForCompleteShow);
        EventDispatcher.Queue(EventEnum.OnRoomCompleteShow);
        room.FocusOff();
        if (UIManager.Instance.OpenWindow<UIHomeCompleteController>(UIWindowType.Normal) is not { } window)
            return;
        window.InitBluePrint(room.ResId);
        window.OnStartDisappear = () =>
        {
            // Once more, because a window that closed may have brought something back.
            MethodInjector.I.ExHideUIForCompleteShow(HideUIForCompleteShow);
            room.ToOriginDisplayState();
        };
        window.OnEnd = () =>
            show(() =>
            {
                window.CloseWindowWithinUIMgr();
                onOver();
            });
    }

    // A place has got its first design. The last place leads to the show of the room, any other to a scene of its own.
    // The event's values: the room, the place, and the action that follows.
    private void OnNodeFirstPurchasedDialog(BaseEvent message)
    {
        RoomCompleteTest();
        // Its id may come as any kind of number.
        _ = long.TryParse($"{message.Optional<object>(1)}", CultureInfo.InvariantCulture, out var nodeId);
        var then = message.Optional<Action>(2);
        var isShown = !IsCompleting && TryShowDialogue(RoomScene.OnRoomNodeUnlock, nodeId, AfterScene);
        if (!isShown)
            then?.Invoke();

        void AfterScene()
        {
            NodeDialogueOver?.Invoke(nodeId);
            then?.Invoke();
        }
    }
}
