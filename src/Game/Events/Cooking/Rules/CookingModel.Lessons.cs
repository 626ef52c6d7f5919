using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Events.Cooking;

// The lessons that lead the player to the kitchen, and through it.
public sealed partial class CookingModel
{
    // The contest's tours among the world lessons. All other lessons here are those of the card game.
    public const int Guide1 = (int)HotelWorldGuideStepEnum.WorldGuide_MarchCooking2022_1;
    public const int Guide2 = (int)HotelWorldGuideStepEnum.WorldGuide_MarchCooking2022_2;
    public const int Guide3 = (int)HotelWorldGuideStepEnum.WorldGuide_MarchCooking2022_3;

    // Until the home bar is back, and a short pause after it.
    private const float BarSeconds = 0.5f;
    private const float RestSeconds = 0.2f;

    /// <summary>Whether the lesson at the stove is still to come.</summary>
    public bool IsFirstDishDue =>
        IsActivityOpenedWithRes() && Kitchen.Score == 0 && Guides.CheckDoGuide(CookingActivityShowMenu, CookingActivityEnter);

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public static int GetTutorialId(TutorialType type)
    {
        var row = ConfigMgr.TutorialList.Find(row => $"{type}".Equals(row.Id, StringComparison.OrdinalIgnoreCase));
        if (row is null)
            Log.Error($"the tutorial of type:{type} cannot be found");
        return row?.TutorialId ?? 0;
    }

    /// <summary>Continues the lesson at the stove, once the fridge has everything for the first dish.</summary>
    public static void TeachCooking()
    {
        if (!Guides.DoGuide(CookingActivityShowMenu, CookingActivityEnter))
            Guides.DoGuide(CookingActivityCooking, CookingActivityShowMenu);
    }

    /// <summary>Begins the lesson on the standings, which have just stopped moving.</summary>
    public void OnRankChanged()
    {
        if (!Guides.CheckDoGuide(CookingActivityCloseRank))
            return;
        StartRoutine(Teach(CookingActivityCloseRank));
        EventDispatcher.Queue(EventEnum.SHOWCOOKINGRANKGUIDE);
    }

    // Starts a lesson once the screen is still, and blocks all touches until then.
    private static IEnumerator Teach(QZ7GameGuideType lesson, Action? ready = null)
    {
        UIMask.Enable(true);
        // The mask must go even if the caller's action throws, because it blocks the back key too.
        try
        {
            yield return Wait.EndOfFrame;
            if (HomeBar.Instance is { IsOut: true })
                yield return Wait.Seconds(BarSeconds);
            if (Guides.CheckDoGuide(lesson))
            {
                yield return Wait.Seconds(RestSeconds);
                ready?.Invoke();
            }
            yield return Wait.EndOfFrame;
            Guides.DoGuide(lesson);
        }
        finally
        {
            UIMask.Enable(false);
        }
    }

    /// <summary>The step at home: scrolls the button into sight for the lesson about it.</summary>
    public bool Check()
    {
        if (!CheckGuide() || !HomeLessons.MakeWayFor(CookingActivityEnter))
            return false;
        HomeBar.Instance?.RefreshLeftBtnPosToMiddle(HomeBar.ButtonType.MarchCooking2022, null);
        return true;
    }

    public bool CheckGuide() => IsActivityOpenedWithRes() && UIEntrance.Get() && Guides.CheckDoMainUIGuide(CookingActivityEnter);

    /// <summary>Whether the player has played some levels without opening the kitchen.</summary>
    public bool CheckEntranceTipShow() =>
        IsActivityOpenedWithRes()
        && UIEntrance.Get()
        && CardPassModle.LevelsWon >= GetData().LastEnterLevel + ConfigBase!.EntranceTips;

    /// <summary>Called when the player opens the kitchen. For the lesson she gets one bag of ingredients, once.</summary>
    public void Enter()
    {
        GetData().LastEnterLevel = CardPassModle.LevelsWon;
        Guides.SetState(CookingActivityEnter, QZ7GuideState.Over);
        if (IsFirstDishDue)
        {
            var hasFood = FoodBagCount > 0 || CanCook(CookbookDic[Kitchen.FirstRecipe]);
            Guides.Equip(CookingActivityShowMenu, hasFood, () => FoodBagCount = 1);
        }
        Tell(BIType.ScrShow, ("scr_name", "cooking_scr"));
    }
}
