using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// Padlocks bar a side of the layout; a long layout scrolls in from the right.
public sealed partial class CardPassWindows
{
    private GameObject longArrow = null!;
    private GameObject longBottomPanel = null!;
    private GameObject[] masks = [];
    private int scrolledTo;

    private void AwakeAreas()
    {
        masks = [GetItem("Table/Layout/PadLockMaskList/PadLockLeft"), GetItem("Table/Layout/PadLockMaskList/PadLockRight")];
        longArrow = GetItem("LongFrontPanel");
        longBottomPanel = GetItem("Table/Layout/LongBottomPanel");
    }

    private void OpenAreas()
    {
        scrolledTo = level.LayoutScroll;
        layout.Position = LayoutPlace;
        ShowMasks();
        PlaceEndSign();
        ShowLongArrow();
    }

    /// <summary>A bar stands before the part that the next padlocks close.</summary>
    private void ShowMasks()
    {
        for (var side = 0; side < masks.Length; side++)
        {
            var group = level.OpenGroup((CardInvalidDirect)side);
            var mask = masks[side];
            if (group is null)
            {
                if (mask.Active && !mask.HasTweens())
                    mask.ScaleTo(new Vector2(1, 0), 0.3f).SetEase(Ease.InBack).OnComplete(() => mask.Active = false);
                continue;
            }
            var at = new Vector2(group.MaskX, 0);
            if (mask.Active && mask.Position == at)
                continue;
            mask.KillTweens();
            (mask.Active, mask.Position, mask.Scale) = (true, at, new Vector2(1, 0));
            mask.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
        }
    }

    private void ShowPadLockOpened(Card padLock, Card? by)
    {
        var at = PlaceOf(padLock);
        var opens = cue + (by is null ? 0 : 0.24f);
        if (by is not null)
            Throw("effects/star-four", PlaceOf(by), at, cue, 0.24f, 360, size: 56);
        Play("sfx_Level_Longlock_unlock", opens);
        Burst("Unlock", at, opens);
        Cue(padLock, opens + 0.12f, LevelFeel.Toss, (at + new Vector2(0, -150), 0.3f));
    }

    /// <summary>Brings masks and scrolling to where the rules have them.</summary>
    private void ArrangeAreas()
    {
        if (Pass.Layout.Groups.Length > 0)
            After(isUndo ? 0 : cue + 0.5f, ShowMasks);
        PlaceEndSign();
        if (scrolledTo == level.LayoutScroll)
            return;
        var seconds = Math.Clamp(Math.Abs(level.LayoutScroll - scrolledTo) / 700f, 0.3f, 1.1f);
        scrolledTo = level.LayoutScroll;
        layout.KillTweens();
        layout.MoveTo(LayoutPlace, seconds).SetEase(Ease.InOutQuad).SetDelay(isUndo ? 0 : cue + 0.15f);
        ShowLongArrow();
    }

    private Vector2 LayoutPlace => new(level.LayoutScroll * layout.Scale.X, layoutY);

    /// <summary>
    /// The sign stands behind the last card and scrolls with the layout; boosters and shovels can bring it nearer.
    /// </summary>
    private void PlaceEndSign()
    {
        longBottomPanel.Active = Pass.Layout.IsLong && level.LayoutLeft > 0;
        longBottomPanel.Position = new Vector2(level.LayoutEnd - level.LayoutScroll, 0);
    }

    /// <summary>The arrow says that more lies to the right. It bows out at the end, and comes back with an undo.</summary>
    private void ShowLongArrow()
    {
        var hasMore = Pass.Layout.IsLong && level.LayoutEnd > CardPassDefine.LongLast;
        var arrow = longArrow.Find("FrontImg")!.Get<Animator>()!;
        if (hasMore && (!longArrow.Active || arrow.Current == "animation1"))
        {
            longArrow.Active = true;
            arrow.Play("animation2");
        }
        else if (!hasMore && longArrow.Active && arrow.Current != "animation1")
            arrow.Play("animation1", onEnd: () => longArrow.Active = false);
    }
}
