namespace Game.Ads;

/// <summary>Breaks at which an advert may be shown.</summary>
public enum InterstitialPosition
{
    /// <summary>A place got its first design.</summary>
    E_FurnishDone = 3,
    /// <summary>A room is finished.</summary>
    E_AllFurnishDone = 4,
}
