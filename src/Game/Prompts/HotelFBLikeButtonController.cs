/*
 * Creates the button from the hotel's prefab; LikeButton opens the HotelFBLikeController window on
 * a click.
 */
using Engine;

namespace Game.Prompts;

/// <summary>The hotel's like button.</summary>
public sealed class HotelFBLikeButtonController() : LikeButton(HotelFBLikeController.Path)
{
    public static HotelFBLikeButtonController CreateButton(GameObject parent) =>
        Create<HotelFBLikeButtonController>("UI/HotelUI/FBLikeButton", parent);
}
