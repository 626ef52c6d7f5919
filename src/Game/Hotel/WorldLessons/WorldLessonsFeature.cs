/*
 * Connects the lesson manager to the rest of the game through the sockets, and holds no state
 * itself. Room events ask for lessons by name, the home checks let a begun lesson go on and keep
 * home waiting for it, and the developer commands replay, forget or switch off lessons. Most
 * requests go through CheckGuide or CheckContinue, which act only at the end of the frame; code
 * that needs the outcome at once must call the lessons directly.
 */
using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Sdk.Storage;
using static Game.Frame.DebugCfg;
using static Game.Hotel.HotelWorldGuideStepEnum;
using Step = Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Hotel;

/// <summary>The lessons around the hotel levels.</summary>
public sealed class WorldLessonsFeature : Feature
{
    private static HotelWorldGuideManager Lessons => HotelWorldGuideManager.Instance;

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
        {
            var rooms = RoomManager.Instance;
            // The first lesson gets the place, because its table entry holds LastPlace; the other
            // two hold level numbers, 11003 and 11004.
            rooms.NodeDialogueOver += static place =>
            {
                Lessons.CheckGuide(ChangeBGGoToGame, (int)place);
                Lessons.CheckGuide(AfterDecoGuide, ClientMgr.Instance.CurLevelId);
                Lessons.CheckGuide(Upgrade1, ClientMgr.Instance.CurLevelId);
            };
            rooms.TeachAfterSweep = static () => Lessons.CheckGuide(AfterCleanRoomGoToGame, ClientMgr.Instance.CurLevelId);
            rooms.ContinueLesson = static () => Lessons.CheckContinue();
        });
        game.AtStart("world lessons", static () => Lessons.Dispose());
        // With a mark left, a step hidden 3 seconds ago still holds home; after 5 seconds it no
        // longer does.
        game.HoldHomeWhile(static () => Lessons.HoldsHome);
        // A lesson that began in a hotel goes on here: later it would lie over the next window that she opens.
        game.AtHome("CheckWaitingLesson", static () =>
        {
            // Not Lessons.CheckContinue(), which waits for the end of the frame: the result below
            // would be read too early.
            foreach (var guide in Lessons.Guides)
                guide.CheckContinue();
            return Lessons.IsRunning;
        });
        game.OnRequest("CheckMapFinishGuide", CheckMapFinishGuide);
        game.Past(static _ =>
        {
            // SaveStep skips duplicates and the steps that are not to be saved.
            foreach (var guide in Lessons.Guides)
                Lessons.SaveStep(guide.GuideStep);
        });
        game.Sample(WorldLessonWindow.Path, static () =>
        {
            HomeBar.Show();
            // TryShowGuide refuses while lessons are off, and ignoreFinished lets a learned step
            // through.
            Lessons.OpenGuide = true;
            Lessons.TryShowGuide(WorldSteps.ToGoals(306)()!, ignoreFinished: true);
        });
        game.Commands("Lessons", static () =>
            [
                Closes("Give a world lesson\nname or number; it sets its stage, and may reset the lobby", static (name, _) =>
                    WorldRehearsal.Begin(Named(name))
                ),
                Closes("Replay a world lesson\nits number", static (number, _) =>
                {
                    var step = (Step)Number(number, least: int.MinValue);
                    // Removes the record first, since a learned step may be refused. A number
                    // without a lesson starts nothing.
                    Lessons.ClearStep(step);
                    Lessons.DebugDoGuide(step);
                }),
                new DebugCfg("Forget the world lessons", static (_, _) =>
                    StorageManager.Instance.GetStorage<StorageHotel>().GuiderStepArray.Clear()
                ),
                Closes("Turn the world lessons off", static (_, _) => Lessons.SwitchOff()),
                Closes("Turn all hotel lessons off", static (_, _) =>
                {
                    HotelGameGuideManager.Instance.SwitchOff();
                    Lessons.SwitchOff();
                }),
            ]
        );
    }

    // Always false, so the next steps follow. A lesson that has begun holds them back by itself.
    private static bool CheckMapFinishGuide()
    {
        var maps = HotelMapModel.Instance;
        var isPassed = maps.MarkPassAllNomalLevel;
        // Cleared at once, so one pass asks for these lessons only once.
        maps.MarkPassAllNomalLevel = false;
        if (isPassed)
            foreach (var step in (Step[])[PassMap1, PassMap2, PassMap3])
                Lessons.CheckGuide(step, ClientMgr.Instance.CurMapId);
        return false;
    }

    /// <summary>
    /// TryParse ignores case and also accepts any number, so GuideOf must confirm that a lesson
    /// exists.
    /// </summary>
    private static Step Named(string name) =>
        Enum.TryParse<Step>(name, true, out var step) && Lessons.GuideOf(step) is not null
            ? step
            : throw new FormatException(
                $"There is no world lesson '{name}'. Try {string.Join(", ", Lessons.Guides.Select(static guide => guide.GuideStep))}."
            );
}
