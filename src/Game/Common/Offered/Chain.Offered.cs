using System.Collections;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Chain
{
    /// <summary>Runs routines one after another.</summary>
    public Chain Sequential(params IEnumerator[] routines)
    {
        foreach (var routine in routines)
            Append(routine);
        return this;
    }
}
