namespace Engine.UI;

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
