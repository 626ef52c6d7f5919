using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Shows the time that is left on the label of its node. It reads the clock each time, so it is right after a pause or a change
/// of the date. Time that is over shows as 0.
/// </summary>
public sealed class Countdown : Component
{
    private Func<long>? secondsLeft;
    private bool isInMinutes;
    private long shown = -1;

    /// <param name="isInMinutes">As "125:05", also beyond an hour.</param>
    public static void Run(GameObject label, Func<long> secondsLeft, bool isInMinutes = false)
    {
        var countdown = label.GetOrAdd<Countdown>();
        countdown.isInMinutes = isInMinutes;
        countdown.secondsLeft = secondsLeft;
        countdown.Update(0);
    }

    protected override void OnEnable() => Update(0);

    protected override void Update(float dt)
    {
        if (secondsLeft is null)
            return;
        var left = Math.Max(0, secondsLeft());
        if (left == shown)
            return;
        shown = left;
        Get<Label>()!.Text = isInMinutes
            ? CommonUtils.FormatLongToShortTimeStr(left * 1000)
            : CommonUtils.FormatLongToTimeStr(left * 1000);
    }
}
