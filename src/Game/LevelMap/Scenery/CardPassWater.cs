using Engine;
using Engine.UI;

namespace Game.LevelMap;

/// <summary>Keeps the sea's mist ("wu01") and spray ("langhua") to a few particles each.</summary>
public sealed class CardPassWater : Component
{
    private static readonly (string Name, int Most)[] Limits = [("wu01", 10), ("langhua", 15)];

    protected override void Awake()
    {
        foreach (var particles in Node.GetBelow<Particles>())
        foreach (var (name, most) in Limits)
            if (particles.Node.Name.StartsWith(name, StringComparison.Ordinal))
                CardPassEffect.Limit(particles, most);
    }
}
