namespace Game.LevelMap;

/// <summary>The three looks of a plant, and the three changes from one to another, which are animated.</summary>
public enum GrowUpState
{
    Normal = 1,
    Open,
    Harvest,
    NormalToOpen,
    OpenToHarvest,
    HarvestToOpen,
}
