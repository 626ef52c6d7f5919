using System.Collections;
using Engine;
using Game.Frame;
using Game.Guide;

namespace Game.Events.Cooking;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CookingModel
{
    public static string? UPPER_UNDERLINE_2_UpperCamelCase(string? text) => HotelBI.UPPER_UNDERLINE_2_UpperCamelCase(text);

    public static long HourToMilliSeconds(int hour) => Race.Model.HourToMilliSeconds(hour);

    public bool CheckAutoPop()
    {
        if (!IsActivityInRewardWithRes())
            return false;
        Tell(BIType.PopShow, ("pop_name", BIActivityType));
        return true;
    }

    /// <summary>A step that waits so many seconds, or for the end of the frame, and then calls.</summary>
    public static IEnumerator DelayCall(float t, Action? call)
    {
        yield return t > 0 ? Wait.Seconds(t) : Wait.EndOfFrame;
        call?.Invoke();
    }

    /// <summary>Starts a lesson once the screen is still. <paramref name="preGuide"/> is ignored.</summary>
    public IEnumerator DOGuide(QZ7GameGuideType guide, QZ7GameGuideType preGuide, Action? readyAction) =>
        Teach(guide, readyAction);

    public void AddLevel() => Kitchen.AddLevel();

    public bool IsUnlockCookBook(int id) => CookbookDic.TryGetValue(id, out var recipe) && Kitchen.IsUnlocked(recipe);

    public bool IsMaxlevel() => Kitchen.IsMaxlevel;

    public int GetUpgradeNextLevelGoal() => GetLevelGoal(Kitchen.Level + 1);

    /// <summary>On the top level the goal of the last one, whatever level is asked for.</summary>
    public int GetLevelGoal(int level) => IsMaxlevel() ? ConfigBase!.UpgradeGoals[^1] : Kitchen.GoalOf(level);
}
