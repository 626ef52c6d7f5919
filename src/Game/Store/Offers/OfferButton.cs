using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Store;

/// <summary>A timed offer on the home bar: it counts down, opens the offer's window, and hides when the offer is over.</summary>
public abstract class OfferButton : Component
{
    private float untilRefresh;

    protected abstract ITimedOffer? Offer { get; }

    protected abstract void OpenUI();

    protected void RefreshTime()
    {
        if (Offer is not { } offer)
            return;
        var isAvailable = offer.Available;
        Node.Active = isAvailable;
        if (isAvailable)
            Node.Find<Label>("Clock/Time")!.Text = offer.TimeLeft(inFull: false);
    }

    protected override void Awake() => Get<Button>()!.OnClick(OpenUI);

    protected override void Update(float dt)
    {
        untilRefresh -= dt;
        if (untilRefresh > 0)
            return;
        untilRefresh = 0.25f;
        RefreshTime();
    }
}
