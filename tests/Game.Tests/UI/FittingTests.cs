/*
 * Checks the parts that make a node suit its surroundings: label text that shrinks to its box,
 * letter and line spacing set for a style, effects that keep their place in a window's order, and
 * bubbles pushed back onto the screen. Each test builds its own small tree of nodes, changes a
 * property and, where the component works by the frame, steps the host before it reads the result.
 * Spacing is the exception to this isolation, because it goes through a static function on Label
 * that outlives the test.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Tests.Config;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>Small components that fit a node to its text, its window or the screen.</summary>
public sealed class FittingTests : Scene
{
    [Theory]
    [InlineData("OK", 10, 30, 30)]
    [InlineData("A text that needs three lines at its own size", 10, 11, 29)]
    [InlineData("A text that needs three lines at its own size", 44, 44, 44)]
    public void AFontShrinksToItsBoxWithinItsLimits(string text, int least, int from, int to)
    {
        // The box is 200 by 50 and the size starts at 30. The short text keeps 30, while the long
        // one must come down to somewhere from 11 to 29. With a least size of 44 the limit wins
        // over the box and even raises the size.
        var label = new GameObject("Text") { Size = new Vector2(200, 50) }.Add<Label>();
        label.Text = text;
        label.FontSize = 30;
        label.Node.Add<BMFontScale>().min_size = least;
        Host.Step(0.1f);
        Assert.InRange(label.FontSize, from, to);
    }

    [Fact]
    public void ALanguageCanSpaceTheLettersAndLinesOfAStyle()
    {
        const string Text = "ab cd<br>e";
        // Both styles are measured before SpacingOf is replaced, so the later differences come
        // from the spacing alone.
        var plain = Measure("body");
        var title = Measure("title");
        using (var folder = new ResourceFolder())
        {
            folder.Write(
                "Export/Fonts/TMP Settings En.json",
                """
                {"m_list": [{"m_name": "LocaleFont_En SDF body", "m_characterSpacing": 10, "m_wordSpacing": 20, "m_lineSpacing": 30, "m_paragraphSpacing": 40}]}
                """
            );
            var settings = new TMPSettings();
            // The two spacings are fetched while the folder still exists, and the function below
            // keeps only these values.
            var body = settings.GetLocaleParam("en", "body").Spacing;
            var other = settings.GetLocaleParam("en", "title").Spacing;
            Label.SpacingOf = style => style == "body" ? body : other;
        }
        // The first line has five characters, one of them a space, which gives 5 * 10 + 20 = 70
        // more width. The one break adds 30 for the line and 40 for the paragraph, so the height
        // also grows by 70.
        Assert.Equal(new Vector2(5 * 10 + 20, 30 + 40), Vector2.Round(Measure("body") - plain));
        Assert.Equal(title, Measure("title"));
        // SpacingOf is static, so it is put back to no spacing for the tests that follow.
        Label.SpacingOf = static _ => default;

        static Vector2 Measure(string style)
        {
            var label = new GameObject("Text").Add<Label>();
            label.Text = Text;
            label.Style = style;
            label.FontSize = 100;
            return label.Measure();
        }
    }

    [Fact]
    public void AnEffectFollowsTheOrderOfItsWindow()
    {
        var window = new GameObject("Window").Add<Canvas>();
        var over = new GameObject("Over", window.Node).Add<UIEffect>();
        var under = new GameObject("Under", window.Node).Add<UIEffect>();
        under.layerOffset = -5;
        Host.Step(0.1f);
        window.Order = 3020;
        // The effects pick up the new order in a frame: 3020 gives 3021 without an offset set, and
        // 3020 - 5 = 3015 for the other.
        Host.Step(0.1f);
        Assert.Equal((3021, 3015), (over.Node.Get<Canvas>()!.Order, under.Node.Get<Canvas>()!.Order));
    }

    [Fact]
    public void ABubbleKeepsOffTheHiddenEdgeOfTheScreen()
    {
        var area = new GameObject("Safe", UIRoot.Instance.mRoot);
        area.Stretch();
        var adapter = area.Add<UISafeAreaAdapter>();
        var pixels = UIRoot.Instance.GetScreenCanvasScale().X;
        // The amounts are meant in canvas units and are scaled to pixels here, so the left edge
        // moves in by 80 on the canvas.
        adapter.Hidden = new Vector4(80, 30, 0, 30) * pixels;
        adapter.orientation = false;
        adapter.vertical = false;
        Host.Step(0.1f);
        // It is placed by its foot, and still fits as a whole.
        var bubble = new GameObject("Bubble")
        {
            Size = new Vector2(100),
            Pivot = new Vector2(0.5f, 0),
            CanvasPosition = new Vector2(-2000, 2000),
        };
        Assert.True(UIRoot.FitUIPos(bubble, area));
        // Left inset 80 plus half the bubble's width of 50 makes 130 from the left edge. The top
        // has no inset with vertical off, so the middle ends 50 below it.
        Assert.Equal(
            Vector2.Round(new Vector2(130 - Screen.Canvas.X / 2, Screen.Canvas.Y / 2 - 50)),
            Vector2.Round(bubble.CanvasMiddle)
        );

        // With the pivot at its foot, a bubble 100 high just touches the top edge here, which
        // still reports true. One unit lower nothing is to be fitted and the answer is false.
        bubble.CanvasPosition = new Vector2(0, Screen.Canvas.Y / 2 - 100);
        Assert.True(UIRoot.FitUIPos(bubble));
        bubble.CanvasPosition -= Vector2.UnitY;
        Assert.False(UIRoot.FitUIPos(bubble));
    }

    [Fact]
    public void AHiddenBarBeginsAtNothingAndAnUnnamedPictureIsCleared()
    {
        Host.Step(0.1f);
        var bar = new GameObject("Bar").Add<SliderZero>().Node;
        var slider = bar.Add<Slider>();
        var label = new GameObject("Text", bar).Add<Label>();
        var image = new GameObject("Icon", bar).Add<Image>();
        slider.Value = 0.7f;
        // Hiding the node is what resets the slider from 0.7 and rewrites the label.
        bar.Active = false;
        Assert.Equal((0, "Loading 0.0%"), (slider.Value, label.Text));

        AtlasUtils.SetStoreAtlas(image, "coin", useNativeSize: true);
        Assert.Equal(image.Sprite!.Size, image.Node.Size);
        AtlasUtils.SetCommonAtlas(image, "");
        Assert.Null(image.Sprite);
    }
}
