namespace Engine.UI;

public sealed partial class Particles
{
    /// <summary>The particles in the air.</summary>
    public ReadOnlySpan<Particle> Alive => alive.AsSpan(0, count);
}
