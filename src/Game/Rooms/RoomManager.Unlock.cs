using Engine.Data;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Storage;

namespace Game.Rooms;

/// <summary>From one room to the next.</summary>
public sealed partial class RoomManager
{
    // Saved with the last room's chest, and kept until the player has read the thanks.
    private const string ThanksDueKey = "HotelCompleteDue";

    /// <summary>Called with the id of a room that has just opened.</summary>
    public Action<int>? OnUnlockNextRoom { get; set; }

    public int CurrentMaxUnlockRoom => Home.CurrentMaxUnlockRoom;

    /// <summary>The world of the room that was entered last; 0 before the first.</summary>
    public int PlayingChapterId { get; private set; }

    /// <summary>True when no stars can be spent any more.</summary>
    public bool IsHotelComplete => LastRoom is { IsComplete: true };

    private Room? LastRoom =>
        HomeConfigModel.Instance.GetRoomList().FindLast(static row => row.Start_Node > 0) is { } row ? GetRoom(row.Id) : null;

    private bool AreThanksDue => Preferences.HasKey(ThanksDueKey) && IsHotelComplete;

    /// <summary>
    /// Whether the player has come as far as this room of the hotel. An event room only has its own <see cref="Room.IsUnlock"/>.
    /// </summary>
    public bool IsRoomUnlock(int roomId) => CurrentMaxUnlockRoom >= roomId;

    public void UnLockRoom(int roomId)
    {
        GetRoom(roomId)?.Unlock();
        if (!IsEventRoom(roomId) && roomId > Home.CurrentMaxUnlockRoom)
            Home.CurrentMaxUnlockRoom = roomId;
    }

    /// <summary>Opens the room after a finished one and leads there; false when it was the last.</summary>
    public bool UnlockNextNewRoomOrMap(int roomId)
    {
        var next = roomId + 1;
        if (NextOf(roomId) is null)
        {
            AfterLastScene(roomId, () =>
            {
                if (!TryThank())
                    HomeBar.BackHome();
            });
            return false;
        }
        var isNew = !IsRoomUnlock(next);
        StorageManager.Instance.InOneWrite(() => UnLockRoom(next));
        if (isNew)
        {
            OnUnlockNextRoom?.Invoke(next);
            AfterLastScene(roomId, GoOn);
        }
        else
        {
            GoOn();
        }
        return true;

        void GoOn() => UnlockAndEnterNormalRoomFromHomeState(next);
    }

    /// <summary>
    /// Does the same if the room has exactly as many places as the next one asks for, and none of them still waits for its design.
    /// </summary>
    public bool TryUnlockNewRoom(int roomId)
    {
        if (GetRoom(roomId) is not { Data.IsChoiceOpen: false } room || NextOf(roomId) is not { } next)
            return false;
        if (room.OwnNodeCount != next.Data.UnlockNeedOwnNodeCount)
            return false;
        return UnlockNextNewRoomOrMap(roomId);
    }

    /// <summary>A step at home: leads to a room that is due, or that opened just before the game was closed.</summary>
    public bool UnLockNewRoomCheck()
    {
        if (GetRoom(CurrentMaxUnlockRoom) is not { } newest)
            return false;
        var canShow = CanShow(newest.Id);
        // The player left a finished room before its chest: that is paid first, and only then does the next room open.
        var isChestOwed = newest.HasAllPlaces && !newest.Data.IsChoiceOpen && !newest.Data.IsAlreadyReward;
        if (isChestOwed && newest != CurrentInRoom && canShow)
        {
            EnterNormalRoomFromHomeState(newest.Id);
            return true;
        }
        // The room has opened, and the game was closed before she saw it.
        var isUnseen = newest.EnterTimes == 0 && newest.OwnNodeCount == 0;
        if (isUnseen && canShow)
        {
            AfterLastScene(newest.Id - 1, () => UnlockAndEnterNormalRoomFromHomeState(newest.Id));
            return true;
        }
        return TryUnlockNewRoom(newest.Id);
    }

    /// <inheritdoc cref="EnterNormalRoomFromHomeState"/>
    public void UnlockAndEnterNormalRoomFromHomeState(int roomId, bool showCutScene = true, bool needCheckChain = true) =>
        UIRoomListPanelController.ShowUnlockRoom(roomId, () =>
            EnterNormalRoomFromHomeState(roomId, showCutScene, needCheckChain)
        );

    /// <summary>A step at home: offers the scene with which a room begins, once.</summary>
    public bool RoomEnterDialogueCheck()
    {
        if (CurrentInRoom is not { Data.HasOfferedFirstScene: false } room)
            return false;
        room.Data.HasOfferedFirstScene = true;
        // After a chest, two scenes and a new room, a lesson waits for the next return home.
        if (room.Id > 1)
            Guide.QZ7GameGuideManager.Instance.NoteOtherLesson();
        var isShown = TryShowDialogue(RoomScene.OnRoomUnlockEnter, room.Id, null);
        // It was kept away for the scene.
        if (!isShown)
            HomeBar.BackHome();
        return isShown;
    }

    /// <summary>The world in which a room's map lies; -1 for none.</summary>
    public static int GetChapterIdByRoomId(int roomId) =>
        HotelConfigManager.Instance.HotelWorldMapConfigs.Find(map => map.HomeRoomList.Exists(room => room.Id == roomId))?.WorldId
        ?? -1;

    /// <summary>Sets the chapter, never back to an earlier one.</summary>
    public void SetCurrentChapter(int chapter) => Home.CurrentChapter = Math.Max(Home.CurrentChapter, chapter);

    // The story knows whether the player has seen the room's last scene, so this also works after the game was closed.
    private void AfterLastScene(int roomId, Action then)
    {
        var here = CurrentInRoom;
        var isShown = TryShowDialogue(RoomScene.OnRoomComplete, roomId, () =>
        {
            if (CurrentInRoom == here)
                then();
        });
        if (!isShown)
            then();
    }

    private bool TryThank()
    {
        if (!AreThanksDue)
            return false;
        HideUIForCompleteShow();
        UIManager.Instance.OpenWindow<UIHotelCompleteController>(UIWindowType.Normal, static () =>
            StorageManager.Instance.InOneWrite(static () => Preferences.DeleteKey(ThanksDueKey))
        );
        return true;
    }

    private Room? NextOf(int roomId) =>
        !IsEventRoom(roomId) && GetRoom(roomId + 1) is { IsToBeContinuedRoomLevel: false } next ? next : null;
}
