using Game.Hotel;
using static Game.Events.Cooking.TutorialType;
using static Game.Hotel.BaseHotelWorldGuide;
using static Game.Hotel.WorldSteps;

namespace Game.Events.Cooking;

// Nothing in the game itself begins them: they are for tables, scripts, partners and the developer menu.
/// <summary>
/// The contest's three tours among the world lessons. They can be given anew in each run; its sheet "tutorial" names their words.
/// </summary>
internal static class WorldGuide
{
    /// <summary>The button at home.</summary>
    public static BaseHotelWorldGuide WorldGuide1() =>
        Tour(
            CookingModel.Guide1,
            Step(T1_1, "unlock", static text =>
                Point(text, UIEntrance.Get, static it => it.Node, static it => it.OnClickFromOutSide()).After(0.5f).LeadsAway()
            )
        );

    /// <summary>The cook book, then the stove.</summary>
    public static BaseHotelWorldGuide WorldGuide2() =>
        Tour(
            CookingModel.Guide2,
            Step(T2_1, "cookbook", static text => Show(text, UIMain.Get, static it => it.FindFristCookbook())),
            Step(
                T2_2,
                "cookbook",
                static text => Show(text, UIMain.Get, static it => it.GetCookBtn() ?? it.GetMiddleGroup()),
                static () => UIMain.Get()?.OnClickCookCall()
            )
        );

    /// <summary>The way out of the standings, and a last word.</summary>
    public static BaseHotelWorldGuide WorldGuide3() =>
        Tour(
            CookingModel.Guide3,
            Step(
                T2_3,
                "leaderboard",
                static text => Show(text, CookingModel.GetRank, static it => it.GetCloseBtn()),
                static () => CookingModel.GetRank()?.OnClose()
            ),
            Step(T2_4, "finish", Talk)
        );

    private static BaseHotelWorldGuide Tour(int number, params MakeStep[] steps) =>
        new((HotelWorldGuideStepEnum)number, HotelWorldCondition.None, 0, steps)
        {
            Stage = () => CookingModel.Instance.Debug_PrepareTour(number),
        };

    // The text is looked up when the step begins, because each run brings its own table.
    private static MakeStep Step(TutorialType words, string name, Func<int, MakeStep> kind, Action? tap = null) =>
        () =>
        {
            var make = kind(CookingModel.GetTutorialId(words));
            if (make() is not { } data)
                return null;
            // After what such a step does by itself come its own action and the report.
            return data with { callbackInside = data.callbackInside + tap + Report };

            void Report() => CookingModel.Tell(BIType.GuideShow, ("guide_name", "cooking_guide"), ("step", name));
        };
}
