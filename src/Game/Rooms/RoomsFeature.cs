/*
 * Connects the rooms to the game's launch, start and home steps, and registers their config check,
 * commands and samples. Plug only hands over callbacks; the work happens when the game calls them.
 */
using Game.Frame;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Rooms;

/// <summary>The hotel's rooms: home is the one that the player is restoring.</summary>
[After("Cards", because: "A ready-made player has furnished them with the stars that her levels brought.")]
public sealed class RoomsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtLaunch(RoomStatistics.Begin);
        // The order matters: TryFix goes ahead of Init, which reads the saved current room,
        // replaces it if it has no start node, and unlocks the first room.
        game.AtStart("rooms", static () =>
        {
            StorageHomeFixer.TryFix();
            RoomManager.Instance.Init();
            HotelAudioModel.Instance.Init();
            EffectManager.Instance.ExpEffectOf = RoomSteps.ExpTrail;
        });
        game.AtHome("CheckRoomReward", static () => RoomManager.Instance.ResumeCompletion());
        game.AtHome("NewMapUnlock", static () => RoomManager.Instance.UnLockNewRoomCheck());
        game.Check(RoomTables.Check);
        game.Past(RoomsPast.Make);
        game.Commands("Home", RoomCommands.All);
        game.Sample(
            UINameConst.UIHomeComplete,
            TourFeature.InFinale(static () =>
                UIManager.Instance.OpenWindow<UIHomeCompleteController>(UIWindowType.Normal)?.InitBluePrint(1)
            )
        );
    }
}
