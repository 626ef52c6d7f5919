/*
 * Gives names to the ids under which amounts are kept, as when CardCommands sets Gold or Star in
 * UserData. Coin (102) and Gold (50006) are separate ids, so one cannot stand in for the other.
 */
namespace Game.App;

/// <summary>Numbers of the countable things that a player can own.</summary>
public static class ResourceId
{
    public const int Diamond = 101;
    public const int Coin = 102;
    public const int Energy = 111;
    public const int MagicWand = 151;
    public const int infinity_energy = 302;
    public const int fsinfinity_energy = 304;
    public const int RemoveAd = 504;
    public const int Buy5Card = 50001;
    public const int CancelOption = 50002;
    public const int WildCard = 50003;
    public const int FreeTicket = 50004;
    public const int GoldenTicket = 50005;
    public const int Gold = 50006;
    public const int Star = 50007;
    public const int Dollar = 50008;
}
