namespace Game.Events.Cooking;

/// <summary>What happens, as the sheet "bi" names it for statistics.</summary>
public enum BIType
{
    GuideShow,
    IconClick,
    IconShow,
    PopShow,
    LevelChange,
    ScrShow,
}
