using Game.Config;
using static Game.Config.eBoosterType;

namespace Game.Hotel;

/// <summary>The boosters' ids in the item table, which gives each its kind.</summary>
public static class BoosterItems
{
    public const int FlyingShoes = 601;
    public const int Hourglass = 602;
    public const int DoubleTips = 603;
    public const int Sweets = 604;
    public const int HelpingHand = 605;

    /// <summary>Whether an item of this kind does something in a level: see <c>HotelLevelCollection.Boosters.cs</c>.</summary>
    public static bool IsBooster(eBoosterType kind) =>
        kind is MoveSpeedAddition or WorkTimeAddition or CoinAddition or ResetPatient or FinishNow;
}
