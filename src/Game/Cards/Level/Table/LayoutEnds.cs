using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Where the cards within reach end: bars before what padlocks close, an arrow and a sign on a long layout.</summary>
internal sealed class LayoutEnds(GameObject window)
{
    private readonly GameObject arrow = window.Find("LongFrontPanel")!;
    private readonly GameObject sign = window.Find("Table/Layout/LongBottomPanel")!;

    // In the order of CardInvalidDirect.
    private readonly GameObject[] bars =
    [
        window.Find("Table/Layout/PadLockMaskList/PadLockLeft")!,
        window.Find("Table/Layout/PadLockMaskList/PadLockRight")!,
    ];

    // Where each bar stands or will stand; null while it is gone or goes.
    private readonly float?[] barPlaces = [null, null];

    /// <summary>A bar stands before the part that the next padlocks close.</summary>
    public void ShowBars(CardLevel level)
    {
        for (var side = 0; side < bars.Length; side++)
        {
            var place = level.NextGroup((CardInvalidDirect)side)?.MaskX;
            if (place == barPlaces[side])
                continue;
            barPlaces[side] = place;
            var bar = bars[side];
            bar.KillTweens();
            if (place is not { } x)
            {
                bar.ScaleTo(new Vector2(1, 0), 0.3f).SetEase(Ease.InBack).OnComplete(() => bar.Active = false);
                continue;
            }
            bar.Active = true;
            bar.Position = new Vector2(x, 0);
            bar.Scale = new Vector2(1, 0);
            bar.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
        }
    }

    /// <summary>
    /// The sign stands behind the last card and scrolls with the layout; boosters and shovels can bring it nearer.
    /// </summary>
    public void PlaceSign(CardLevel level)
    {
        sign.Active = level.Pass.Layout.IsLong && level.LayoutLeft > 0;
        sign.Position = new Vector2(level.LayoutEnd - level.LayoutScroll, 0);
    }

    /// <summary>The arrow says that more lies to the right. It bows out at the end, and comes back with an undo.</summary>
    public void ShowArrow(CardLevel level)
    {
        var hasMore = level.Pass.Layout.IsLong && level.LayoutEnd > CardPassDefine.LongLast;
        // Its clip "animation2" brings the arrow in, "animation1" takes it away.
        var clip = arrow.Find("FrontImg")!.Get<Animator>()!;
        if (hasMore && (!arrow.Active || clip.Current == "animation1"))
        {
            arrow.Active = true;
            clip.Play("animation2");
        }
        else if (!hasMore && arrow.Active && clip.Current != "animation1")
            clip.Play("animation1", onEnd: () => arrow.Active = false);
    }
}
