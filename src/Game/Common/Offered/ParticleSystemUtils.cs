using Engine.UI;

namespace Game.Common;

/// <summary>Starts and stops particles that may be missing.</summary>
public static class ParticleSystemUtils
{
    public static void Play(Particles? ps, bool withChildren) => Of(ps, withChildren).ForEach(static each => each.Restart());

    /// <summary>Stops adding particles; those in the air live on.</summary>
    public static void Stop(Particles? ps, bool withChildren) => Of(ps, withChildren).ForEach(static each => each.Stop());

    public static void Play(Particles[]? pss, bool withChildren) => Array.ForEach(pss ?? [], each => Play(each, withChildren));

    public static void Stop(Particles[]? pss, bool withChildren) => Array.ForEach(pss ?? [], each => Stop(each, withChildren));

    private static List<Particles> Of(Particles? ps, bool withChildren) =>
        !ps ? []
        : withChildren ? ps.Node.GetBelow<Particles>()
        : [ps];
}
