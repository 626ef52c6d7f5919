namespace Game.Events.Cooking;

/// <summary>The rows of the sheet "tutorial".</summary>
public enum TutorialType
{
    T1_1,
    T2_1,
    T2_2,
    T2_3,
    T2_4,
}
