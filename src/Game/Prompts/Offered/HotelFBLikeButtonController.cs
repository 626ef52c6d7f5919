using Engine;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>The hotel's like button.</summary>
public sealed class HotelFBLikeButtonController() : LikeButton(HotelFBLikeController.Path)
{
    public static HotelFBLikeButtonController CreateButton(GameObject parent) =>
        Create<HotelFBLikeButtonController>("UI/HotelUI/FBLikeButton", parent);
}
