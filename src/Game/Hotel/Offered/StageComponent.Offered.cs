/*
 * Passes on TimeLast and RemainRunTime unchanged under two further names.
 */
namespace Game.Hotel;

public sealed partial class StageComponent
{
    public float ShowTimeDuration => TimeLast;

    public float RemainShowTimeDuration => RemainRunTime;
}
