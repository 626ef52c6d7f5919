/*
 * Builds labels and checks their line counts, widths, fit scales, translations and links. Widths
 * depend on the fonts, so they are compared between two labels or within a tolerance. Measuring
 * also finds the links, so the link tests measure before they tap. Label.Translate is static, so
 * the test that sets it puts a plain function back at its end.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Tests.Drawing;

public class TextTests : Scene
{
    private static Label Make(string text, float width = 0, float height = 0)
    {
        var label = new GameObject("label") { Size = new Vector2(width, height) }.Add<Label>();
        label.Text = text;
        return label;
    }

    /// <summary>
    /// Spaces, newlines and br tags may break a line, but other tags may not, so
    /// "a&lt;b&gt;b&lt;/b&gt;c d" can part only at its space. A word wider than the label is cut
    /// inside, an empty line counts, an empty text has no lines, and a width of 0 turns wrapping
    /// off.
    /// </summary>
    [Theory]
    [InlineData("one", 300, 1)]
    [InlineData("one two three", 60, 3)]
    [InlineData("one two three", 0, 1)]
    [InlineData("one\ntwo", 300, 2)]
    [InlineData("1 < 2\nthree", 300, 2)]
    [InlineData("one<br>two<br/>three", 300, 3)]
    [InlineData("one\n\nthree", 300, 3)]
    [InlineData("a<b>b</b>c d", 40, 2)]
    [InlineData("Unbreakableverylongword", 90, 3)]
    [InlineData("", 300, 0)]
    public void LinesBreakWhereTheyShould(string text, float width, int lines)
    {
        var label = Make(text, width);
        // Shrunken letters would move the line breaks.
        label.BestFit = false;
        Assert.Equal(lines, label.LineCount);
        // No limit holds at width 0, and an empty text would miss the lower bound of 1.
        if (width > 0 && lines > 0)
            Assert.InRange(label.Measure(width).X, 1, width + 1);
    }

    [Theory]
    [InlineData("title")]
    [InlineData("body")]
    public void LettersThatAFontLacksComeFromAnother(string style)
    {
        var wide = Make("ŴŴŴŴ");
        var narrow = Make("ıııı");
        wide.Style = style;
        narrow.Style = style;
        // The boxes of missing letters would be equally wide.
        Assert.True(wide.Measure().X > narrow.Measure().X * 1.5f);
    }

    /// <summary>
    /// A size of 44 equals 200%, so plain letters here have size 22. A closing tag that nothing
    /// opened vanishes as well.
    /// </summary>
    [Theory]
    // The marked text is as wide as the plain one beside it.
    [InlineData("<color=#FF0000>red</color> hat", "red hat")]
    [InlineData("<size=44>big</size>", "<size=200%>big</size>")]
    [InlineData("<link=shop>here</link>", "here")]
    [InlineData("<color=#F00><b>a</b></color>", "<b>a</b>")]
    [InlineData("stray</b> end", "stray end")]
    public void TagsTakeNoRoom(string marked, string plain) =>
        Assert.Equal(Make(plain).Measure().X, Make(marked).Measure().X, 0.6f);

    /// <summary>
    /// With Rich off each character is shown as written, so an equal width means that the rich
    /// label swallowed nothing. Escaped text must come out the same when it is read as rich.
    /// </summary>
    [Theory]
    [InlineData("3 < 5")]
    [InlineData("<unknown>")]
    [InlineData("<color=wrong>")]
    [InlineData("<size=-3>")]
    [InlineData("<")]
    public void WhatIsNoTagIsShown(string text)
    {
        var asWritten = Make(text);
        asWritten.Rich = false;
        Assert.Equal(asWritten.Measure().X, Make(text).Measure().X, 0.6f);
        Assert.Equal(asWritten.Measure().X, Make(Label.Escape(text)).Measure().X, 1.5f);
    }

    [Fact]
    public void LettersShrinkUntilTheyFitButNotBelowHalf()
    {
        Assert.Equal(1, Make("Play", 200, 30).FitScale);
        var tight = Make("Collect all", 80, 24);
        // The text is too wide for 80 at full size, but shrinking brings it onto one line before
        // the floor of 0.5 is reached.
        Assert.InRange(tight.FitScale, 0.5f, 0.95f);
        Assert.Equal(1, tight.LineCount);
        Assert.Equal(0.5f, Make("This is far too much text for such a small place to hold", 60, 20).FitScale, 0.02f);
        // A new node size alone must lead to a new fit, here back to 1.
        tight.Node.Size = new Vector2(300, 40);
        Assert.Equal(1, tight.FitScale);
    }

    [Fact]
    public void KeysFollowTheLanguageTextsDoNot()
    {
        var play = "Play";
        // The function reads the captured variable at each call, so assigning to it acts as a
        // change of language.
        Label.Translate = key => key == "ui_play" ? play : key;
        var keyed = Make("");
        var plain = Make("ui_play");
        keyed.Key = "ui_play";
        Assert.Equal("Play", keyed.Text);
        play = "Jouer";
        Label.TranslateAll();
        Assert.Equal("Jouer", keyed.Text);
        Assert.Equal("ui_play", plain.Text);
        Assert.Equal("Jouer", GameObject.Instantiate(keyed.Node).Get<Label>()!.Text);
        // Setting Text drops the key, even if the words equal the current translation, so the next
        // TranslateAll leaves them alone.
        keyed.Text = "Jouer";
        play = "Play";
        Label.TranslateAll();
        Assert.Equal("Jouer", keyed.Text);
        Label.Translate = static key => key;
    }

    [Fact]
    public void ALinkIsHeardOnlyWhereItStands()
    {
        var behind = new GameObject("behind") { Size = new Vector2(600, 200) };
        behind.Listen().On(PointerKind.Click, _ => Notes.Add("behind"));
        var first = Make("Read <link=terms>our terms</link> first, please", 600, 60);
        // The first label has found its links already. Its copy must find its own.
        first.Measure();
        // Only the copy shall take the taps. It is born inactive like its source and is therefore
        // switched on below.
        first.Node.Active = false;
        var label = GameObject.Instantiate(first.Node).Get<Label>()!;
        label.Node.Active = true;
        label.LinkClicked += Notes.Add;
        label.Measure();
        // This tap is on "our terms". The next one misses the link and goes through the label to
        // the node behind.
        Tap(-60, 0);
        Tap(200, 0);
        Assert.Equal("terms, behind", Told());
    }

    /// <summary>
    /// The first text parts after "already?", where a sentence ends. The second parts before
    /// "five", which makes its two lines nearly equal instead of filling the first.
    /// </summary>
    [Theory]
    [InlineData("Leaving already? <link=here>Your</link> progress is saved.")]
    [InlineData("one two three four <link=here>five</link> six seven")]
    public void CentredLinesAreEvenAndPartBetweenSentences(string text)
    {
        var heard = "";
        var label = Make(text, 300, 60);
        label.LinkClicked += link => heard = link;
        label.Measure();
        // The link is on the second line, though it would fit on the first.
        for (var x = -150; x <= 150; x += 10)
            Tap(x, -13);
        Assert.Equal("here", heard);
    }

    [Fact]
    public void AMissingStyleIsNamedOnce()
    {
        // Nodes made without a parent hang below the root, where GetBelow finds both labels;
        // together they may leave one line.
        Make("a").Style = "no such style";
        Make("b").Style = "no such style";
        foreach (var label in Root.Node.GetBelow<Label>())
            label.Measure();
        Assert.Contains("no such style", Assert.Single(Lines));
    }
}
