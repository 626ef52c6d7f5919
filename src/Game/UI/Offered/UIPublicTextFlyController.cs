using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.UI;

/// <summary>Short messages that float up and fade. It closes when none has come for a while.</summary>
[WindowPath(Path)]
public sealed class UIPublicTextFlyController : UIWindow
{
    public const string Path = "Home/UIPublicTextFly";

    private const float lateCloseTime = 5;
    private const int maxMsgCount = 10;

    private GameObject goTemplate = null!;
    private Tween? lateClose;
    private int curCount;

    /// <summary>Does nothing: this game shows no such messages by itself. Whoever wants one opens the window.</summary>
    public static void Popup(string msg) { }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        goTemplate = GetItem("Animator");
    }

    /// <summary>Takes a key or a text. After ten messages, further ones are dropped until the window has closed.</summary>
    public void _OnPopup(string msg)
    {
        if (curCount >= maxMsgCount)
            return;
        curCount++;
        var message = GameObject.Instantiate(goTemplate, Node);
        message.Active = true;
        GetItem<Label>("TxtType", message).Key = msg;
        lateClose?.Kill();
        lateClose = Tweens.Delay(lateCloseTime, () => CloseWindowWithinUIMgr(), Node);
    }
}
