using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.UI;

/// <summary>Small services for windows: their motion, the click guard, counting labels.</summary>
public static partial class CommonUtils
{
    private static GameObject? globalMask;

    /// <summary>3:2 and squarer, which is the opposite of what the name says.</summary>
    public static bool IsWideScreenDevice => Screen.Size.X / Screen.Size.Y <= 1.5f;

    /// <summary>Pops a node in from nothing, a little over its size and back.</summary>
    public static Tween TweenOpen(GameObject node, Action? callback = null)
    {
        node.KillTweens();
        node.Scale = Vector2.Zero;
        return Tweens
            .Sequence(node)
            .Append(node.ScaleTo(1.1f, 0.16f))
            .Append(node.ScaleTo(1, 0.08f))
            .OnComplete(() => callback?.Invoke());
    }

    /// <summary>
    /// Bumps a node once and calls back; its parent can fade away meanwhile. One without a Group of its own is seen again after the
    /// callback, which should have closed it. A missing node is only reported.
    /// </summary>
    public static Tween? TweenClose(GameObject? node, Action? callback = null, bool tweenAlpha = false)
    {
        if (!node)
        {
            Log.Error("[CommonUtils] TweenClose: the node must not be missing!");
            return null;
        }
        node.KillTweens();
        node.Scale = Vector2.One;
        var parent = tweenAlpha ? node.Parent : null;
        var hadGroup = parent?.Get<Group>() is not null;
        parent?.FadeTo(0, 0.16f);
        return Tweens
            .Sequence(node)
            .Append(node.ScaleTo(1.1f, 0.08f))
            .Append(node.ScaleTo(1, 0.08f))
            .OnComplete(() =>
            {
                callback?.Invoke();
                if (!hadGroup)
                    parent?.Get<Group>()?.Destroy();
            });
    }

    /// <summary>Asks the player, or tells them something.</summary>
    public static void OpenCommonConfirmWindow(NoticeUIData data, UIWindowType winowType = UIWindowType.PopupTip) =>
        UIManager.Instance.OpenWindow<NoticeController>(winowType, data);

    /// <summary>A notice with one sentence, or its key, and one button.</summary>
    public static void Tell(string text, Action? then = null) =>
        OpenCommonConfirmWindow(new NoticeUIData { DescString = text, OKCallback = then });

    /// <summary>The notice for what needs a network while there is none.</summary>
    public static void TellOffline(string text = "UI_store_common_offlineerr_text") =>
        OpenCommonConfirmWindow(new NoticeUIData { DescString = text, HasCloseButton = false });

    /// <summary>Closes a bubble at the next tap anywhere, or after a time. With neither it closes at once.</summary>
    public static void BubbleCloseButton(Action? go, float time = 0, bool canclick = true) =>
        BubbleCloseButtonController.Instance.Open(go, time, canclick);

    /// <summary>Blocks all touches, over every window, until <see cref="CloseGlobalMask"/>.</summary>
    public static void OpenGlobalMask()
    {
        if (globalMask)
            return;
        globalMask = new GameObject("GlobalMask", UIRoot.Instance.mRoot);
        globalMask.Stretch();
        globalMask.Add<HitArea>();
        globalMask.Add<Canvas>().Order = 9999;
    }

    public static void CloseGlobalMask() => globalMask?.Destroy();

    /// <summary>
    /// A routine that waits game seconds and then calls the action; it ends with the component that starts it. Without an action it
    /// ends at once, as do the two below.
    /// </summary>
    public static IEnumerator DelayWork(float delayTime, Action? action)
    {
        if (action is null)
            yield break;
        yield return Wait.Seconds(delayTime);
        action();
    }

    /// <summary>A routine that acts at the end of this frame.</summary>
    public static IEnumerator EndOfFrameWork(Action? action)
    {
        if (action is null)
            yield break;
        yield return Wait.EndOfFrame;
        action();
    }

    /// <summary>A routine that acts after some frames; 0 acts at once.</summary>
    public static IEnumerator DelayFrameWork(int frameCount, Action? action)
    {
        if (action is null)
            yield break;
        for (; frameCount > 0; frameCount--)
            yield return null;
        action();
    }

    /// <summary>Seconds that a clip lasts; 1 when there is none of that name.</summary>
    public static float GetAnimTime(Animator animator, string playAnimName) =>
        animator.Has(playAnimName) ? animator.Length(playAnimName) : 1;

    /// <summary>Writes a text letter by letter. Tags are never cut.</summary>
    public static Tween DOText(Label target, string endValue, float duration)
    {
        var ends = LetterEnds(endValue);
        target.Text = "";
        return Tweens
            .Number(0, ends.Count, duration, at => target.Text = at < 1 ? "" : endValue[..ends[(int)at - 1]], target.Node)
            .SetEase(Ease.Linear);
    }

    private static List<int> LetterEnds(string text)
    {
        var ends = new List<int>();
        for (var at = 0; at < text.Length; at++)
        {
            var tagEnd = text[at] == '<' ? text.IndexOf('>', at) : -1;
            if (tagEnd > 0)
                at = tagEnd;
            else
                ends.Add(at + 1);
        }
        // The last letter brings the tags behind it along.
        if (ends.Count > 0)
            ends[^1] = text.Length;
        return ends;
    }

    /// <summary>Moves a bar from one value to another and calls back.</summary>
    public static void DoProgressJump(Slider slider, float from, float to, float time, Action? callBack = null) =>
        Tweens
            .Number(from, to, time, value => slider.Value = value, slider.Node)
            .SetEase(Ease.Linear)
            .OnComplete(() => callBack?.Invoke());
}
