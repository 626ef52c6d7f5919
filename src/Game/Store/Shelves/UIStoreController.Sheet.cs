using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;

namespace Game.Store;

// Places the cards: the big ones in a row, and the small ones in two rows beside them.
public partial class UIStoreController
{
    private const float Gap = 10;
    private const float Edge = 12;
    private const float BigWidth = 240;
    private const float SmallWidth = 172;
    private const float WidestSmall = 236;
    private const float WidestBig = 270;
    private const float ScrollAfter = 0.7f;
    private const float ScrollSeconds = 1.2f;
    private const float AfterBig = 0.06f;
    private const float AfterSmall = 0.03f;
    private const float PopSeconds = 0.22f;

    // Larger cards, so that the edge cuts one in two: this shows that the sheet scrolls.
    private const float Overflowing = 1.11f;

    private ScrollView scroll = null!;
    private GameObject bigPanel = null!;
    private GameObject smallPanel = null!;
    private Tween? glide;

    private void AwakeSheet()
    {
        scroll = GetItem<ScrollView>("Shop/Scroll View");
        scroll.Node.Listen().On(PointerKind.BeginDrag, _ => StopGliding()).On(PointerKind.Wheel, _ => StopGliding());
        bigPanel = GetItem("Shop/Scroll View/Viewport/Content/PanelBig");
        smallPanel = GetItem("Shop/Scroll View/Viewport/Content/PanelSmall");
    }

    /// <summary>Begins at the far end and scrolls back, to show that there are more cards.</summary>
    protected virtual void GlideBack()
    {
        scroll.Normalised = Vector2.One;
        glide = Tweens
            .Number(1, 0, ScrollSeconds, share => scroll.Normalised = new Vector2(share, 1))
            .SetDelay(ScrollAfter)
            .SetEase(Ease.InOutSine);
    }

    private static void Leave(GameObject card)
    {
        card.KillTweens();
        card.ScaleTo(0, PopSeconds).SetEase(Ease.InBack).SetReal();
    }

    private void StopGliding()
    {
        glide?.Kill();
        glide = null;
    }

    /// <summary>
    /// Cards grow to fill the sheet when there is room, and an odd last one takes both rows, so that no corner stays empty.
    /// Returns the seconds until all have popped in.
    /// </summary>
    private float Arrange(GameObject[] big, GameObject[] small)
    {
        var pairs = small.Length / 2;
        var columns = (small.Length + 1) / 2;
        var height = bigPanel.Size.Y;
        var room = scroll.Node.Size.X - 2 * Edge - (big.Length + columns - 1) * Gap;
        var fit = room / Math.Max(1, big.Length * BigWidth + columns * SmallWidth);
        var growth = fit >= 1 ? fit : Overflowing;
        var wide = MathF.Floor(Math.Min(BigWidth * growth, WidestBig));
        var narrow = MathF.Floor(Math.Min(SmallWidth * growth, WidestSmall));
        var smallStart = big.Length * (wide + Gap);
        var half = (height - Gap) / 2;
        var width = smallStart + columns * (narrow + Gap) - Gap;
        var sheet = scroll.Content!;
        sheet.Size = sheet.Size with { X = Math.Max(width + 2 * Edge, scroll.Node.Size.X) };
        var left = (sheet.Size.X - width) / 2;

        var delay = 0f;
        foreach (var (i, card) in big.Index())
            Place(card, i * (wide + Gap), 0, new(wide, height), AfterBig);
        foreach (var (i, card) in small.Index())
        {
            var isOddOne = i == 2 * pairs;
            var column = isOddOne ? pairs : i % pairs;
            var x = smallStart + column * (narrow + Gap);
            if (isOddOne)
                Place(card, x, 0, new(narrow, height), AfterSmall);
            else
                Place(card, x, i < pairs ? 0 : half + Gap, new(narrow, half), AfterSmall);
        }
        return delay + PopSeconds;

        void Place(GameObject card, float x, float y, Vector2 size, float after)
        {
            card.KillTweens();
            var isTall = size.Y == height;
            card.TryFind("Tall")?.Active = isTall;
            card.Size = size;
            card.Position = new Vector2(left + x + size.X / 2, -y - size.Y / 2);
            card.Scale = Vector2.Zero;
            delay += after;
            card.ScaleTo(1, PopSeconds).SetEase(Ease.OutBack).SetDelay(delay).SetReal();
        }
    }
}
