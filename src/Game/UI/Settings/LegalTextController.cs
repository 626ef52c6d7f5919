using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>Shows a long text of the resources to read.</summary>
[WindowPath(Path)]
public sealed class LegalTextController : UIWindow
{
    private const string Path = "PrivacyPolicy/LegalText";

    public static void Open(string title, string text) => UIManager.Instance.OpenWindow(Path, UIWindowType.PopupTip, title, text);

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", () => Close());
        BindClick("MaskImg", () => Close(), "Solitaire_Click02");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (objs is not [string title, string path]) return;
        GetItem<Label>("Root/Ribbon/Title").Key = title;
        GetItem<Label>("Root/Scroll/Content/Text").Text = string.Join('\n', (Resources.Load<string>(path) ?? "").Split('\n').Select(Marked));
    }

    // A line that is no sentence is a heading.
    private static string Marked(string line) =>
        line.Length == 0 || line[^1] is '.' or '!' ? line : $"<color=#1F5C94><size=112%>{line}</size></color>";
}
