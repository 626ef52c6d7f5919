/*
 * Holds a name as a compile-time constant, which callers embed.
 */
namespace Game.Hotel;

public static partial class FashionEventConst
{
    public const string Gain = "Fashion_Gain";
}
