namespace Game.Guide;

/// <summary>The events that can end a lesson.</summary>
public enum GameGuideCompleteConditionEnum
{
    ClickGOName = 1,
    ChapterComplete = 2,
    CardPassEnd = 3,
    ClickHandCard = 4,
    TouchScene = 5,
    CardIceSolitaire = 6,
    CardLockSolitaire = 7,
    SeasonMapShowEnd = 8,
    CardShovelSolitaire = 9,
}
