using System.Globalization;
using Engine;
using Engine.UI;
using Game.Config;

namespace Game.Hotel;

/// <summary>
/// The goals of a level, as all its windows lay them out: a node for each kind of objective and for each mishap.
/// </summary>
public static class LevelGoals
{
    public static readonly eFaildConditionType[] Mishaps =
    [
        eFaildConditionType.MissGuest,
        eFaildConditionType.Drop,
        eFaildConditionType.MissOrder,
    ];

    // Each goal's sentence; with "_task" behind the key it lacks the number, with "_desc" it explains the goal.
    private static readonly Dictionary<eConditionType, string> Sentences = new()
    {
        [eConditionType.Money] = "UI_level_goal_coin",
        [eConditionType.Like] = "UI_level_goal_like",
        [eConditionType.Satisfaction] = "UI_level_goal_smile",
        [eConditionType.MatchRoom] = "UI_level_goal_roomtype",
    };

    public static IEnumerable<eConditionType> Objectives => Sentences.Keys;

    /// <summary>The goal as a sentence, such as "Earn 85 coins".</summary>
    public static string Sentence(eConditionType objective, int target) => LocalizationManager.Say(Sentences[objective], target);

    /// <summary>The key of the goal without its number, such as "Earn bells".</summary>
    public static string Task(eConditionType objective) => Sentences[objective] + "_task";

    /// <summary>The key of what the goal means, as tips take it; empty for none.</summary>
    public static string Tip(eConditionType objective) => Sentences.TryGetValue(objective, out var key) ? $"&key.{key}_desc" : "";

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
                $"{level.Current}/{level.CompleteTarget}"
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
