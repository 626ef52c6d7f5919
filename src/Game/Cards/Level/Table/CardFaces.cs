using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>The pictures of cards. A face with value and suit is put together once and then drawn as one picture.</summary>
internal static class CardFaces
{
    private const string DefaultFront = "cards/front";
    private const string Big = "cards/front-big";

    // The pictures made so far: faces by their paper, padlocks by what they ask for, and each with the shadow of a lying card.
    private static readonly Dictionary<(int Code, string Front), Sprite> Made = [];
    private static readonly Dictionary<(int Code, PadLockType Condition), Sprite> PadLocks = [];
    private static readonly Dictionary<Sprite, Sprite> WithShadow = [];

    // The sharpness in which they were made; 0 before the first.
    private static float madeFor;

    /// <summary>The offset from the middle of a lying card to the middle of its picture, which includes the shadow.</summary>
    public static readonly Vector2 LyingAt = new(4, -3);

    /// <summary>Name of the picture on the back.</summary>
    public static string Back { get; set; } = "cards/back-shell";

    /// <summary>Name of the paper of ordinary cards; special ones keep their own.</summary>
    public static string Front { get; set; } = DefaultFront;

    /// <summary>How much larger than usual cards are shown.</summary>
    public static float Zoom { get; set; } = 1;

    /// <summary>Pixels in one unit of a card.</summary>
    private static float Sharpness => Math.Max(1, Screen.PixelsPerUnit * Zoom);

    /// <summary>True when the window's size has changed since the faces were made; they are made anew then.</summary>
    public static bool AreStale => madeFor != Sharpness;

    public static void Renew()
    {
        foreach (var face in WithShadow.Values.Concat(Made.Values).Concat(PadLocks.Values))
            face.Release();
        WithShadow.Clear();
        Made.Clear();
        PadLocks.Clear();
        madeFor = Sharpness;
    }

    /// <summary>The side that is up, with the shadow of a card that lies on the table: one picture in place of two.</summary>
    public static Sprite Lying(in CardLook look)
    {
        var side = Of(look);
        if (WithShadow.TryGetValue(side, out var lying))
            return lying;
        lying = Capture("Lying", Sharpness, tree => tree.Find<Image>("Picture")!.Sprite = side);
        WithShadow[side] = lying;
        return lying;
    }

    /// <summary>The side that is up.</summary>
    public static Sprite Of(in CardLook look) =>
        look.Kind switch
        {
            { Use: CardUse.Hangs } => PadLock(look.Condition, look.Code),
            { IsTurned: true } when !look.FaceUp => Sprites.Get(Back),
            { Value: CardValue.Colour, Picture: { } start } => Sprites.Get(start + ColourOf(look.Condition)),
            { Picture: { } whole } => Sprites.Get(whole),
            { Value: CardValue.Two } => Face(look.Code, Big),
            _ => Face(look.Code, look.Marked && NameOf(look) is { } name ? "cards/front-" + name : Front),
        };

    /// <summary>Puts a skin on the tree of a face: its paper, and the frame that lies over the figure.</summary>
    public static void Dress(GameObject face, string front)
    {
        face.Find<Image>("Front")!.Show(front);
        var frame = face.Find<Image>("Frame")!;
        frame.Node.Active = front != DefaultFront;
        if (front != DefaultFront)
            frame.Show(front.Replace("front-", "frame-", StringComparison.Ordinal));
    }

    /// <summary>The sprite that lies over the card's face, or null.</summary>
    public static Sprite? MarkOf(in CardLook look) =>
        !look.Marked
            ? null
            : look.Kind switch
            {
                // The rope of a tied card is drawn between the cards, not on them.
                { Use: CardUse.Tied } => null,
                { IsTurned: true } kind when !look.FaceUp => Over(kind.BackMark),
                _ => Over(NameOf(look)),
            };

    private static Sprite? Over(string? name) => name is null ? null : Sprites.Get("cards/over-" + name);

    /// <summary>The number written on it and its place, or null.</summary>
    public static (string Text, Vector2 At)? NumberOf(in CardLook look)
    {
        var kind = look.Kind;
        var isSeen = look.Marked && (look.FaceUp || !kind.IsTurned);
        if (!isSeen || !kind.HasNumber)
            return null;
        return ($"{look.Count}", new Vector2(kind.NumberX, kind.NumberY));
    }

    /// <summary>
    /// The last part of the names of a special card's pictures. Bombs and lightning have others when little time is left.
    /// </summary>
    internal static string? NameOf(in CardLook look) =>
        look.IsDue ? look.Kind.Mark + "-danger"
        : look is { Count: <= 3, Kind.EachMove: CardMotion.Explodes } ? look.Kind.Mark + "-warning"
        : look.Kind.Mark;

