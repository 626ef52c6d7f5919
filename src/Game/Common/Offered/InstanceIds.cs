using System.Runtime.CompilerServices;
using Engine;

namespace Game.Common;

/// <summary>Numbers the nodes, for partners that keep them by number.</summary>
public static class InstanceIds
{
    private static readonly ConditionalWeakTable<GameObject, object> Ids = [];
    private static int last;

    /// <summary>The same for the node's whole life, and never another node's.</summary>
    public static int GetInstanceID(this GameObject node) => (int)Ids.GetValue(node, static _ => ++last);
}
