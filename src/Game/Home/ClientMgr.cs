using Game.Ads;
using Game.Cards.Level;
using Game.Frame;
using Game.Rooms.Decorating;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Home;

/// <summary>Where the player stands between the hotel and its levels, and the ways home.</summary>
public sealed partial class ClientMgr : Singletion<ClientMgr>
{
    private (int Coins, int Stars) left;

    private static (int Coins, int Stars) Owned =>
        (UserData.Instance.GetRes(ResourceId.Gold), UserData.Instance.GetRes(ResourceId.Star));

    /// <summary>True from the entry into a level until it is left.</summary>
    public bool IsInTheGame { get; set; }

    /// <summary>A level is about to open.</summary>
    public bool IsStartPlay { get; set; }

    /// <summary>True until the player came home for the first time in this run.</summary>
    public bool IsFirstInRoom { get; set; } = true;

    /// <summary>A room stands, and takes taps.</summary>
    public bool IsMainUIReady => UIDecorationMainController.I is not null;

    /// <summary>A new player has had her welcome; whoever greets her at home clears it.</summary>
    public bool FirstEnterGame { get; set; }

    /// <summary>A reward of a hotel level waits to be shown.</summary>
    public bool ShouldShowLevelReward
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward;
        set => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward = value;
    }

    /// <summary>The player comes home from a level that moved them on.</summary>
    public bool HasWon =>
        SceneFsm.mInstance.GetPreSceneType() == SceneType.CardPass && SolitaireClientManager.Instance.IsPassLevel;

    /// <summary>The index of the card level that the player stands at.</summary>
    public int GetCurrentSolitaireLevelId() => StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel;

    /// <summary>Remembers what the player owns when a level begins and its price is paid.</summary>
    public void BeginLevel() => left = Owned;

    /// <summary>What has come in since the level began.</summary>
    public (int Coins, int Stars) TakeWinnings()
    {
        var (now, before) = (Owned, left);
        left = now;
        return (now.Coins - before.Coins, now.Stars - before.Stars);
    }

    /// <summary>Forgets the level: before a new sign-in.</summary>
    public void DisposeModel()
    {
        DropMap();
        (IsInTheGame, IsFirstInRoom) = (false, true);
    }

    /// <summary>From the sign-in home, through the loading screen.</summary>
    public void BeforeEnterHome()
    {
        foreach (var work in Sockets.Instance.Arrivals)
            new StartStep("before home", work).Run();
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);
    }

    /// <summary>From a level home, behind the curtain; with the index of a level straight on to its entry.</summary>
    /// <remarks>Who has just watched the level's video (<paramref name="isPlayRV"/>) meets no advert on the way.</remarks>
    public void QuitLevel(int passId, bool won, bool isPlayRV = false, int? again = null)
    {
        // An event may have begun or ended during the level.
        EventDispatcher.Instance.DispatchEvent(new ActivityUpdateEvent());
        if (!isPlayRV)
        {
            AdLogicManager.Instance.specialOrder = false;
            AdLogicManager.Instance.TryShowInterstitial(InterstitialEnumeration.E_CardPassSuccess);
        }
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.Home,
            static () => CommonEvent.DispatchEvent(EventEnum.HotelLevelQuit),
            SceneType.Home,
            passId,
            won,
            again ?? -1
        );
    }
}
