/*
 * Passes on the result of Get, so it can be null.
 */
namespace Game.Events.Cooking;

public sealed partial class UIRankComMain
{
    public static UIRankComMain? Instance => Get();
}
