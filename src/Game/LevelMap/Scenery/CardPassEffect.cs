using Engine;
using Engine.UI;

namespace Game.LevelMap;

/// <summary>
/// Thins out the particles of those plants that a number from 30 to 100 marks, as "Palm_50". Ours have the number of a level there,
/// "Palm_20006", and keep all of theirs.
/// </summary>
public sealed class CardPassEffect : Component
{
    private const int Fewest = 5;

    /// <summary>How many can be in the air at once.</summary>
    public static int MostOf(Particles particles) => particles.Burst + (int)MathF.Round(particles.Rate * particles.Life.Y);

    public static void Limit(Particles particles, int most)
    {
        var now = MostOf(particles);
        if (now <= most)
            return;
        particles.Burst = particles.Burst * most / now;
        particles.Rate = particles.Rate * most / now;
    }

    protected override void Awake()
    {
        foreach (var plant in Node.Children)
        {
            var parts = plant.Name.Split('_');
            if (parts.Length < 2 || !int.TryParse(parts[1], out var number) || number is < 30 or > 100)
                continue;
            foreach (var particles in plant.GetBelow<Particles>())
            {
                // Many are cut to a third, a few to a half.
                var now = MostOf(particles);
                var most = now > 30 ? now / 3 : now / 2;
                Limit(particles, Math.Max(most, Fewest));
            }
        }
    }
}
