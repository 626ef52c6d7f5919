/*
 * Creates the button from the card game's prefab; LikeButton opens the FBLikeController window on
 * a click.
 */
using Engine;

namespace Game.Prompts;

/// <summary>The card game's like button.</summary>
public sealed class FBLikeButtonController() : LikeButton(FBLikeController.Path)
{
    public static FBLikeButtonController CreateButton(GameObject parent) => Create<FBLikeButtonController>("UI/CardLoginUI/Prefabs/FBLikeButton", parent);
}
