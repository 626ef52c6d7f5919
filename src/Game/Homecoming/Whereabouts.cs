using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Homecoming;

/// <summary>Where the player is between her home and the levels of either game, and the ways home.</summary>
public sealed partial class Whereabouts : Singletion<Whereabouts>
{
    private int starsBefore;

    /// <summary>True from the entry into a level until it is left.</summary>
    public bool IsInTheGame { get; set; }

    /// <summary>True while a level is about to open.</summary>
    public bool IsStartPlay { get; set; }

    /// <summary>True from the entry into the room until the steps at home begin.</summary>
    public bool IsComingHome { get; set; }

    /// <summary>True until the player came home for the first time in this run.</summary>
    public bool IsFirstInRoom { get; set; } = true;

    /// <summary>True after the welcome of a new player, until the step that greets her at home has cleared it.</summary>
    public bool FirstEnterGame { get; set; }

    /// <summary>A reward of a hotel level waits to be shown.</summary>
    public bool ShouldShowLevelReward
    {
        get => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward;
        set => StorageManager.Instance.GetStorage<StorageHotel>().ShouldShowLevelReward = value;
    }

    /// <summary>Remembers how many stars the player owns when a level begins.</summary>
    public void BeginLevel() => starsBefore = UserData.Instance.GetRes(ResourceId.Star);

    /// <summary>The stars that have come in since the level began.</summary>
    public int TakeStarsWon()
    {
        var now = UserData.Instance.GetRes(ResourceId.Star);
        var before = starsBefore;
        starsBefore = now;
        return now - before;
    }

    /// <summary>Forgets the level: before a new sign-in.</summary>
    public void Forget()
    {
        IsInTheGame = false;
        IsFirstInRoom = true;
    }

    /// <summary>Begins again at the title picture: tables and models are made anew.</summary>
    public static void Restart()
    {
        SceneFsm.mInstance.ClientInited = false;
        UIManager.Instance.CloseAllOpenWindows();
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Login);
    }

    /// <summary>From the sign-in home, through the loading screen.</summary>
    public void BeforeEnterHome() => SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);

    /// <summary>Runs what features do after each sign-in.</summary>
    public static void PrepareHome()
    {
        foreach (var work in Sockets.Instance.Arrivals)
            new StartStep("before home", work).Run();
    }

    /// <summary>On the way home: opens something there, once the curtain is up.</summary>
    public static void WhenHome(Action open)
    {
        var events = new EventListeners();
        events.Add<SceneType>(EventEnum.OnTransSceneEnd, scene =>
        {
            if (scene != SceneType.Home)
                return;
            events.RemoveAll();
            open();
        });
    }

    /// <summary>
    /// From a level home, behind the curtain. With <paramref name="again"/>, the index of a level, its entry opens there.
    /// </summary>
    /// <remarks>After the level's video (<paramref name="isPlayRV"/>) no advert is shown on the way.</remarks>
    public void QuitLevel(int passId, bool won, bool isPlayRV = false, int? again = null)
    {
        // An event may have begun or ended during the level.
        EventDispatcher.Queue(new ActivityUpdateEvent());
        if (!isPlayRV)
            foreach (var show in Sockets.Instance.LevelBreaks)
                show();
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.Home,
            static () => EventDispatcher.Queue(EventEnum.HotelLevelQuit),
            SceneType.Home,
            passId,
            won,
            again ?? -1
        );
    }
}
