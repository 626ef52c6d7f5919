using Engine;
using Engine.UI;

namespace Game.Events.Season;

/// <summary>
/// Names the season of a tree. The shared trees have the regatta's pictures; this replaces them by the season's own pictures of
/// the same names.
/// </summary>
public sealed class SeasonLook : Component
{
    public int Id { get; set; } = SeasonInstance.Regatta.Id;

    public static SeasonInstance Of(GameObject tree) => SeasonInstance.Of(tree.GetOrAdd<SeasonLook>().Id)!;

    protected override void Awake()
    {
        var shared = SeasonInstance.Regatta.Sprite("");
        var season = SeasonInstance.Of(Id)!;
        foreach (var image in Node.GetBelow<Image>())
            if (image.Sprite?.Name is { } name && name.StartsWith(shared, StringComparison.OrdinalIgnoreCase))
                image.Show(season.Sprite(name[shared.Length..]));
    }
}
