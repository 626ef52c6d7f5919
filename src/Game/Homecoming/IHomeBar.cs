namespace Game.Homecoming;

/// <summary>The home bar's functions for the steps at home.</summary>
public interface IHomeBar
{
    /// <summary>True while coins and stars of the last level fly to their counters.</summary>
    bool IsCelebrating { get; }

    /// <summary>True while the bar is off the screen.</summary>
    bool IsOut { get; }

    /// <summary>True while nothing lies over the home screen.</summary>
    bool IsAlone { get; }
}
