using Engine;
using Engine.UI;
using Sdk.Network;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Ads;

/// <summary>
/// Sits on a button for a video and tells the statistics whenever the button starts to be visible and usable.
/// <see cref="AdLogicManager"/> calls its check.
/// </summary>
public abstract class AdPlacementMonitor(AdEvent exposure) : Component
{
    private const float CheckEvery = 0.1f;

    private CustomCheck? customCheck;
    private AdLogicManager gate = null!;

    // Whether the advert was offered at the last check.
    private bool validShould;
    private double lastCheckTime;

    /// <summary>A further condition of the button's owner.</summary>
    public delegate bool CustomCheck();

    protected string placementId { get; private set; } = "";

    public void Bind(string placement, CustomCheck? check = null)
    {
        placementId = placement;
        customCheck = check;
        validShould = false;
    }

    /// <summary>Does nothing when the last check was just now.</summary>
    public void Check()
    {
        if (Time.RealNow - lastCheckTime <= CheckEvery)
            return;
        lastCheckTime = Time.RealNow;
        var isOffered = placementId.Length > 0 && Interactable() && Node.ActiveInTree && IsOffered() && Custom();
        if (isOffered && !validShould)
        {
            BIManager.Instance.SendCommonMonetizationAdEvent(exposure, placementId);
            gate.ValidShouleTotalCnt++;
        }
        validShould = isOffered;
    }

    public bool Interactable() => Get<Button>() is { Enabled: true, Interactable: true };

    public bool Custom() => customCheck is null || customCheck();

    /// <summary>The first binding of a button stays.</summary>
    protected static void Bind<T>(GameObject button, string placement, CustomCheck? check)
        where T : AdPlacementMonitor, new()
    {
        if (button.Get<T>() is null)
            button.Add<T>().Bind(placement, check);
    }

    protected virtual bool IsOffered() => true;

    protected override void Awake()
    {
        gate = AdLogicManager.Instance;
        gate.RegisterPlacementMonitor(this);
    }

    protected override void OnDestroy() => gate.UnregisterPlacementMonitor(this);
}

/// <summary>A video's button counts while it is on the screen and the gate is open.</summary>
public sealed class AdRewardedVideoPlacementMonitor()
    : AdPlacementMonitor(AdEvent.CommonMonetizationEventRewardVideoShouldDisplay)
{
    public static void Bind(GameObject button, RewardedVideoPositionEnum position, CustomCheck? check = null) =>
        Bind(button, position.ToString(), check);

    public static void Bind(GameObject button, string placement, CustomCheck? check = null) =>
        Bind<AdRewardedVideoPlacementMonitor>(button, placement, check);

    public bool InsideScree()
    {
        var fromMiddle = Vector2.Abs(Node.CanvasPosition);
        return fromMiddle.X < Screen.Canvas.X / 2 && fromMiddle.Y < Screen.Canvas.Y / 2;
    }

    // Before the gate has its checks it refuses nothing.
    protected override bool IsOffered() =>
        InsideScree() && AdLogicManager.Instance is { IsInit: true } gate && gate.ShouldShowRV(placementId);
}
