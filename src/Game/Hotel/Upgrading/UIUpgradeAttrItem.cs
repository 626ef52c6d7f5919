/*
 * Draws one quality of a facility as an icon, a name, two bars and two values. UpgradeWindow
 * creates the rows once, hides them before each redraw and fills the first hidden one on the
 * gain's side.
 */
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.Hotel;

/// <summary>A row of the upgrade window: one quality, now and at the next level.</summary>
public sealed class UIUpgradeAttrItem : Component
{
    public Label TxtV1 => Node.Find<Label>("ValueGroup/Value1")!;

    public Label TxtV2 => Node.Find<Label>("ValueGroup/Value2")!;

    /// <summary>
    /// The side is read from the node's name, so a renamed template would no longer match its
    /// gains.
    /// </summary>
    public bool IsLeft => Node.Name.Contains("HotelUpgradeUpLeft", StringComparison.Ordinal);

    public bool IsShow => Node.Active;

    public void Refresh(
        string pName,
        Sprite? sp,
        float curProgress,
        float nextProgress,
        string curText,
        string nextText,
        bool isMax
    )
    {
        // Being active also marks the row as taken in ShowGain's search.
        Node.Active = true;
        Node.Find<Image>("ItemImage")!.Sprite = sp;
        Node.Find<Label>("ItemName")!.Key = pName;
        Node.Find<Slider>("ProgressBarCurrent")!.SetSilently(curProgress);
        Node.Find<Slider>("ProgressBarNext")!.SetSilently(nextProgress);
        TxtV1.Text = curText;
        TxtV2.Text = nextText;
        // At the last level the second value and the arrow vanish, so the remaining value stands
        // in the middle.
        TxtV1.Align =
            isMax ? TextAlign.Center
            : IsLeft ? TextAlign.Left
            : TextAlign.Right;
        TxtV2.Align = IsLeft ? TextAlign.Right : TextAlign.Left;
        TxtV2.Node.Active = !isMax;
        Node.TryFind("ValueGroup/ArrowIcon")?.Active = !isMax;
    }

    public void Hide() => Node.Active = false;
}
