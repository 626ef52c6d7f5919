using Engine;
using Engine.UI;
using Sdk.Core;

namespace Game.UI;

/// <summary>Small services for partners, among them a spinner that calls back when it gives up.</summary>
public static class Global
{
    /// <summary>The height that a notch takes from the upper edge.</summary>
    public static readonly Vector2 IphoneXoffset = new(0, 50);

    /// <summary>Blocks the screen until it is hidden, or the seconds have run out; only then it calls back.</summary>
    public static void ShowUIWaiting(float timeout, Action? onTimeout = null) => UIWaitingController.Popup(timeout, onTimeout);

    public static void HideUIWaiting() => UIManager.Instance.CloseWindow(UINameConst.UIWaiting);

    public static bool IsUIWaiting() => UIManager.Instance.IsWindowOpen(UINameConst.UIWaiting);

    public static void LogError(string content, params object?[] args) =>
        Log.Error("Game/" + string.Join(", ", [content, .. args]));

    /// <summary>Writes to the log only. Messages for the player go through <see cref="CommonTipsCtrl"/>.</summary>
    public static void ShowHint(string text) => Log.Info($"Hint: {text}");

    public static string GetSignResName(string typeStr) => typeStr is "prize" or "new" ? $"ui_public_pic_{typeStr}_bg" : "";

    /// <summary>Takes the text of each label below a node for a key.</summary>
    public static void SetLocal(GameObject obj) =>
        obj.GetBelow<Label>().ForEach(static label => label.Text = Label.Translate(label.Text.Trim()));

    /// <summary>True for all but a tall, upright screen.</summary>
    public static bool IsPadScreen() => Screen.Size.Y / Screen.Size.X < 1.6f;

    /// <summary>Shows the one of two children that suits the screen.</summary>
    public static GameObject? GetParObjByPlatform(GameObject uiObj, string objNamePad, string objName)
    {
        var shown = uiObj.Find(IsPadScreen() ? objNamePad : objName);
        var hidden = uiObj.Find(IsPadScreen() ? objName : objNamePad);
        if (hidden)
            hidden.Active = false;
        if (shown)
            shown.Active = true;
        return shown;
    }

    /// <summary>Whether the screen has a notch.</summary>
    public static bool IsQiLiuHai() => DeviceHelper.IsFullScreenIOS;

    /// <summary>Does nothing: no store of apps sells this game.</summary>
    public static void OpenAppStore() { }

    public static void FitIphoneXTransform(GameObject transform) => transform.Position -= IphoneXoffset;
}
