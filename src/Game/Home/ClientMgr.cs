using Game.App;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Home;

/// <summary>Where the player stands between the hotel and its levels, and the ways home.</summary>
public sealed class ClientMgr : Singletion<ClientMgr>
{
    /// <summary>True from the entry into a level until it is left.</summary>
    public bool IsInTheGame { get; set; }

    /// <summary>A level is about to open.</summary>
    public bool IsStartPlay { get; set; }

    /// <summary>True until the player came home for the first time in this run.</summary>
    public bool IsFirstInRoom { get; set; } = true;

    /// <summary>A reward of a hotel level waits to be shown.</summary>
    public bool ShouldShowLevelReward
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward;
        set => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward = value;
    }

    /// <summary>Forgets the level: before a new sign-in.</summary>
    public void DisposeModel() => (IsInTheGame, IsFirstInRoom) = (false, true);

    /// <summary>From the sign-in home, through the loading screen.</summary>
    public void BeforeEnterHome() => SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);

    /// <summary>From a level home, behind the curtain; to play it again, straight on to its entry.</summary>
    public void QuitLevel(int passId, bool won, bool again = false) =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.Home, SceneType.Home, passId, won, again);
}
