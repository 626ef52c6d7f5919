using Game.Guide;
using static Game.Events.Cooking.TutorialType;

namespace Game.Events.Cooking;

/// <summary>One of the contest's three short tours. The sheet "tutorial" names the lesson of each step; one leads on to the next.</summary>
public sealed record WorldGuide(int GuideStep, params TutorialType[] Steps)
{
    /// <summary>The button at home.</summary>
    public static WorldGuide WorldGuide1 { get; } = new(CookingModel.Guide1, T1_1);

    /// <summary>The cook book, then the stove.</summary>
    public static WorldGuide WorldGuide2 { get; } = new(CookingModel.Guide2, T2_1, T2_2);

    /// <summary>The standings, then their prize.</summary>
    public static WorldGuide WorldGuide3 { get; } = new(CookingModel.Guide3, T2_3, T2_4);

    public static IReadOnlyList<WorldGuide> All { get; } = [WorldGuide1, WorldGuide2, WorldGuide3];

    public bool IsFinished => !Lessons.Any(QZ7GameGuideManager.Instance.CheckHomeGuide);

    private IEnumerable<QZ7GameGuideType> Lessons => Steps.Select(static step => (QZ7GameGuideType)CookingModel.GetTutorialId(step));

    /// <summary>Goes on with the first step that she has not learned; false when there is none to give.</summary>
    public bool CheckGuide() => QZ7GameGuideManager.Instance.DoGuide(Lessons.FirstOrDefault(QZ7GameGuideManager.Instance.CheckHomeGuide));

    public void Clear()
    {
        foreach (var lesson in Lessons) QZ7GameGuideManager.Instance.ClearGuide(lesson);
    }

    public void Repeat()
    {
        Clear();
        QZ7GameGuideManager.Instance.BeginVisit();
        CheckGuide();
    }
}
