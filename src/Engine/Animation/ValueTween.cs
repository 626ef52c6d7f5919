namespace Engine.Animation;

/// <summary>Moves one value of any kind between two ends; the start is read when the motion begins.</summary>
internal sealed class ValueTween<T>(Func<T> read, Action<T> write, Func<T, T> end, Func<T, T, float, T> between) : Tween
{
    private T from = default!;
    private T to = default!;

    protected override void Begin()
    {
        from = read();
        to = end(from);
    }

    // Between rounds, so at the end its result may lie just beside the goal.
    protected override void Apply(float share) => write(share == 1 ? to : between(from, to, share));
}
