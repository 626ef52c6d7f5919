using System.Runtime.Intrinsics;

namespace Engine.Drawing;

/// <summary>How the colours of a picture change where it is drawn.</summary>
internal readonly struct Ink
{
    /// <summary>Leaves all colours as they are.</summary>
    public const ushort Whole = 256;

    public Ink(Vector3 color, float alpha, string effect)
    {
        var share = color * alpha * Whole;
        var one = Vector128.Create(Round(share.Z), Round(share.Y), Round(share.X), Round(alpha * Whole), 0, 0, 0, 0);
        Share = Vector128.Create(one.GetLower(), one.GetLower());
        IsShape = effect == "flash";
        IsLight = effect == "add";
    }

    /// <summary>What remains of blue, green, red and alpha, in 256ths, twice.</summary>
    public Vector128<ushort> Share { get; }

    /// <summary>Only the shape is drawn, in the colour itself.</summary>
    public bool IsShape { get; }

    /// <summary>It is added to what lies behind.</summary>
    public bool IsLight { get; }

    public bool IsPlain => Share == Vector128.Create(Whole) && !IsShape && !IsLight;

    private static ushort Round(float share) => (ushort)MathF.Round(share);
}
