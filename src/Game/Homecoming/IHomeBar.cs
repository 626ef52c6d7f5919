namespace Game.Homecoming;

/// <summary>What the steps at home ask of the home bar.</summary>
public interface IHomeBar
{
    /// <summary>Coins and stars of the last level are still on their way.</summary>
    bool IsCelebrating { get; }

    /// <summary>It has slid off the screen.</summary>
    bool IsOut { get; }
}
