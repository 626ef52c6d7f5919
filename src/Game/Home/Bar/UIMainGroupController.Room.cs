/*
 * Keeps the room button in step with the furnished places of the current room. UpdateRoom sets
 * everything at once, while CheckRoomProgressFlow shows a gain with a flying star. Both share the
 * count last taken over, which decides whether there is a gain to show. InitRoomProgress must run
 * first, since it creates the slider and the chest.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Home;

// The room button: how far the room is, the chest that waits at its end, and the room that comes next.
public sealed partial class UIMainGroupController
{
    private const float FillSeconds = 0.5f;

    private UIProgress progress = null!;
    private RoomRewardBox rewardBox = null!;
    /// <summary>
    /// The furnished count last taken over. With 3 here and 4 in the room, the next check lets a
    /// star fly; if UpdateRoom has run in between, both are 4 and none flies.
    /// </summary>
    private int counted;

    public override void UpdateRoom()
    {
        if (RoomManager.Instance.CurrentInRoom is not { } room)
            return;
        counted = room.FurnishedCount;
        progress.SetData(counted, room.NodeCount, "{0}/{1}");
        ShowWhetherDone(room);
        var last = RoomManager.Instance.CurrentMaxUnlockRoom;
        // The picture is of the room after the highest unlocked one. When no such room is
        // configured, it stays with the highest.
        var next = DataVisiter.Instance.GetRoomCfg(last + 1) ?? DataVisiter.Instance.GetRoomCfg(last);
        if (next is not null)
            GetItem<Image>(RoomButton + "/Scene/Scene").Show($"MainRoomIcon/Main_RoomIcon_{next.RoomRes_id}");
    }

    public static void OnClickRoomList() => UIRoomListPanelController.Show();

    private void InitRoomProgress()
    {
        progress = new UIProgress(GetRoomListBtn, "Slider", "Content");
        rewardBox = new RoomRewardBox(GetItem(RoomButton + "/Box"));
        BindClick(RoomButton, OnClickRoomList);
        UpdateRoom();
    }

    private void ShowWhetherDone(Room room)
    {
        rewardBox.UpdateRoomInfo(room.Id);
        GetItem(RoomButton + "/Done").Active = room.FurnishedCount == room.NodeCount;
    }

    private void ListenToRoom()
    {
        AddEvent(EventEnum.OnEnterRoom, _ => UpdateRoom());
        // The sender may pass an action to go on with; without one it is null and the flow just
        // ends.
        AddEvent(EventEnum.OnCheckRoomProgress, message => StartRoutine(CheckRoomProgressFlow(message.Optional<Action>(0))));
    }

    /// <summary>The button comes down alone, and a star flies into it from the middle of the screen.</summary>
    private IEnumerator CheckRoomProgressFlow(Action? goOn)
    {
        if (RoomManager.Instance.CurrentInRoom is { } room && room.FurnishedCount != counted)
        {
            // Noted before the first wait, so that a second check during the flight finds no
            // difference and sends no second star.
            counted = room.FurnishedCount;
            BringAlone(GetRoomListBtn);
            var count = GetItem(RoomButton + "/Content");
            var pull = TransformFly.getControlType(Vector2.Zero, count.WorldPosition, TransformFly.ControlType.Left);
            var flight = new Flight("icons/star-badge", Vector2.Zero, count.CanvasPosition)
            {
                Target = count,
                Pull = pull * GameObject.WorldUnit,
                Seconds = 1,
                EndScale = 1,
                Stay = 0,
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "sfx_ui_Common_Coins_down",
            };
            EffectManager.Instance.Fly(flight);
            // The burst and the slider wait for the star to land, one second after it set out.
            yield return Wait.Seconds(flight.Seconds);
            EffectManager.PlayEffect("vfx_Star_reward", count.CanvasPosition);
            progress.AnimateTo(counted, FillSeconds);
        }
        // Reached without a gain or a room too, so that a sender who waits for it is not left
        // hanging. It does not wait for the slider's half second.
        goOn?.Invoke();
    }
}
