namespace Game.Hotel;

/// <summary>The services of a facility besides goods.</summary>
public enum SpecialServiceType
{
    None,
    Taxi,
    CableCar,
    Headwear,
    Parking,
    Jetton,
    WatchShow,
    Photograph,
    MusicalShow,
    Pray,
    Mask,
}
