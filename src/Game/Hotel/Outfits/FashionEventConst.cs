namespace Game.Hotel;

/// <summary>The outfits' messages.</summary>
public static partial class FashionEventConst
{
    /// <summary>With the kind of employee and the outfit's id.</summary>
    public const string TakeOn = "Fashion_TakeOn";
}
