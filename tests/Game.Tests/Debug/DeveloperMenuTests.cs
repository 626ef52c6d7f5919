/*
 * Drives the developer menu by scripts of keys, taps and expected texts, and by running its
 * commands directly through DebugModel. The first test runs as a normal player and shows that the
 * menu cannot be reached. Every other test begins with StartAsDeveloper, which resets the host and
 * starts the game with Debug on. Commands take their input as two texts, the contents of the
 * menu's two fields.
 */
using Engine;
using Game.App;
using Game.Debug;
using Game.Events.Race;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Debug;

public sealed class DeveloperMenuTests : Scene
{
    /// <summary>
    /// Looks the instance up at each use, so nothing is held across the reset in StartAsDeveloper.
    /// </summary>
    private static DebugModel Model => DebugModel.Instance;

    [Fact]
    public void APlayerHasNoMenuHoweverItIsAskedFor()
    {
        Do("wait 0.1");
        // Taken once the start has settled and compared at the end: neither the keys nor the
        // refused windows may change the save.
        var before = StorageManager.Instance.ToJson();
        Do("key F1\nkey F2\nkey F3\nkey F4\nkey T");
        string[] windows = [DebugUiController.Path, UIDebugPanelController.Path, UINameConst.UICameraDebug, RaceTrialWindow.Path];
        // Asks the window manager directly, past the keys, so a window has to refuse by itself and
        // not only lack its key.
        foreach (var path in windows)
            Assert.Null(UIManager.Instance.OpenWindow(path));
        Do("wait 0.1\ngone DebugButton\ngone GuiPanel");
        Assert.Null(Root.TryFind("Debug"));
        Assert.True(Model.CloseFPS);
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Equal(before, StorageManager.Instance.ToJson());
        Assert.Empty(Model.GetCfg());
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheCameraTurnsWhileItsButtonIsHeldAndIsPutBack()
    {
        StartAsDeveloper();
        var room = new GameObject("Room");
        // Stands in for a room, since the stage is empty: the window turns what hangs on the room
        // camera.
        room.Add<Engine.UI.Canvas>().Camera = Engine.UI.CanvasCamera.Room;
        UIManager.Instance.OpenWindow(UINameConst.UICameraDebug);
        Do("wait 0.5\nhold ButtonRotateLeft");
        // The turn shows as a narrower scale. Leaving the window has to bring it back to exactly
        // 1.
        Assert.InRange(room.Scale.X, 0.1f, 0.9f);
        Do("tap ButtonExit");
        Assert.Equal(1, room.Scale.X);
    }

    [Fact]
    public void AnOptionTakesTheNumberThatIsTyped()
    {
        StartAsDeveloper();
        // The search narrows the list to one option, whose field then takes the number. Return
        // commits it, and the status line repeats the option's title. The waits let the panel
        // rebuild between the steps.
        Do(
            """
            key F4
            wait 0.3
            tap " Search"
            type Slot points
            wait 0.3
            tap "SlotScore Field"
            type 100
            key Return
            wait 0.3
            text Bar/Status "Set: Slot points to add"
            """
        );
        Assert.Equal(100, DebugOptions.Current.SlotScore);
    }

    /// <summary>
    /// A command may stand on several tabs, so entries with the same title and the same method
    /// count once. What remains must have a unique name, as a search by name could otherwise hit
    /// the wrong command. The tabs Windows and Recorder are left out.
    /// </summary>
    [Fact]
    public void AllTabsAreInSightAndNoTitleStandsTwice()
    {
        StartAsDeveloper();
        Do("key F1\nwait 0.5");
        var tabs = DebugModel.Window!.Content1;
        Assert.Same(DebugModel.Window, Game.Events.Activity.Configure.GetDebugWin());
        Assert.True(tabs.Size.Y <= tabs.Parent!.Size.Y, "The tabs must be scrolled: join two.");
        // Scripts call a command by its name, whichever tab it stands on.
        Assert.Empty(
            Model
                .GetCfg()
                .Where(static tab => tab.TitleStr is not ("Windows" or "Recorder"))
                .SelectMany(static tab => tab.Cfg)
                .DistinctBy(static command => (command.TitleStr, command.ClickCallBack.Method))
                .CountBy(static command => command.Name)
                .Where(static title => title.Value > 1)
                .Select(static title => title.Key)
                .ToArray()
        );
    }

    [Theory]
    [InlineData(SceneType.CardPass)]
    [InlineData(SceneType.HotelGame)]
    public void RoomsAreResetAndEnteredOutOfALevel(SceneType level)
    {
        StartAsDeveloper();
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        Host.Step(5);
        if (level == SceneType.CardPass)
            LevelSamples.Open("20031");
        else
            Game.Hotel.HotelLevelStarter.Start(11005, []);
        Host.Step(5);
        // The spaces around the 9 have to be tolerated. A reset leaves the player in the level, as
        // the scene type checked next shows.
        DebugModel.Run(Model.Find("Reset all rooms").Single(), " 9 ", "");
        Host.Step(2);
        Assert.Equal(level, SceneFsm.mInstance.GetCurrSceneType());
        // This command does leave the level. The second field, 2, is the room in which the player
        // ends up.
        DebugModel.Run(Model.Find("Unlock and enter a room").Single(), "3", "2");
        Host.Step(8);
        Assert.Equal((SceneType.Home, 2), (SceneFsm.mInstance.GetCurrSceneType(), RoomManager.Instance.CurrentInRoom?.Id));
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMissingRoomIsUnlockedWhenItsDownloadEnds(bool lineBreaks)
    {
        StartAsDeveloper();
        // Room 3 is withheld at first, in one case with a line that breaks. In both cases the room
        // must be unlocked within the three seconds stepped below.
        LevelResVisiter.Instance.Source = new WithheldRoom(3, 1) { Breaks = lineBreaks };
        DebugModel.Run(Model.Find("Unlock a room").Single(), "3", "");
        // The command returns before the download ends, so the room is still locked at this point.
        Assert.False(RoomManager.Instance.IsRoomUnlock(3));
        Host.Step(3);
        Assert.True(RoomManager.Instance.IsRoomUnlock(3));
    }

    [Fact]
    public void UnlimitedEnergyMayLastForMonths()
    {
        StartAsDeveloper();
        DebugModel.Run(Model.Find("Set unlimited energy").Single(), "5000000", "");
        DebugOptions.Current._Add_Infinite_Energy();
        // The option adds 3600 to the 5000000 just set. The lower bound leaves 100 for the time
        // that runs meanwhile.
        Assert.InRange(UserData.Instance.GetRes(ResourceId.infinity_energy), 5_003_500, 5_003_600);
    }

    [Fact]
    public void ACommandGetsBothFieldsAndRefusesWhatItCannotUse()
    {
        StartAsDeveloper();
        // Field 1 holds the count and field 2 the item. Both reach the command, whose refusal
        // names the 9 from the second field.
        Do(
            """
            tap DebugButton
            tap "Levels tab"
            tap InputField1
            type 7
            tap InputField2
            type 9
            tap "Set item"
            text Answer "There is no item 9."
            """
        );
        // Only the item is replaced. The 7 typed before still stands in the first field and
        // becomes the amount.
        DebugModel.Window!.InputText2.Text = $"{ResourceId.WildCard}";
        Do("tap \"Set item\"\ntext Answer \"Done: Set item\"");
        Assert.Equal(7, UserData.Instance.GetRes(ResourceId.WildCard));
        DebugModel.Window.InputText1.Text = "-1";
        Do("tap \"Set coins\"\ntext Answer \"The number must be 0 or more.\"\nkey Escape\ngone DebugUi\nsee DebugButton");
        // Refused input is answered in the menu and leaves nothing in the log.
        Assert.Empty(Lines);
    }

    [Fact]
    public void ARefreshShowsOneTabAnewOrAllAndOnlyWhatIsKeptCanBeDeleted()
    {
        StartAsDeveloper();
        List<string> kept = ["Monday", "Tuesday"];
        // The function is asked again whenever the list is built, so a name that onDelete has
        // removed from kept is missing after the next refresh. Only the cells made from
        // DebugCfgStorage get a Delete button, and the cell is named by the part of the title
        // before the \n.
        Sockets.Instance.Commands("Snapshots", () =>
            [
                new DebugCfg("Plain", static (_, _) => { }),
                .. kept.Select(name => new DebugCfgStorage { TitleStr = name + "\\n12/24", onDelete = () => kept.Remove(name) }),
            ]
        );
        Do("key F1\ntap \"Snapshots tab\"\ngone Plain/Delete\ntap Monday/Delete");
        var menu = DebugModel.Window!;
        // A copy of the present cells, to tell later whether the same objects are still there or
        // new ones have been made.
        var tabs = menu.Content1.Children.ToArray();

        // With a tab's index only the content is rebuilt, and the tabs stay the same objects.
        Refresh(Model.m_storageCfgIndex);
        Assert.Equal(
            ["Plain", "Tuesday"],
            menu.Content.Children.Select(static cell => cell.Name).SkipWhile(static name => name != "Plain")
        );
        Assert.Equal(tabs, menu.Content1.Children);

        // An argument that is not an index rebuilds everything, returns to the first tab and logs
        // one line that names the event.
        Refresh("no index");
        Assert.Equal(
            Model.GetCfg()[0].Cfg.Select(static command => command.Name),
            menu.Content.Children.Select(static cell => cell.Name)
        );
        Assert.DoesNotContain(tabs[0], menu.Content1.Children);
        Assert.Contains(DebugModel.REFRESH_UI, Assert.Single(Lines));
        Lines.Clear();

        void Refresh(object argument)
        {
            // The event is queued, not handled at once, so a step has to follow before the result
            // can be seen.
            EventDispatcher.Queue(DebugModel.REFRESH_UI, argument);
            Host.Step(0.1f);
        }
    }

    [Fact]
    public void TheIndexIsMadeOnceAndOfTwinsOnlyTheFirstIsCommon()
    {
        StartAsDeveloper();
        var first = Model.Find("Set keys").Single();
        // Shares the title with the first command but has another method, so it is a command of
        // its own.
        var twin = new DebugCfg(first.TitleStr, static (_, _) => { });
        // Has to come before Init, which sorts the waiting commands into the index and empties
        // their list. A second Init keeps the same tabs.
        Model.AddDebugConfgList([first, twin]);
        Model.Init();
        var tabs = Model.Cfg;
        Model.Init();
        Assert.Same(tabs, Model.Cfg);
        Assert.Contains(first, Model.NewDebugConfig[DebugTabEnum.Common]);
        Assert.DoesNotContain(twin, Model.NewDebugConfig[DebugTabEnum.Common]);
        Assert.Single(Model.NewDebugConfig[DebugTabEnum.NotGroup], twin);
        Assert.Empty(Model.NewDebugCfgList);
    }

    /// <summary>
    /// The reset must come before the start. The short step lets the first frames run before a test
    /// sends its input.
    /// </summary>
    private static void StartAsDeveloper()
    {
        Host.Reset(1);
        GameProgram.Start(new GameOptions { EmptyStage = true, Debug = true });
        Host.Step(0.1f);
    }
}
