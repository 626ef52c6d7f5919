using Engine;
using Engine.Animation;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The bubble that says which cards fit, for a moment after a wrong tap.</summary>
internal sealed class MissBubble
{
    private readonly GameObject bubble;
    private Tween? stays;

    public MissBubble(GameObject window)
    {
        bubble = window.Find("BubblePanel/GuideBubble")!;
        bubble.Active = false;
    }

    public bool IsShown => bubble.Active;

    /// <summary>Shows the bubble; after another wrong tap it stays longer. Calls back when it has gone.</summary>
    public void Show(Action gone)
    {
        if (!bubble.Active)
            CommonUtils.TweenOpen(bubble);
        bubble.Active = true;
        stays?.Kill();
        stays = Tweens.Delay(
            LevelFeel.BubbleStays,
            () =>
            {
                bubble.Active = false;
                gone();
            },
            bubble
        );
    }
}
