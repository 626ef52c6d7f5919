using System.Numerics;
using Engine;

namespace Sdk.Storage;

/// <summary>
/// A counted amount, such as coins. It is kept as a random part and an eighth of the rest, so that nobody finds the number in the
/// memory by looking for it.
/// </summary>
public abstract class StorageAmount<T> : StorageBase
    where T : struct, IBinaryFloatingPointIeee754<T>
{
    private T _vc0;
    private int _vc1;

    public int GetValue() => (int)Math.Round(double.CreateChecked(T.CreateChecked(_vc1) + _vc0 * T.CreateChecked(8)));

    /// <summary>Stores an amount; what is below 1 becomes 0. A change is saved on the next frame.</summary>
    public void SetValue(int value)
    {
        if (value < 0)
            Log.Warning($"{StorageManager.Overdraft}: {GetType().Name} {value}");
        if (value == GetValue())
            return;
        _vc1 = value < 1 ? 0 : int.CreateSaturating(MathF.Floor(Host.Random.NextSingle() * value));
        _vc0 = value < 1 ? T.Zero : T.CreateChecked((long)value - _vc1) * T.CreateChecked(0.125);
        StorageManager.Instance.Changed(true);
    }

    /// <summary>Does nothing: a reset of progress takes no currency away.</summary>
    public override void Clear() { }

    /// <inheritdoc/>
    protected internal override void Visit(RecordFields fields)
    {
        fields.Value("_vc0", ref _vc0, true);
        fields.Value("_vc1", ref _vc1, true);
    }
}
