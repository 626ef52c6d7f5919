/*
 * Shows a home button that starts the purchase, and destroys it once the adverts are removed or
 * the offer no longer holds. Create makes none unless RemoveAdsTipModel offers it.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Store;

/// <summary>The button on the home bar, until the adverts are removed.</summary>
public sealed class RemoveAdsButton : Component
{
    private readonly EventListeners events = new();

    public static bool CanShow() => RemoveAdsTipModel.IsOffered;

    public static GameObject? Create(GameObject parent) =>
        CanShow() ? UIRoot.CreateButton<RemoveAdsButton>("UI/EventButtons/RemoveADSButton", parent)?.Node : null;

    protected override void Awake()
    {
        Get<Button>()!.OnClick(static () => StoreRemoveAdsModel.Instance.Buy());
        events.Add(EventEnum.OnRemoveAds, _ => Node.Destroy());
    }

    /// <summary>
    /// The offer may have ended since Create, so it is tested again whenever the button is enabled.
    /// </summary>
    protected override void OnEnable()
    {
        if (!CanShow())
            Node.Destroy();
    }

    protected override void OnDestroy() => events.RemoveAll();
}
