namespace Game.Hotel;

/// <summary>Whether the fountain runs.</summary>
public enum eFountainStatus
{
    None,
    Starting,
    InCoolingService,
    NoCoolingService,
}