    private static string ColourOf(PadLockType condition) =>
        condition switch
        {
            PadLockType.Red => "red",
            PadLockType.Hearts => "heart",
            PadLockType.Square => "diamond",
            PadLockType.Spades => "spade",
            PadLockType.Plum => "club",
            _ => "black",
        };

    private static Sprite Face(int code, string front)
    {
        if (!CardUtil.IsInDeck(code))
            return Sprites.Get(Front);
        if (Made.TryGetValue((code, front), out var face))
            return face;
        face = front == Big ? Capture("FaceBig", Sharpness * 1.3f, FillBig) : Capture("Face", Sharpness, FillOne);
        Made[(code, front)] = face;
        return face;

        void FillBig(GameObject tree)
        {
            tree.Find<Image>("Front")!.Show(front);
            Fill(tree, code, isOrdinary: false);
            Fill(tree.Find("Other")!, CardUtil.GetBigCardOtherCardIndex(code), isOrdinary: false);
        }

        void FillOne(GameObject tree)
        {
            var isOrdinary = front == Front;
            if (isOrdinary)
                Dress(tree, front);
            else
                tree.Find<Image>("Front")!.Show(front);
            Fill(tree, code, isOrdinary);
        }
    }

    /// <summary>Puts a tree together and draws it into one picture.</summary>
    private static Sprite Capture(string tree, float sharpness, Action<GameObject> fill)
    {
        if (madeFor == 0)
            madeFor = Sharpness;
        var node = GameObject.Instantiate(Resources.Load<GameObject>("UI/CardPassUI/Prefabs/" + tree)!, Root.Node);
        fill(node);
        var picture = Renderer.Capture(node, sharpness);
        node.Destroy();
        return picture;
    }

    /// <summary>A padlock with the suit, colour or value that opens it.</summary>
    private static Sprite PadLock(PadLockType condition, int code)
    {
        if (PadLocks.TryGetValue((code, condition), out var made))
            return made;
        made = Capture("CardPadLock", Sharpness, tree => FillPadLock(tree, condition, code));
        PadLocks[(code, condition)] = made;
        return made;
    }

    private static void FillPadLock(GameObject tree, PadLockType condition, int code)
    {
        var isValue = condition is PadLockType.RedValue or PadLockType.BlackValue or PadLockType.Value;
        var isRed = condition is PadLockType.Red or PadLockType.RedValue;
        // A colour is its two suits, below the value if that is asked for too.
        var both = isRed || condition is PadLockType.Black or PadLockType.BlackValue;
        var rank = tree.Find<Label>("Rank")!;
        var suit = tree.Find<Image>("Suit")!;
        var second = tree.Find<Image>("Second")!;
        rank.Text = isValue ? CardUtil.RankOf(code) : "";
        rank.Style =
            isRed ? "rank-red"
            : both ? "rank-black"
            : "rank-any";
        suit.Node.Active = condition != PadLockType.Value;
        second.Node.Active = both;
        suit.Show(CardUtil.PictureOf(CardLevel.SuitOf(condition)));
        if (both)
        {
            second.Show(CardUtil.PictureOf(isRed ? CardColor.Square : CardColor.Plum));
            suit.Node.Size = new Vector2(19);
            suit.Node.Position = new Vector2(-8, -21);
        }
        if (both && isValue)
        {
            rank.FontSize = 20;
            rank.Node.Position = new Vector2(0, -19);
            suit.Node.Size = new Vector2(12);
            second.Node.Size = suit.Node.Size;
            suit.Node.Position = new Vector2(-6, -34);
            second.Node.Position = new Vector2(6, -34);
        }
    }

    private static void Fill(GameObject tree, int code, bool isOrdinary)
    {
        var suit = CardUtil.GetCardColor(code);
        var colour = CardUtil.IsRed(suit) ? "red" : "black";
        tree.Find<Image>("Rank")!.Show($"cards/rank-{CardUtil.RankOf(code).ToLowerInvariant()}-{colour}");
        tree.Find<Image>("Suit")!.Show(CardUtil.PictureOf(suit));
        if (tree.TryFind("Large") is not { } large)
            return;
        var court = CardUtil.GetCardValue(code) switch
        {
            11 => "jack",
            12 => "queen",
            13 => "king",
            _ => null,
        };
        var figure = tree.Find<Image>("Court")!;
        large.Active = isOrdinary && court is null;
        figure.Node.Active = isOrdinary && court is not null;
        large.Get<Image>()!.Show(CardUtil.PictureOf(suit));
        if (court is not null)
            figure.Show($"cards/{court}-{colour}");
    }
}
