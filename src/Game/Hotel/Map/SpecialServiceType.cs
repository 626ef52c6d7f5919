namespace Game.Hotel;

/// <summary>What a guest gets at a facility besides goods.</summary>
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
