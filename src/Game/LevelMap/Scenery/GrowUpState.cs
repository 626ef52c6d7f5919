namespace Game.LevelMap;

/// <summary>The looks of a plant, and the ways between them.</summary>
public enum GrowUpState
{
    Normal = 1,
    Open,
    Harvest,
    NormalToOpen,
    OpenToHarvest,
    HarvestToOpen,
}
