using Engine;

namespace Game.Hotel;

/// <summary>How far a locked hotel is from opening; no hotel opens by degrees yet.</summary>
public sealed class RestaurantUnlockProgressController : RestaurantUnlockProgress
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantUnlockProgress";

    public static RestaurantUnlockProgressController Create(GameObject parent) =>
        WorldPiece.Create<RestaurantUnlockProgressController>(AssetPath, parent);

    public void UpdateLockProgress(string text) => tmt_ProgressText.Text = text;
}
