using Engine.UI;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Startup;

/// <summary>Asks a new player to agree to the terms. Reading them is no consent, and there is no other way out.</summary>
[WindowPath("PrivacyPolicy/PrivacyPolicy")]
public sealed class PrivacyPolicyController : UIWindow
{
    /// <summary>The one that agrees.</summary>
    public Button Button { get; private set; } = null!;

    public override bool IsLocked => true;

    protected override void OnCloseWindow(bool destroy) => UiLoadingController.Instance?.ShowBar(true);

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        SolitaireBIManager.Instance.SendGameEvent("GameEventFtePrivacyPop");
        UiLoadingController.Instance?.ShowBar(false);
        BindClick("Root/BtnPrivacyPolicy", LegalTextController.OpenPrivacy);
        BindClick("Root/BtnTerms", LegalTextController.OpenTerms);
        Button = BindClick("Root/AgreeButton", () =>
        {
            SolitaireBIManager.Instance.SendGameEvent("GameEventFtePrivacyAccept");
            EventDispatcher.Queue(new PrivacyAcceptedEvent());
            CloseWindowWithinUIMgr();
        });
    }
}
