namespace Engine.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Particles
{
    /// <summary>The particles in the air.</summary>
    public ReadOnlySpan<Particle> Alive => alive.AsSpan(0, count);
}
