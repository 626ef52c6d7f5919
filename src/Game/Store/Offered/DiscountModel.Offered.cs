namespace Game.Store;

public sealed partial class DiscountModel
{
    /// <summary>Does nothing: there is nothing to prepare.</summary>
    public static void Init() { }
}
