namespace Game.Ads;

/// <summary>Breaks at which an advert may be shown.</summary>
public enum InterstitialEnumeration
{
    /// <summary>A level is left.</summary>
    E_CardPassSuccess = 1,

    /// <summary>The game's window is back from being minimised.</summary>
    E_Background = 2,

    /// <summary>A place got its first design.</summary>
    E_FurnishDone = 3,

    /// <summary>A room is finished.</summary>
    E_AllFurnishDone = 4,
}
