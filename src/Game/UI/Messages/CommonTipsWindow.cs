/*
 * Shows one short message and takes it away after a set time. SetTipsData fills the window and
 * starts a countdown; when that ends, the closing clip plays and the message's callback runs. A
 * new message can arrive while one is showing, so the old callback, place and countdown are dealt
 * with first.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>One short message that goes by itself.</summary>
[WindowPath("CardCommonUI/Prefabs/HorizontalTip"), WindowPath("CardCommonUI/Prefabs/CommonTopTip")]
public sealed class CommonTipsWindow : UIWindow
{
    private Label contentText = null!;
    private Animator motion = null!;
    private Vector2 place;
    private Action? callBack;

    internal void SetTipsData(string content, float time, Action? callback, Vector2? at)
    {
        Once.Run(ref callBack);
        // An earlier message may have been put elsewhere, so each one starts from the place stored
        // in PrivateAwake.
        GetItem("Root").Anchored = place;
        if (at is { } other)
            GetItem("Root").CanvasPosition = other;
        contentText.Key = content;
        callBack = callback;
        // The countdown of a replaced message would otherwise close the new one too early.
        StopRoutines();
        StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Wait.Seconds(time);
            motion.Play("disappear", () => CloseWindowWithinUIMgr());
            // Called last: the callback may show the next message in this window, which then stays open.
            Once.Run(ref callBack);
        }
    }

    public override bool OnBackKey() => false;

    protected override void PrivateAwake()
    {
        PopsIn = false;
        contentText = GetItem<Label>("Root/Text");
        place = GetItem("Root").Anchored;
        motion = Node.GetOrAdd<Animator>();
    }

    protected override void OnOpenWindow(object[] objs) => motion.Play("appear");

    /// <summary>
    /// Covers a window closed before its countdown ends: the callback still waiting runs here.
    /// </summary>
    protected override void OnCloseWindow(bool destroy) => Once.Run(ref callBack);
}
