using Engine;
using Game.UI;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>The card game's like button.</summary>
public sealed class FBLikeButtonController() : LikeButton(FBLikeController.Path)
{
    public static FBLikeButtonController CreateButton(GameObject parent) =>
        Create<FBLikeButtonController>(CardPassResPathConfig.CardPassFBLikeButtonResName, parent);
}
