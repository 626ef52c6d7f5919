/*
 * Connects the story to the rest of the game. Plug registers the start-up step, the two checks at
 * home, the table checks, the developer commands and the samples, and fills the delegates through
 * which the room code reaches the story. Scenes are played by DialogueModel and asked for by scene
 * number, while chapters are played by ChapterDialogueCtrl, which is initialised before each use
 * here. The helpers below Plug serve only the commands and samples.
 */
using Game.Common;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Guide;
using Game.Rooms;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Story;

/// <summary>The story of Gran's favourite guest, told from room to room.</summary>
[After("Rooms", because: "Its scenes open when a room is ready.")]
public sealed class StoryFeature : Feature
{
    private const int Arrival = 1;
    private const int FirstKeepsake = 12;
    private const int Letter = 93;
    private const int Island = 101;
    /// <summary>
    /// Unlike the numbers above, this is no scene: it goes out with the chapter trigger command.
    /// </summary>
    private const int FirstMap = 10001;

    private static DialogueModel Story => DialogueModel.Instance;

    public override void Plug(Sockets game)
    {
        game.AtStart("story", static () =>
        {
            // The order matters: RenumberLibrary asks the story which scenes were triggered, so
            // Init comes first. Both run before the checks at home, which would otherwise look for
            // the library's scenes under numbers that an older save does not have.
            Story.Init();
            StoryChecks.RenumberLibrary();
            RoomsPast.MarkSeen = StoryChecks.MarkSeen;
            // The id travels as text because moments are matched by a string value: room 4 asks
            // with "4", the same form that StoryChecks builds.
            RoomManager.Instance.TryShowDialogue = static (moment, id, onEnd) =>
                Story.TryShowDialogue((int)moment, $"{id}", onEnd);
        });
        game.AtHome("MissedDialogueCheck", StoryChecks.MissedDialogueCheck);
        game.AtHome("AfterIntroCgDialogueCheck", StoryChecks.AfterIntroCgDialogueCheck);
        game.HoldHomeWhile(static () => Story.CheckDialogueIsOpen());
        game.Check(StoryTables.CheckScenes);
        game.Check(StoryTables.CheckChapters);
        game.Commands("Lessons", Commands);
        game.Sample(UINameConst.DialogueUI, static () => Story.DebugShowDialogue(Arrival));
        game.Sample(UINameConst.DialogueUI + " keepsake", static () => ShowFrom(FirstKeepsake, line: 7));
        game.Sample(UINameConst.DialogueUI + " letter", static () => ShowFrom(Letter, line: 1));
        game.Sample(ChapterDialogueCtrl.WindowPath, static () =>
            StartChapters().EnterChapterDialogue(chapterId: 1, startExcuteSortId: 4)
        );
    }

    /// <summary>
    /// Inputs arrive as typed text. Scene numbers go through Scene, which refuses unknown ones
    /// before anything is played or cleared.
    /// </summary>
    private static IEnumerable<DebugCfg> Commands() =>
        [
            Closes("Start lessons by trigger", static (_, _) => StartTriggered()),
            Closes("Play a scene\nits number, as 42: the second of room 4", static (id, _) => Story.DebugShowDialogue(Scene(id))),
            new("Forget a scene\nnumber", static (id, _) => Story.DEBUG_Clear(Scene(id))),
            Closes("Scene effects", static (_, _) => ShowEffects()),
            Closes("Play a chapter\n1-3", static (id, _) =>
                StartChapters().EnterChapterDialogue(Number(id, 1, least: 1, most: 3), 1)
            ),
            Closes("Chapter trigger\nkind 1-3, level or map", static (kind, id) =>
            {
                // The controller is set up before the event goes out, since here the chapter is
                // started only by that event and not by a direct call.
                StartChapters();
                EventDispatcher.Tell(
                    EventEnum.CardPass_EnterChapterDialogue,
                    (ChapterTriggerType)Number(kind, (int)ChapterTriggerType.FristEnterMap),
                    Number(id, FirstMap)
                );
            }),
            Closes("Play the film", static (_, _) =>
            {
                // Clears the saved mark of the film before asking for it. The home music is
                // started from the callback, not right after the call.
                StorageManager.Instance.GetStorage<StorageHotel>().CommonData.PlayCG = false;
                CGVideoManager.Instance.TryStartCG(CGVideoManager.Instance.ShowSubtitles, static () =>
                    AudioManager.Instance.PlayMusic("home", loop: true)
                );
            }),
        ];

    /// <summary>
    /// Turns typed text into a scene number that the tables have. "42" gives 42 if
    /// DialogueChapterMap has that key; otherwise a FormatException with the number stops the
    /// command.
    /// </summary>
    private static int Scene(string input)
    {
        var id = Number(input);
        var isKnown = HotelConfigManager.Instance.DialogueChapterMap.ContainsKey(id);
        return isKnown ? id : throw new FormatException($"The story has no scene {id}.");
    }

    /// <summary>
    /// Opens a scene at a later line, so that a sample shows its keepsake or letter directly. The
    /// scene must be in the tables, because its list is passed on without a null check.
    /// </summary>
    private static void ShowFrom(int scene, int line) =>
        DialogueModel.Open(scene, Story.GetChapterDialogueList(scene)!, null, autoClose: true, line);

    private static ChapterDialogueCtrl StartChapters()
    {
        ChapterDialogueCtrl.Instance.Init();
        return ChapterDialogueCtrl.Instance;
    }

    // The outing to the island, with another effect on each line.
    private static void ShowEffects()
    {
        DialogueEffect[] effects =
        [
            DialogueEffect.Opening,
            DialogueEffect.BlackOut,
            DialogueEffect.BlackIn,
            DialogueEffect.WhiteIn,
        ];
        // Zip ends with the shorter list, so at most four lines are shown, one for each effect.
        // Each line is a new Dialogue because changing EffectType on the table's own row would
        // alter the real scene for the rest of the session. Fields that are not copied, such as
        // Keepsakes, keep their defaults.
        DialogueModel.Open(
            Island,
            [
                .. Story
                    .GetChapterDialogueList(Island)!
                    .Zip(effects, static (row, effect) => new Dialogue
                        {
                            EffectType = (int)effect,
                            Background = row.Background,
                            ModleLeft = row.ModleLeft,
                            LeftAnima = row.LeftAnima,
                            ModleRight = row.ModleRight,
                            RightAnima = row.RightAnima,
                            SpeakerPosition = row.SpeakerPosition,
                            ModleName = row.ModleName,
                            DialogueText = row.DialogueText,
                        }),
            ],
            null,
            autoClose: true
        );
    }

    /// <summary>
    /// Sets up chapters and guides, lets the guides look for one that is due, and then queues the
    /// very condition that the NewPlayerMail guide waits for. Type and parameter are read from its
    /// row, so a change in the table needs none here.
    /// </summary>
    private static void StartTriggered()
    {
        ChapterDialogueCtrl.Instance.Init();
        GameGuideCtrl.Instance.Init();
        GameGuideCtrl.Instance.CheckTiggerRunningGuide();
        var first = QZ7GameGuideManager.Instance.GetGuideConfig(QZ7GameGuideType.NewPlayerMail)!;
        EventDispatcher.Queue(new GameGuideTiggerEvent((GameGuideConditionTypeEnum)first.Condition1, first.Param1));
    }
}
