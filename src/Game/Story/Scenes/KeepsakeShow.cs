/*
 * Shows a line's keepsakes and animates them only when the list differs from the one before. Show
 * compares the lists and lets Change rebuild the things, then fills in the plate, which only a
 * single keepsake has. An empty list shrinks the node and switches it off.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;

namespace Game.Story;

/// <summary>Shows things that Gran has left behind, between the speakers: one with its name, or several in a ring.</summary>
public sealed class KeepsakeShow : Component
{
    private const float RingRadius = 125;
    private const float RingScale = 0.6f;
    private const float NameHeight = 60;
    private const float CaptionHeight = 96;

    private List<string> shown = [];

    public static string SpriteOf(string keepsake) => "keepsakes/" + keepsake;

    /// <summary>
    /// "tea-cup" gives "UI_keepsake_tea_cup".
    /// </summary>
    public static string NameOf(string keepsake) => "UI_keepsake_" + keepsake.Replace('-', '_');

    public static string CaptionOf(string keepsake) => NameOf(keepsake) + "_caption";

    public void Show(List<string> keepsakes, bool withCaption)
    {
        // Compared by content, so that the same things on the next line stay still, while the
        // caption can still change.
        if (!keepsakes.SequenceEqual(shown))
            Change(keepsakes);
        if (keepsakes is not [var one])
            return;
        var plate = Node.Find("Plate")!;
        var caption = Node.Find<Label>("Plate/Caption")!;
        plate.Find<Label>("Name")!.Key = NameOf(one);
        caption.Key = CaptionOf(one);
        caption.Node.Active = withCaption;
        plate.Size = plate.Size with { Y = withCaption ? CaptionHeight : NameHeight };
    }

    private void Change(List<string> keepsakes)
    {
        shown = keepsakes;
        // Stops a shrinking that is under way, which would end by switching the node off.
        Node.KillTweens(below: true);
        if (keepsakes.Count == 0)
        {
            Node.ScaleTo(0, 0.2f).SetEase(Ease.InBack).OnComplete(() => Node.Active = false);
            return;
        }
        // Only a hidden node grows from nothing; a visible one goes on from its present size.
        if (!Node.Active)
            Node.Scale = Vector2.Zero;
        Node.Active = true;
        Node.ScaleTo(1, 0.4f);
        var isOne = keepsakes.Count == 1;
        Node.Find("Plate")!.Active = isOne;
        CommonUtils.FillList(Node.Find("Things")!, keepsakes.Count, (index, thing) =>
        {
            // The sine goes across and the cosine up, so the ring starts at the top: of four, the
            // first is at (0, 125) and the second at (125, 0).
            var (across, up) = MathF.SinCos(MathF.Tau * index / keepsakes.Count);
            thing.Get<Image>()!.Show(SpriteOf(keepsakes[index]));
            thing.Anchored = isOne ? Vector2.Zero : new Vector2(across, up) * RingRadius;
            thing.Scale = Vector2.Zero;
            // They pop up one after another, at 0.15, 0.33 and 0.51 seconds.
            thing.ScaleTo(isOne ? 1 : RingScale, 0.45f).SetEase(Ease.OutBack).SetDelay(0.15f + index * 0.18f);
        });
    }
}
