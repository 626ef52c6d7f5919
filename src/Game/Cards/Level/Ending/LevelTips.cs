using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The small windows of a level: pause, leaving, bomb, win. One at a time, over a shade.</summary>
internal sealed class LevelTips(GameObject window)
{
    public GameObject Node { get; } = window.Find("TipsUI")!;

    public ShowTipsUIType Shown { get; private set; }

    /// <summary>The one that is open.</summary>
    public GameObject? Open { get; private set; }

    public Action Opened { get; set; } = static () => { };

    /// <summary>Called when none is left.</summary>
    public Action Closed { get; set; } = static () => { };

    public void Close() => Show(ShowTipsUIType.CloseAll);

    /// <summary>Lets the open one shrink away, for so many seconds, and calls back when it has gone.</summary>
    public void FadeOut(float seconds, Action? gone = null)
    {
        if (Open is not { } tip || !Group(tip).Interactable)
            return;
        Group(tip).Interactable = false;
        Node.Find("MaskImg")!.FadeTo(0, seconds);
        tip.Find("Root")!.KillTweens();
        tip.FadeTo(0, seconds);
        tip.Find("Root")!
            .ScaleTo(0.6f, seconds)
            .SetEase(Ease.InBack)
            .OnComplete(() =>
            {
                // Another one may have opened meanwhile.
                if (Open != tip)
                    return;
                Close();
                gone?.Invoke();
            });
    }

    public void Show(ShowTipsUIType type, string sound = "")
    {
        var wasOpen = Open is not null;
        Shown = type;
        Open = Node.TryFind($"{type}");
        foreach (var tip in Node.Children)
            tip.Active = tip == Open;
        Node.Active = Open is not null;
        if (Open is null)
        {
            if (!wasOpen)
                return;
            UIManager.Instance.NoteClosed();
            Closed();
            return;
        }
        Group(Open).Alpha = 1;
        Group(Open).Interactable = true;
        Opened();
        // Most of these windows lead out of the level, so the curtain is loaded now.
        CommonCutSceneCtrl.Instance.Prepare();
        var shade = Node.Find("MaskImg")!;
        // A win has put the table away and needs no shade.
        shade.Active = type != ShowTipsUIType.WinSettleTip;
        shade.KillTweens();
        Group(shade).Alpha = 0;
        shade.FadeTo(1, 0.18f);
        if (Open.TryFind("Root") is { } root)
            CommonUtils.TweenOpen(root);
        if (sound.Length > 0)
            AudioManager.Instance.PlaySound(sound);
    }

    private static Group Group(GameObject node) => node.GetOrAdd<Group>();
}
