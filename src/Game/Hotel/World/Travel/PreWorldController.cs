using Engine;

namespace Game.Hotel;

/// <summary>The plane back to the world before, which is never locked.</summary>
public sealed class PreWorldController : WorldPlane
{
    /// <summary>Null where the tree is missing: the first world has no such plane.</summary>
    public static PreWorldController? Create(string path, GameObject parent) =>
        WorldPiece.TryCreate<PreWorldController>(path, parent);
}
