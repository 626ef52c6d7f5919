using System.Runtime.CompilerServices;
using Engine;

namespace Game.UI;

/// <summary>Remembers where nodes stood, so that they find back after they slid away.</summary>
public static class UIPosModel
{
    private static readonly ConditionalWeakTable<GameObject, Dictionary<(PosType, Domain), Vector2>> Records = [];

    /// <summary>The point from which the place is counted.</summary>
    public enum PosType
    {
        LocalPos = 0,
        Pos = 1,
        AnchorPos = 2,
    }

    /// <summary>The place as laid out, or as fitted to the window's shape.</summary>
    public enum Domain
    {
        Origin = 0,
        AfterScreenFit = 1,
    }

    public static void Record(PosType type, Domain domain, params ReadOnlySpan<GameObject> nodes)
    {
        foreach (var node in nodes)
            Records.GetOrCreateValue(node)[(type, domain)] = type switch
            {
                PosType.LocalPos => node.Position,
                PosType.Pos => node.WorldPosition,
                PosType.AnchorPos => node.Anchored,
                _ => Vector2.Zero,
            };
    }

    /// <summary>The last recorded position; zero when there is none.</summary>
    public static Vector2 Get(GameObject node, PosType type, Domain domain) =>
        Records.TryGetValue(node, out var places) ? places.GetValueOrDefault((type, domain)) : Vector2.Zero;
}
