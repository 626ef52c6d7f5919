namespace Play.Month;

/// <summary>One return home: the windows that opened before the player could do what she wanted.</summary>
/// <param name="IsStart">The first of a visit.</param>
internal sealed record Homecoming(int Level, bool IsStart)
{
    public List<string> Windows { get; } = [];

    public List<string> Lessons { get; } = [];

    public override string ToString() =>
        $"after {Level - 1}: {string.Join(", ", Windows.Concat(Lessons.Select(static lesson => "lesson " + lesson)))}";
}
