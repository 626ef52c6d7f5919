using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Keeps the label of its node at the time that is left. It asks the clock, so no pause or jump leaves it behind.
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
        if (secondsLeft?.Invoke() is not { } left || left == shown)
            return;
        shown = left;
        Get<Label>()!.Text = CommonUtils.FormatLongToTimeStr(left * 1000);
    }
}
