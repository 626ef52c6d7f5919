/*
 * Checks the text of message box buttons and the opening of legal pages. Settings and device are
 * shared by the whole program, so the second test swaps them for its own and puts them back.
 */
using Engine;
using Engine.UI;
using Game.UI;
using Sdk.Core;

namespace Game.Tests.UI;

public sealed class MessageBoxTests : Scene
{
    [Theory]
    [InlineData("UI_BUTTON_Retry")]
    [InlineData("Try again")]
    public void AButtonTakesAKeyOrAText(string given)
    {
        Host.Step(0.1f);
        // The key is translated to "Try again" and the plain text is shown as it is, so both cases
        // expect the same label.
        UIMsgBoxController.Popup(new PopupInfo { content = "UI_POPUP_FB_FAILED_Content", txtOk = given });
        Assert.Equal("Try again", UIManager.Instance.Stack[0].Node.Find<Label>("Root/ButtonGroup/YesButton/Label")!.Text);
    }

    [Fact]
    public void ABuildWithAPageOfItsOwnOpensThatInPlaceOfTheShippedText()
    {
        var settings = ConfigurationController.Instance;
        var device = Host.Device;
        var browser = new Browser();
        ConfigurationController.Instance = settings with { PrivacyPolicyURL = "https://example.org/privacy" };
        Host.Device = browser;
        LegalTextController.OpenPrivacy();
        // Counted between the two calls: the privacy page must open no window, and the terms,
        // which have no address set here, exactly one.
        var windows = UIManager.Instance.Stack.Count;
        LegalTextController.OpenTerms();
        // Both are restored before the assertion, so a failing comparison does not leave them
        // changed.
        ConfigurationController.Instance = settings;
        Host.Device = device;

        Assert.Equal(("https://example.org/privacy", 0, 1), (browser.Opened, windows, UIManager.Instance.Stack.Count));
    }

    private sealed class Browser : Engine.Device
    {
        public string Opened { get; private set; } = "";

        /// <summary>
        /// Addresses are joined on, so a second opening would show up in the comparison.
        /// </summary>
        public override void OpenUrl(string address) => Opened += address;
    }
}
