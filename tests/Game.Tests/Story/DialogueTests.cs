/*
 * Checks the spoken scenes: the words and figures of the real story table, which scene a moment
 * picks, how taps hurry a line, and what runs when a scene ends. Tests of the rules build their
 * own rows with Line, put them into the live table with Write and open them with Show or
 * TryShowDialogue. The callback given there raises the counter ends, which shows whether what
 * follows a scene ran exactly once. Words and figures are read from the open window, so those
 * helpers need a scene on the screen.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Story;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Tests.Story;

public sealed class DialogueTests : Scene
{
    private const int Slot = (int)DialogueTriggerType.OnSlotReward;

    /// <summary>
    /// How often the callback of a scene has run. The test framework makes a new instance for each
    /// case, so it starts at zero.
    /// </summary>
    private int ends;

    public DialogueTests()
        : base(withLessons: true) => Host.Step(0.1f);

    private static DialogueModel Story => DialogueModel.Instance;

    private static Dictionary<int, List<Dialogue>> Scenes => HotelConfigManager.Instance.DialogueChapterMap;

    private static GameObject Window => UIManager.Instance.GetOpenedWindowByPath(UINameConst.DialogueUI)!.Node;

    private static Label Words => Window.Find<Label>("Root/Dialog/DialogContent_Label")!;

    [Fact]
    public void EveryLineOfTheStoryIsSaidWholeByItsSpeakerInHerMood()
    {
        foreach (var (id, rows) in Scenes)
        {
            Story.DebugShowDialogue(id);
            foreach (var row in rows)
            {
                // Curtains and other effects come before the words.
                Host.Step(row.EffectType > 1 ? 3.2f : 1.6f);
                var (side, who, mood) =
                    row.SpeakerPosition == 0 ? ("Left", row.ModleLeft, row.LeftAnima) : ("Right", row.ModleRight, row.RightAnima);
                var figure = Assert.Single(Window.Find("Root/Character/" + side)!.GetBelow<Character>());
                // The text must fit at its full size; a scale below 1 would mean that it had been
                // shrunk to get in.
                Assert.Equal((DialogueController.Spoken(row.DialogueText), true, 1f), (Words.Text, Words.Fits, Words.FitScale));
                Assert.Equal((who, Color.White), (figure.Node.Name, figure.Tint));
                // Talking stands for the idle mood. A row that asks for another mood must show
                // that very animation.
                Assert.Equal(mood, figure.Current() == "talk" ? "idle" : figure.Current());
                Do($"text Dialog_{side}/Name_BG/Name_Label \"{DialogueController.Spoken(row.ModleName)}\"");
                Tap();
            }
            Host.Step(4);
            // A scene opened for debugging is not recorded as triggered, so the player would still
            // see it at its moment.
            Assert.False(Story.CheckDialogueIsOpen() || Story.IsChapterTriggered(id));
        }
        Assert.Empty(Lines);
    }

    /// <summary>The scene covers the counters of the screen, so it shows some of its own until the last coin has landed.</summary>
    [Fact]
    public void CoinsThatFlyAsASceneBeginsAreCountedInIt()
    {
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        // The coins are in the save before the reward window opens; what follows is about the
        // counter, which lags behind them.
        Gifts.Grant(ResourceId.Gold, 500);
        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Gold}|500"], sureCB: static () => Story.DebugShowDialogue(1));
        Do("wait 1\ntap SureBtn\nwait 0.7");
        var counter = Window.Find<Label>("Root/Counters/Bar/CoinButton/Root/CountText")!;
        // At 0.7 seconds after the tap the coins are in the air and the old number stands. At 2.5
        // seconds all 500 are counted, and two seconds later the counter is hidden again.
        Assert.Equal((true, $"{coins}"), (counter.Node.ActiveInTree, counter.Text));
        Host.Step(1.8f);
        Assert.Equal((true, $"{coins + 500}"), (counter.Node.ActiveInTree, counter.Text));
        Host.Step(2);
        Assert.False(counter.Node.ActiveInTree);
    }

    [Fact]
    public void ANewLevelOfReputationHasItsSceneBeforeAnythingGoesOn()
    {
        var fame = Game.Hotel.HotelReputationModel.Instance;
        var map = HotelConfigManager.Instance.HotelReputationMap.Keys.First();
        var line = Line("Famous");
        line.TriggerType = (int)DialogueTriggerType.OnReputationLvUp;
        // The key is the map and the level being reached: map 1 at level 1 would give "1_2".
        line.TriggerTypeNum = $"{map}_{fame.GetCurLv(map) + 1}";
        Write(901, line);
        // Exactly the experience that is missing, so the refresh below finds one new level.
        fame.SetMapRoomNodeExp(map, 1, 1, fame.GetToNextLvExp(map));
        fame.RefreshReputationUIAndReward(map, () => ends++);
        // The callback has to wait while the scene is open; it runs once the scene has been left.
        Assert.Equal((true, 0), (Story.CheckDialogueIsOpen(), ends));
        Do("key Escape\nwait 1");
        Assert.Equal(1, ends);
    }

    [Fact]
    public void ScenesOfOneMomentPlayInTurnAndTheNextTakesThePlaceOfAnOpenOne()
    {
        // The higher id is written first on purpose: the order in the table decides which scene
        // plays first, not the number.
        Write(902, Line("First"));
        Write(901, Line("Second"));
        // A scene without a number of its own does not answer to "0", but it does to null and to
        // an empty text, as the calls below show.
        Assert.False(Story.TryShowDialogue(Slot, "0", null));

        Assert.True(Show());
        Assert.Equal((true, false), (Story.IsChapterTriggered(902), Story.IsChapterTriggered(901)));
        Assert.True(Story.TryShowDialogue(Slot, "", null));
        Do("wait 2\ntext DialogContent_Label \"Second\"\nkey Escape\nwait 1");
        Assert.False(Show());
        // The one end belongs to the first scene, which was replaced. The last Show found nothing
        // left to play and must not call back.
        Assert.Equal(1, ends);

        // Forgetting what was triggered at this moment makes the first scene of the table due
        // again.
        Story.RemoveTriggeredDialogue(Slot, null);
        Assert.True(Show());
        Do("wait 2\ntext DialogContent_Label \"First\"");
    }

    /// <summary>
    /// A plain line, or one with an unknown effect, needs one tap to stand there whole. With a
    /// white or an opening effect the first tap ends the effect and the second fills in the words.
    /// </summary>
    [Theory]
    [InlineData(DialogueEffect.Normal, 1)]
    [InlineData((DialogueEffect)17, 1)]
    [InlineData(DialogueEffect.WhiteIn, 2)]
    [InlineData(DialogueEffect.Opening, 2)]
    public void TapsHurryALineBeforeTheyLeaveIt(DialogueEffect effect, int taps)
    {
        Write(901, Line("Quite a long first line", effect), Line("And another of some length"));
        Show();
        for (var i = 0; i < taps; i++)
            Tap();
        Assert.Equal("Quite a long first line", Words.Text);
        Assert.Equal(0, Window.Find("Root/Character")!.Anchored.Y);
        Assert.False(Window.Find("Root/WhiteIn")!.Active);

        // Nor do more quick taps leave it before she can have read it.
        Tap();
        Assert.Equal("Quite a long first line", Words.Text);
        // After this pause the same tap is accepted and leaves the line.
        Host.Step(0.6f);
        Tap();
        Host.Step(0.3f);
        // The second line has 26 characters, so at most 20 means that it is still being typed when
        // the next tap completes it.
        Assert.InRange(Words.Text.Length, 1, 20);
        Tap();
        Assert.Equal("And another of some length", Words.Text);
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData("read")]
    [InlineData("skip")]
    [InlineData("escape")]
    [InlineData("exit")]
    [InlineData("swept away")]
    [InlineData("replaced")]
    public void WhatFollowsASceneRunsOnceWhateverEndsIt(string way)
    {
        Write(901, Line("Good night", DialogueEffect.BlackOut));
        var exits = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.OnDialogueExit, _ => exits++);
        Show();
        Host.Step(2);
        // Most ways are tried twice in a row, since a second tap or key during the fade could run
        // the callback again.
        switch (way)
        {
            case "read":
                Tap();
                break;
            case "skip":
                Do("tap SkipButton\ntap 667 300\nkey Escape");
                break;
            case "escape":
                Do("key Escape\nkey Escape");
                break;
            case "exit":
                Story.ExitDialogue();
                Story.ExitDialogue();
                break;
            case "swept away":
                UIManager.Instance.ClearAllWindows();
                break;
            default:
                Story.DebugShowDialogue(1);
                break;
        }
        Host.Step(5);
        // One callback and one exit event for each way. Only the replaced scene leaves a window
        // open, that of its successor.
        Assert.Equal((1, 1, way == "replaced"), (ends, exits, Story.CheckDialogueIsOpen()));
        Assert.False(Story.TryResumeDialogue());
    }

    [Fact]
    public void ASceneThatDoesNotCloseItselfWaitsForItsOwner()
    {
        Write(901, Line("Stay"));
        // Without autoClose the callback runs when the last line is left, but the window stays
        // until ExitDialogue, which must not call back again.
        Story.TryShowDialogue(Slot, null, () => ends++, autoClose: false);
        Do("wait 2\ntap 667 300\ntap 667 300\nwait 1\nsee DialogContent_Label");
        Assert.Equal(1, ends);
        Story.ExitDialogue();
        Host.Step(1);
        Assert.Equal((1, false), (ends, Story.CheckDialogueIsOpen()));
    }

    [Theory]
    [InlineData("", "Welcome, dear guest!")]
    [InlineData("<b>Ann", "Welcome, <lt>b>Ann!")]
    public void ALineReadsWellWithAnyNameOrNone(string name, string line)
    {
        StorageManager.Instance.GetStorage<StorageHotel>().GameProfileData.NickName = name;
        Assert.Equal(line, DialogueController.Spoken("Welcome, #NAME#!"));
    }

    /// <summary>A line that is said when the slot machine has paid.</summary>
    private static Dialogue Line(string words, DialogueEffect effect = DialogueEffect.Normal) =>
        new()
        {
            TriggerType = Slot,
            EffectType = (int)effect,
            Background = ["backgrounds/home"],
            ModleLeft = "Owner",
            ModleName = "Josie",
            DialogueText = words,
        };

    /// <summary>Adds a scene to the table, behind the others.</summary>
    private static void Write(int id, params Dialogue[] rows)
    {
        // Rows are numbered from 1 in the order given, and they share the id under which the scene
        // is stored.
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].ChapterId = id;
            rows[i].DialogueId = i + 1;
        }
        Scenes[id] = [.. rows];
        // The model has to read the table again, or it would not know the new scene.
        Story.Init();
    }

    private bool Show() => Story.TryShowDialogue(Slot, null, () => ends++);

    private static void Tap() => Do("tap 667 300");
}
