namespace Engine.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Label
{
    /// <summary>Share to which the letters were made smaller to fit.</summary>
    public float FitScale
    {
        get
        {
            Arrange();
            return block.Factor;
        }
    }
}
