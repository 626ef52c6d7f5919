/*
 * Shows the film's subtitles by cross-fading two labels. Init must come before Begin, since it
 * supplies the labels, the text and the component that runs fades in the background. Begin then
 * asks a CGSubtitleParser for the current block in each pass until it returns null.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Story;

/// <summary>Fades from one subtitle to the next, on two labels that take turns.</summary>
public sealed class CGSubtitleDisplayer
{
    private Component host = null!;

    public string? Subtitle { get; set; }

    public Label Text { get; private set; } = null!;

    public Label Text2 { get; private set; } = null!;

    public float FadeTime { get; set; } = 0.3f;

    public void Init(Component cgManager, Label text1, Label text2)
    {
        host = cgManager;
        Text = text1;
        Text2 = text2;
        Subtitle = Resources.Load<string>("CG/CGSubtitle");
    }

    /// <summary>The routine that shows them all. Their times count from the end of its first two fades.</summary>
    public IEnumerator Begin()
    {
        var current = Text;
        var other = Text2;
        current.Text = other.Text = "";
        current.Node.Active = other.Node.Active = true;
        yield return FadeTextOut(current);
        yield return FadeTextOut(other);
        var parser = new CGSubtitleParser(Subtitle);
        var start = Time.Now;
        SubtitleBlock? shown = null;
        while (parser.GetForTime(Time.Now - start) is { } block)
        {
            // Blocks are records, so == would compare contents; the reference tells two equal
            // subtitles apart. A gap yields the same blank object each time and so swaps the
            // labels once.
            if (!ReferenceEquals(block, shown))
            {
                shown = block;
                (current, other) = (other, current);
                current.Text = block.Text.ReplaceLineEndings("\n").TrimEnd();
                // Runs beside this routine so that the fades overlap: with 0.3 seconds the old
                // text fades from 0 to 0.3 and the new one from 0.1 to 0.4.
                host.StartRoutine(FadeTextOut(other));
                yield return Wait.Seconds(FadeTime / 3);
                yield return FadeTextIn(current);
            }
            yield return null;
        }
        // Both labels fade at once, and waiting for the second keeps the nodes active until the
        // fades are over.
        host.StartRoutine(FadeTextOut(current));
        yield return FadeTextOut(other);
        current.Node.Active = other.Node.Active = false;
    }

    public IEnumerator FadeTextOut(Label text) => Fade(text, text.Color.WithAlpha(0), Ease.OutSine);

    public IEnumerator FadeTextIn(Label text) => Fade(text, text.Color.WithAlpha(1), Ease.InSine);

    public IEnumerator Fade(Label text, Color toColor, Ease ease)
    {
        yield return text.ColorTo(toColor, FadeTime).SetEase(ease);
    }
}
