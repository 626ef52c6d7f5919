/*
 * Builds the button that starts the purchase of ad removal, and destroys it on OnRemoveAds or when
 * enabling finds the offer gone.
 */
using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.Ads;

/// <summary>On the home bar until it is bought.</summary>
public sealed class RemoveAdsButton : Component
{
    private readonly EventListeners events = new();

    public static bool CanShow() => RemoveAdsTipModel.IsOffered;

    public static GameObject? Create(GameObject parent)
    {
        // The offer is checked first, so nothing is loaded without it; a missing offer and a
        // missing tree both give null.
        if (!CanShow() || Resources.Load<GameObject>("UI/EventButtons/RemoveADSButton") is not { } tree) return null;
        var button = GameObject.Instantiate(tree, parent);
        button.Name = "RemoveADSButton";
        return button.Add<RemoveAdsButton>().Node;
    }

    protected override void Awake()
    {
        Get<Button>()!.OnClick(static () => StoreRemoveAdsModel.Instance.Buy());
        events.Add(EventEnum.OnRemoveAds, _ => Node.Destroy());
    }

    protected override void OnEnable()
    {
        // The offer can end while the button is disabled.
        if (!CanShow()) Node.Destroy();
    }

    protected override void OnDestroy() => events.RemoveAll();
}
