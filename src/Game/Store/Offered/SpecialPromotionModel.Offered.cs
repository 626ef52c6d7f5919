/*
 * Shows the promotion through the second End itself, unless it rests.
 */
namespace Game.Store;

public sealed partial class SpecialPromotionModel
{
    public bool IsInShowTime() => Now <= End && !IsResting;

    public long GetExpireTimeInMillisecond() => End * 1000;
}
