/*
 * Checks what happens when the last place of a room is furnished, and how the next room is
 * entered. The tests write purchases straight into the room's record or call RoomManager, then let
 * time pass through player.Do or Watch. Watch also opens the reward chest, without which the
 * completion would stand still. State is read through Rooms after a kill or restart, so that it
 * comes from the reloaded game.
 */
using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Rooms;

public sealed class RoomCompletionTests : IDisposable
{
    private const int LastPlace = 300118;

    private readonly Player player = new();

    private static RoomManager Rooms => RoomManager.Instance;

    public void Dispose() => player.Dispose();

    // The plan is on screen; the furniture falls; the chest is open; she is on her way to the next room.
    [Theory]
    [InlineData(0.5f)]
    [InlineData(6)]
    [InlineData(12)]
    [InlineData(14.2f)]
    [InlineData(40)]
    public void TheChestIsPaidOnceAndTheNextRoomOpensWheneverTheGameIsKilled(float after)
    {
        var lobby = Rooms.CurrentInRoom!;
        var coins = Player.Owns.Coins;
        // Read from the configuration before anything is completed. Single demands exactly one
        // entry of gold in the reward.
        var chest = Reward.Parse(lobby.Data.RoomConfig.CompleteRewards).Single(reward => reward.Item.Id == ResourceId.Gold).Count;
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.Furnish(lobby, 11);
            lobby.Data.BuyNodeSuccess(LastPlace);
            lobby.BuyItem(LastPlace, $"{LastPlace}_2");
        });
        var wentOn = 0;
        Action goOn = () => wentOn++;
        // Stands in for the event that a purchase in the room sends. IsCompleting is checked
        // directly afterwards, so the completion must begin during this call.
        EventDispatcher.Tell(EventEnum.ONNodeFirstPurchasedDialogue, 1, LastPlace, goOn);
        Assert.True(Rooms.IsCompleting);
        Watch(after);
        // The caller is let go early: even after half a second it has been called back, and after
        // 40 seconds still once.
        Assert.Equal(1, wentOn);

        player.Kill();
        Watch(40);
        // Wherever the kill fell, the sum must be the old coins plus one chest. At 40 seconds the
        // chest was already paid before the kill, at 0.5 it is paid after it.
        Assert.Equal(
            (2, coins + chest, $"{LastPlace}_2"),
            (Rooms.CurrentInRoom?.Id, Player.Owns.Coins, Rooms.GetRoom(1)!.Data.GetNodeSelectedItemId(LastPlace))
        );
    }

    [Fact]
    public void APlaceThatWaitsForItsDesignHoldsTheRoomBack()
    {
        RoomsPast.Furnish(Rooms.CurrentInRoom!, 11);
        // Buys the last place without choosing a design. Even after a restart, the room must not
        // complete itself.
        Rooms.CurrentInRoom!.Data.BuyNodeSuccess(LastPlace);
        player.Restart();
        Watch(5);
        Assert.Equal((1, 1, false), (Rooms.CurrentInRoom.Id, Rooms.CurrentMaxUnlockRoom, Rooms.IsCompleting));
    }

    [Fact]
    public void ANewRoomBeginsWithItsSceneOnceTheShipHasGoneAndTheBarComesAlsoWithoutOne()
    {
        var scenes = new List<(RoomScene Moment, bool IsHidden, bool IsBarOut)>();
        Rooms.TryShowDialogue = (moment, _, _) =>
        {
            scenes.Add((moment, Curtain.HidesScene, HomeBar.Instance!.IsOut));
            // Says that there is no scene, so the bar has to come without waiting for an end.
            return false;
        };
        Rooms.UnLockRoom(2);
        Rooms.EnterNormalRoomFromHomeState(2);
        player.Do("wait 9\nsee BtnNextGoToLevel");
        Assert.Equal([(RoomScene.OnRoomUnlockEnter, false, true)], scenes);
    }

    [Fact]
    public void ARoomWithoutPicturesSaysSoAndLeadsBackToTheLastGoodOne()
    {
        DataVisiter.Instance.GetRoomCfg(2)!.RoomRes_id = 404;
        Rooms.UnLockRoom(2);
        Rooms.EnterNormalRoomFromHomeState(2, showCutScene: false);
        player.Do("wait-for Notice(Clone)\nwait 0.5");
        // The stored room is already 1 again while the notice is open, so a kill at this point
        // would not lead back into the broken room.
        Assert.Equal(1, Rooms.GetCurrentStorageRoomId());
        player.Do("tap YesButton\nwait 3\nsee BtnNextGoToLevel");
        Assert.Equal((1, 0), (Rooms.CurrentInRoom?.Id, UIManager.Instance.Stack.Count));
    }

    // The player opens the chest two seconds after it has appeared.
    private void Watch(float seconds)
    {
        var end = Time.RealNow + seconds;
        var waited = 0;
        while (Time.RealNow < end)
        {
            if (UIManager.Instance.Stack is [.., CommonRewardWindow])
            {
                waited++;
                // Steps last 0.1 seconds, so 20 of them make two seconds. If the window is still
                // open, it is tapped again two seconds later.
                if (waited % 20 == 0)
                    player.Do("tap SureBtn");
            }
            player.Do("wait 0.1");
        }
    }
}
