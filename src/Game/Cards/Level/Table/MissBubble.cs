using Engine;
using Engine.Animation;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The bubble that says which cards fit, for a moment after a wrong tap.</summary>
internal sealed class MissBubble
{
    private readonly GameObject bubble;
    private Tween? stays;
    private bool isClosing;

    public MissBubble(GameObject window)
    {
        bubble = window.Find("BubblePanel/GuideBubble")!;
        bubble.Active = false;
    }

    public bool IsShown => bubble.Active;

    /// <summary>
    /// Shows the bubble; after another wrong tap it stays longer. Calls back when it begins to close, and when it has gone.
    /// </summary>
    public void Show(Action closing, Action gone)
    {
        stays?.Kill();
        if (!bubble.Active || isClosing)
            CommonUtils.TweenOpen(bubble);
        bubble.Active = true;
        isClosing = false;
        stays = Tweens.Delay(LevelFeel.BubbleStays, Close, bubble);

        void Close()
        {
            isClosing = true;
            closing();
            bubble
                .ScaleTo(0, LevelFeel.BubbleCloses)
                .SetEase(Ease.InBack)
                .OnComplete(() =>
                {
                    bubble.Active = false;
                    gone();
                });
        }
    }
}
