namespace Game.Homecoming;

/// <summary>What the steps at home ask of the home bar.</summary>
public interface IHomeBar
{
    /// <summary>True while coins and stars of the last level fly to their counters.</summary>
    bool IsCelebrating { get; }

    /// <summary>True while the bar is off the screen.</summary>
    bool IsOut { get; }
}
