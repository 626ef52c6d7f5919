/*
 * A button that opens the window of free diamonds when clicked. Create puts it under the given
 * parent, and may return null.
 */
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Hotel;

/// <summary>Opens the window that gives diamonds for a video.</summary>
public sealed class UIFreeAdsButtonController : Component
{
    public const string Path = "HotelUI/FreeAdsButton";

    public static UIFreeAdsButtonController? Create(GameObject parent) =>
        UIRoot.CreateButton<UIFreeAdsButtonController>("UI/" + Path, parent);

    protected override void Awake() => Get<Button>()!.OnClick(UIFreeAdsController.Open);
}
