namespace Game.Events.Cooking;

/// <summary>The events of the contest, as the sheet "bi" names them for statistics.</summary>
public enum BIType
{
    GuideShow,
    IconClick,
    IconShow,
    PopShow,
    LevelChange,
    ScrShow,
}
