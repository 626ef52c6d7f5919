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

    protected override void Apply(float share) => write(between(from, to, share));
}
