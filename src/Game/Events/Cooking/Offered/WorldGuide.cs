using Game.Hotel;
using static Game.Events.Cooking.TutorialType;
using static Game.Hotel.BaseHotelWorldGuide;

namespace Game.Events.Cooking;

// Nothing in the game itself begins them: they are for tables, scripts, partners and the developer menu.
/// <summary>
/// The contest's three tours among the world lessons. They can be given anew in each run; its sheet "tutorial" names their words.
/// </summary>
internal static class WorldGuide
{
    /// <summary>The button at home.</summary>
    public static BaseHotelWorldGuide WorldGuide1() =>
        Tour(CookingModel.Guide1, static () =>
            UIEntrance.Get() is { } button
                ? Step(T1_1, button.OnClickFromOutSide + Said("unlock")) with
                {
                    target = button.Node,
                    hasCircle = true,
                    radiusScale = 0.45f,
                    canTouchAnywhere2FinishCurrentSubStep = false,
                }
                : null
        );

    /// <summary>The cook book, then the stove.</summary>
    public static BaseHotelWorldGuide WorldGuide2() =>
        Tour(
            CookingModel.Guide2,
            static () =>
                UIMain.Get() is { } kitchen
                    ? Step(T2_1, null, Said("cookbook")) with
                    {
                        target = kitchen.FindFristCookbook(),
                        hasCircle = true,
                    }
                    : null,
            static () =>
                UIMain.Get() is { } kitchen
                    ? Step(T2_2, kitchen.OnClickCookCall, Said("cookbook")) with
                    {
                        target = kitchen.GetCookBtn(),
                        showArrow = false,
                        hasCircle = true,
                        radiusScale = 0.55f,
                    }
                    : null
        );

    /// <summary>The way out of the standings, and a last word.</summary>
    public static BaseHotelWorldGuide WorldGuide3() =>
        Tour(
            CookingModel.Guide3,
            static () =>
                CookingModel.GetRank() is { } standings
                    ? Step(T2_3, standings.OnClose + Said("leaderboard")) with
                    {
                        target = standings.GetCloseBtn(),
                        showArrow = false,
                        hasCircle = true,
                        radiusScale = 1,
                    }
                    : null,
            static () => Step(T2_4, Said("finish")) with { showArrow = false, radiusScale = 0 }
        );

    private static BaseHotelWorldGuide Tour(int number, params MakeStep[] steps) =>
        new((HotelWorldGuideStepEnum)number, HotelWorldCondition.None, 0, steps)
        {
            Stage = () => CookingModel.Instance.Debug_PrepareTour(number),
        };

    // Made when the step begins, because each run brings its own table of words.
    private static HotelWorldGuideData Step(TutorialType words, Action? inside, Action? outside = null) =>
        new()
        {
            tutorialId = CookingModel.GetTutorialId(words),
            canTouchAnywhere2FinishCurrentSubStep = true,
            callbackInside = inside,
            callbackOutside = outside,
        };

    private static Action Said(string step) =>
        () => CookingModel.Tell(BIType.GuideShow, ("guide_name", "cooking_guide"), ("step", step));
}
