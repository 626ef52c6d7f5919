using Sdk.Core;

namespace Game.UI;

/// <summary>Short messages that need no answer.</summary>
public sealed partial class CommonTipsCtrl : Singletion<CommonTipsCtrl>
{
    private const string Tip = "CardCommonUI/Prefabs/HorizontalTip";
    private const string TopTip = "CardCommonUI/Prefabs/CommonTopTip";

    /// <summary>Shows a text across the middle for a while (2 seconds unless said), then calls back.</summary>
    public void OpenTips(string contentText, float time = 2, Action? CB = null) =>
        Open(Tip, contentText, time > 0 ? time : 2, CB);

    /// <summary>Shows a text at this place of the canvas for 2 seconds.</summary>
    internal void OpenTipsAt(Vector2 place, string contentText) => Open(Tip, contentText, 2, null, place);

    /// <summary>Shows a text at the top for a second.</summary>
    public void OpenTopTip(string contentText, Action? cb = null) => Open(TopTip, contentText, 1, cb);

    public void CloseNotice() => UIManager.Instance.CloseWindow(Tip, destroy: false);

    // Not on the stack, because the message must neither close nor refresh the window below it.
    private static void Open(string path, string text, float time, Action? callback, Vector2? at = null) =>
        UIManager.Instance.OpenWindow<CommonTipsWindow>(path, UIWindowType.SystemPopupTip)?.SetTipsData(text, time, callback, at);
}
