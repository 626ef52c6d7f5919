namespace Engine.Audio;

/// <summary>Some samples of a piece of music, decoded. A twentieth of a second.</summary>
internal sealed class MusicBlock
{
    /// <summary>Its channels in turn.</summary>
    public float[] Samples { get; } = new float[4096];

    public int Channels { get; set; } = 2;

    /// <summary>Samples of each channel.</summary>
    public int Length { get; set; }

    /// <summary>Where in the piece it begins, in samples.</summary>
    public long Place { get; set; }
}
