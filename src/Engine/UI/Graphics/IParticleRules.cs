namespace Engine.UI;

/// <summary>Does with particles what their plain settings cannot.</summary>
public interface IParticleRules
{
    /// <summary>How many more are born between two ages of the whole.</summary>
    int Due(float before, float age);

    /// <summary>Whether any will be due after this age.</summary>
    bool HasMore(float age);

    /// <summary>Changes a new one, in the node's units.</summary>
    void Born(ref Particle particle, float age);

    /// <summary>Changes one after it has moved.</summary>
    void Moved(ref Particle particle, float dt);
}
