namespace Game.Hotel;

/// <summary>Keys of the outfits' events on <see cref="Frame.GameEventDispatcher"/>.</summary>
public static partial class FashionEventConst
{
    /// <summary>With the kind of employee and the outfit's id.</summary>
    public const string TakeOn = "Fashion_TakeOn";
}
