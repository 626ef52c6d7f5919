namespace Engine.UI;

/// <summary>Changes particles in ways that their plain settings cannot.</summary>
public interface IParticleRules
{
    /// <summary>How many particles are born between two ages of the whole effect.</summary>
    int Due(float before, float age);

    /// <summary>Whether any will be due after this age.</summary>
    bool HasMore(float age);

    /// <summary>Changes a new one, in the node's units.</summary>
    void Born(ref Particle particle, float age);

    /// <summary>Changes one after it has moved.</summary>
    void Moved(ref Particle particle, float dt);
}
