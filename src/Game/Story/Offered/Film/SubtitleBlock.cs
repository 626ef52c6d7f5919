namespace Game.Story;

/// <summary>One subtitle; its times are seconds.</summary>
public sealed record SubtitleBlock(int Index, double From, double To, string Text)
{
    /// <summary>The pause between two subtitles.</summary>
    public static SubtitleBlock Blank { get; } = new(0, 0, 0, "");

    public double Length => To - From;
}
