using Engine;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class TransformExtension
{
    /// <summary>How many direct children are switched on themselves.</summary>
    public static int GetActiveChildCount(this GameObject node) => node.Children.Count(static child => child.Active);
}
