/*
 * Create puts a copy of the button's prefab under the parent, or returns null without the prefab;
 * from Awake on, a click calls UIFreeAdsController.Open.
 */
using Engine;
using Engine.UI;

namespace Game.Ads;

/// <summary>Leads to the diamonds for a video.</summary>
public sealed class UIFreeAdsButtonController : Component
{
    public const string Path = "HotelUI/FreeAdsButton";

    public static UIFreeAdsButtonController? Create(GameObject parent) =>
        Resources.Load<GameObject>("UI/" + Path) is { } tree ? GameObject.Instantiate(tree, parent).Add<UIFreeAdsButtonController>() : null;

    protected override void Awake() => Get<Button>()!.OnClick(UIFreeAdsController.Open);
}
