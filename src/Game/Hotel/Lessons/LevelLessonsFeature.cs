/*
 * Connects the level lessons to the game: their tables, a check of those tables, the listener that
 * passes guide events to the lesson manager, a sample of the window and the debug commands. Plug
 * registers all of this, and most of it runs later as callbacks. Check looks for rows that would
 * leave a player stuck, such as a step that nothing can end.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using static Game.Frame.DebugCfg;
using static Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

/// <summary>The lessons inside hotel levels.</summary>
public sealed class LevelLessonsFeature : Feature
{
    private static HotelGGConfigManager Tables => HotelGGConfigManager.Instance;

    private static HotelGameGuideManager Lessons => HotelGameGuideManager.Instance;

    public override void Plug(Sockets game)
    {
        game.Table(Tables);
        game.Check(Check);
        game.AtLaunch(static () =>
            EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_EVENT, static news => Lessons.OnGameEvent(news))
        );
        game.Past(static _ => Tables.GuideGroups.ForEach(static group => Lessons.SaveGameGuide(group.Id, true)));
        game.Sample(HotelLessonWindow.Path, static () =>
        {
            // The table must hold at least one step with an arrow, or there is no step to show
            // here.
            var data = new HotelStepData(Tables.GuideSteps.Find(static step => step.HasArrow)!, new Vector2(-310, -100));
            Lessons.InitMask(data);
            Lessons.InitArrow(data);
            HotelLessonWindow.I?.Say(data.step);
        });
        game.Command("Lessons", "Give the hotel levels' lessons again", static (_, _) =>
        {
            Tables.GuideGroups.ForEach(static group => Lessons.ClearGameGuide(group.Id));
            Lessons.OpenGuide = true;
        });
        game.Commands("Lessons", static () =>
            [Closes("Turn the hotel levels' lessons off", static (_, _) => Lessons.SwitchOff())]
        );
    }

    private static void Check(ConfigCheck check)
    {
        check.Each(Tables, "group", Tables.GuideGroups, group =>
        {
            check.Above("Id", group.Id);
            if (!Tables.GuideSteps.Exists(step => step.GroupId == group.Id))
                check.Fault("has no steps");
            // AreaList needs a partner for each food, but may be filled freely when there are no
            // foods.
            if (group.FoodList.Count > 0)
                check.Paired("AreaList", group.AreaList.Count, "FoodList", group.FoodList.Count);
        });
        HashSet<int> lessons = [.. Tables.GuideGroups.Select(static group => group.Id)];
        check.Each(
            Tables,
            "step",
            Tables.GuideSteps,
            static step => step.StepId,
            step =>
            {
                var finish = (HotelGGEventTypeEnum)step.FinishType;
                // Touches are reported by the mask, so TouchAny needs one and TouchHole also needs
                // a hole in it. A TouchHole step with radius 0 is a fault, unless a DelayEndTime
                // such as 5 ends it anyway.
                var ends = finish switch
                {
                    TouchAny => step.HasMask,
                    TouchHole => step is { HasMask: true, HoleRadius: > 0 },
                    _ => finish == Immediately || LessonEvents.EndsStep(finish),
                };
                if (!ends && step.DelayEndTime <= 0)
                    check.Fault("can never end");
                if (step.DialogKey.Length > 0)
                    check.Text(step.DialogKey);
                check.Known("lesson", lessons, step.GroupId);
            }
        );
    }
}
