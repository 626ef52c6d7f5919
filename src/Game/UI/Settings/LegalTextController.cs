using Engine;
using Engine.UI;
using Sdk.Core;

namespace Game.UI;

/// <summary>Shows a long text of the resources to read.</summary>
[WindowPath(Path)]
public sealed class LegalTextController : UIWindow
{
    private const string Path = "PrivacyPolicy/LegalText";

    public static void OpenPrivacy() =>
        Open(ConfigurationController.Instance.PrivacyPolicyURL, "UI_privacy_policy", "legal/privacy");

    public static void OpenTerms() => Open(ConfigurationController.Instance.TermsOfServiceURL, "UI_privacy_terms", "legal/terms");

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", () => Close());
        BindCover("MaskImg", () => Close(), "Solitaire_Click02");
        var list = GetItem<ScrollView>("Root/Scroll");
        var bar = GetItem<Slider>("Root/Bar");
        bar.SetSilently(1);
        bar.Changed += share => list.Normalised = new Vector2(0, share);
        list.Changed += at => bar.SetSilently(at.Y);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out string title, out string path))
            return;
        GetItem<Label>("Root/Ribbon/Title").Key = title;
        var text = Resources.Load<string>(path) ?? "";
        GetItem<Label>("Root/Scroll/Content/Text").Text = string.Join('\n', text.Split('\n').Select(Marked));
    }

    // A build that names a page of its own shows that one, in the browser.
    private static void Open(string address, string title, string text)
    {
        if (WebLink.Parse(address) is null)
            UIManager.Instance.OpenWindow(Path, UIWindowType.PopupTip, title, text);
        else
            WebLink.Open(address);
    }

    // A line that does not end like a sentence is a heading.
    private static string Marked(string line) =>
        line.Length == 0 || line[^1] is '.' or '!' ? line : $"<color=#1F5C94><size=112%>{line}</size></color>";
}
