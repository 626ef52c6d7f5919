namespace Engine.Drawing;

/// <summary>Shaped letters of one run; the arrays are used again and again.</summary>
internal sealed class Glyphs
{
    private ushort[] ids = new ushort[64];
    private float[] places = new float[64];
    private int[] letters = new int[64];

    public int Count { get; private set; }

    /// <summary>Width of the whole run.</summary>
    public float Width { get; set; }

    /// <summary>Numbers of the glyphs in their font.</summary>
    public Span<ushort> Ids => ids.AsSpan(0, Count);

    /// <summary>Distance from the start of the run.</summary>
    public Span<float> Places => places.AsSpan(0, Count);

    /// <summary>The letter in the text that each glyph belongs to.</summary>
    public Span<int> Letters => letters.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Make(int count)
    {
        if (count > ids.Length)
        {
            Array.Resize(ref ids, count * 2);
            Array.Resize(ref places, count * 2);
            Array.Resize(ref letters, count * 2);
        }
        Count = count;
    }
}
