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
    private long shown = -1;

    public static void Run(GameObject label, Func<long> secondsLeft)
    {
        var countdown = label.GetOrAdd<Countdown>();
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
        Get<Label>()!.Text = CommonUtils.FormatLongToTimeStr(left * 1000);
    }
}
