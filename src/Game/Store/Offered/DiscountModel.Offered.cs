namespace Game.Store;

public sealed partial class DiscountModel
{
    /// <summary>Kept for callers: there is nothing to prepare.</summary>
    public static void Init() { }
}
