using System.Globalization;
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>
/// The goals of a level, as all its windows lay them out: a node for each kind of objective and for each mishap.
/// </summary>
public static class LevelGoals
{
    public static readonly eConditionType[] Objectives =
    [
        eConditionType.Money,
        eConditionType.Like,
        eConditionType.Satisfaction,
        eConditionType.MatchRoom,
    ];

    public static readonly eFaildConditionType[] Mishaps =
    [
        eFaildConditionType.MissGuest,
        eFaildConditionType.Drop,
        eFaildConditionType.MissOrder,
    ];

    private static readonly string[] Sentences =
    [
        "UI_level_goal_coin",
        "UI_level_goal_like",
        "UI_level_goal_smile",
        "UI_level_goal_roomtype",
    ];

    /// <summary>The goal as a sentence, such as "Earn 85 coins".</summary>
    public static string Sentence(eConditionType objective, int target) =>
        HotelWindows.Say(Sentences[Array.IndexOf(Objectives, objective)], $"{target:N0}");

    /// <summary>The goal without its number, such as "Earn bells".</summary>
    public static string Task(eConditionType objective) => Sentences[Array.IndexOf(Objectives, objective)] + "_task";

    public static string NodeOf(eConditionType objective) => $"Objective{(int)objective}";

    public static string NodeOf(eFaildConditionType mishap) => $"Goal{Array.IndexOf(Mishaps, mishap) + 1}";

    /// <summary>Shows the goals that the level has, each with a tick or a cross.</summary>
    public static void ShowOutcome(GameObject objectives, IHotelLevel level)
    {
        foreach (var objective in Objectives)
        {
            var card = objectives.Find($"MainObjective/{NodeOf(objective)}")!;
            Mark(card, objective == level.CompleteCondition, level.Current >= level.CompleteTarget);
            card.Find<Image>("Icon")!.Sprite = HotelUtils.GetMainObjectiveSprite(objective);
            card.Find<Label>("Count")!.Text = string.Create(
                CultureInfo.InvariantCulture,
                $"{level.Current:N0}/{level.CompleteTarget:N0}"
            );
        }
        foreach (var mishap in Mishaps)
            Mark(objectives.Find(NodeOf(mishap))!, level.FaildConditions.Contains(mishap), !level.FaildReason.Contains(mishap));
    }

    private static void Mark(GameObject card, bool isShown, bool isMet)
    {
        card.Active = isShown;
        card.Find("Yes")!.Active = isMet;
        card.Find("No")!.Active = !isMet;
    }
}
