using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>The pictures of cards. A face with value and suit is put together once and then drawn as one picture.</summary>
internal static class CardFaces
{
    private static readonly Dictionary<(int Code, bool IsBig), Sprite> Made = [];
    private static readonly Dictionary<Sprite, Sprite> Lain = [];
    private static readonly string[] Ranks = ["3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A", "2"];
    private static float madeFor;

    /// <summary>Where the middle of a lying card's picture is, seen from the card's.</summary>
    public static readonly Vector2 LyingAt = new(4, -3);

    /// <summary>Name of the picture on the back.</summary>
    public static string Back { get; set; } = "cards/back-shell";

    /// <summary>How much larger than usual cards are shown.</summary>
    public static float Zoom { get; set; } = 1;

    /// <summary>Pixels in one unit of a card.</summary>
    private static float Sharpness => Math.Max(1, Screen.PixelsPerUnit * Zoom);

    /// <summary>True when the window's size has changed since the faces were made; they are made anew then.</summary>
    public static bool AreStale => madeFor != Sharpness;

    public static void Renew()
    {
        foreach (var face in Lain.Values.Concat(Made.Values)) face.Release();
        Lain.Clear();
        Made.Clear();
        madeFor = Sharpness;
    }

    /// <summary>The side that is up, with the shadow of a card that lies on the table: one picture in place of two.</summary>
    public static Sprite Lying(in CardLook look)
    {
        var side = Of(look);
        if (Lain.TryGetValue(side, out var lying)) return lying;
        var tree = GameObject.Instantiate(Resources.Load<GameObject>("UI/CardPassUI/Prefabs/Lying")!, Root.Node);
        tree.Find<Image>("Picture")!.Sprite = side;
        lying = Lain[side] = Renderer.Capture(tree, Sharpness);
        tree.Destroy();
        return lying;
    }

    /// <summary>The side that is up.</summary>
    public static Sprite Of(in CardLook look) => look.Type switch
    {
        CardType.PadLock => PadLock(look.Condition, look.Code),
        CardType.CardAdd => Sprites.Get("cards/add"),
        CardType.JackPotCard => Sprites.Get("cards/jackpot"),
        _ when !look.FaceUp => Sprites.Get(Back),
        CardType.WildCard => Sprites.Get("cards/wild"),
        CardType.KeyCard or CardType.LockCard => Sprites.Get("cards/front"),
        CardType.CardColor or CardType.ShovelCard => Sprites.Get(ColourOf(look.Condition)),
        _ => Face(look.Code, look.Type == CardType.BigCard),
    };

    /// <summary>What lies over it, or null.</summary>
    public static Sprite? MarkOf(in CardLook look) => !look.Marked || !look.FaceUp && look.Type is not (CardType.JackPotCard or CardType.Ice) ? null : look.Type switch
    {
        CardType.Ice => Sprites.Get("cards/over-ice"),
        CardType.AddGold => Sprites.Get("cards/over-coin"),
        CardType.UpCard => Sprites.Get("cards/over-up"),
        CardType.DownCard => Sprites.Get("cards/over-down"),
        CardType.BombCard => Sprites.Get("cards/over-bomb"),
        CardType.KeyCard => Sprites.Get("cards/over-key"),
        CardType.LockCard => Sprites.Get("cards/over-lock"),
        CardType.DollarCard => Sprites.Get("cards/over-dollar"),
        CardType.LightningCard => Sprites.Get("cards/over-lightning"),
        CardType.ShovelCard => Sprites.Get("cards/over-shovel"),
        CardType.JackPotCard => Sprites.Get("cards/over-jackpot"),
        _ => null,
    };

    /// <summary>The number written on it, its place and its style, or null. A bomb's stands on white.</summary>
    public static (string Text, Vector2 At, string Style)? NumberOf(in CardLook look) => !look.Marked ? null : look.Type switch
    {
        CardType.BombCard when look.FaceUp => (Number(look.Count), new Vector2(6, -31), "rank-red"),
        CardType.LightningCard when look.FaceUp => (Number(look.Count), new Vector2(31, -52), "number"),
        CardType.CardAdd => ("+" + Number(look.Count), new Vector2(0, -56), "number"),
        _ => null,
    };

    private static string Number(int value) => value.ToString(System.Globalization.CultureInfo.InvariantCulture);

    private static string ColourOf(PadLockType condition) => condition switch
    {
        PadLockType.Red => "cards/color-red",
        PadLockType.Hearts => "cards/color-heart",
        PadLockType.Square => "cards/color-diamond",
        PadLockType.Spades => "cards/color-spade",
        PadLockType.Plum => "cards/color-club",
        _ => "cards/color-black",
    };

    private static string SuitOf(CardColor suit) => suit switch
    {
        CardColor.Square => "cards/suit-diamond",
        CardColor.Hearts => "cards/suit-heart",
        CardColor.Plum => "cards/suit-club",
        _ => "cards/suit-spade",
    };

    private static Sprite Face(int code, bool isBig)
    {
        if ((uint)code >= 52) return Sprites.Get("cards/front");
        if (Made.TryGetValue((code, isBig), out var face)) return face;
        if (madeFor == 0) madeFor = Sharpness;
        var tree = GameObject.Instantiate(Resources.Load<GameObject>(isBig ? "UI/CardPassUI/Prefabs/FaceBig" : "UI/CardPassUI/Prefabs/Face")!, Root.Node);
        Fill(tree, code);
        if (isBig) Fill(tree.Find("Other")!, CardUtil.GetBigCardOtherCardIndex(code));
        face = Made[(code, isBig)] = Renderer.Capture(tree, Sharpness * (isBig ? 1.3f : 1));
        tree.Destroy();
        return face;
    }

    /// <summary>A padlock with the suit, colour or value that opens it.</summary>
    private static Sprite PadLock(PadLockType condition, int code)
    {
        var key = (-1 - (int)condition * 100 - Math.Max(code, 0), false);
        if (Made.TryGetValue(key, out var made)) return made;
        if (madeFor == 0) madeFor = Sharpness;
        var tree = GameObject.Instantiate(Resources.Load<GameObject>("UI/CardPassUI/Prefabs/CardPadLock")!, Root.Node);
        var isValue = condition is PadLockType.RedValue or PadLockType.BlackValue or PadLockType.Value;
        var (rank, suit) = (tree.Find<Label>("Rank")!, tree.Find<Image>("Suit")!);
        rank.Text = isValue ? Ranks[CardUtil.GetCardValue(code) - 3] : "";
        rank.Style = condition == PadLockType.RedValue ? "rank-red" : "rank-black";
        suit.Node.Active = !isValue;
        var both = condition is PadLockType.Red or PadLockType.Black;
        tree.Find("Second")!.Active = both;
        suit.Show(SuitOf(CardLevel.SuitOf(condition)));
        if (both)
        {
            (suit.Node.Size, suit.Node.Position) = (new Vector2(19), new Vector2(-8, -21));
            tree.Find<Image>("Second")!.Show(condition == PadLockType.Red ? "cards/suit-diamond" : "cards/suit-club");
        }
        made = Made[key] = Renderer.Capture(tree, Sharpness);
        tree.Destroy();
        return made;
    }

    private static void Fill(GameObject tree, int code)
    {
        var (value, suit) = (CardUtil.GetCardValue(code), CardUtil.GetCardColor(code));
        var red = CardUtil.IsRed(suit);
        var rank = tree.Find<Label>("Rank")!;
        rank.Text = Ranks[value - 3];
        rank.Style = red ? "rank-red" : "rank-black";
        // Two digits are a little narrower, and clear of the edge.
        if (value == 10) (rank.Node.Scale, rank.Node.Position) = (new Vector2(0.88f, 1), rank.Node.Position + new Vector2(4, 0));
        var small = tree.Find<Image>("Suit")!;
        small.Show(SuitOf(suit));
        if (tree.TryFind("Large") is not { } large)
        {
            if (value == 10) small.Node.Position += new Vector2(8, 0);
            return;
        }
        var court = value switch { 11 => "jack", 12 => "queen", 13 => "king", _ => null };
        large.Active = court is null;
        large.Get<Image>()!.Show(SuitOf(suit));
        var figure = tree.Find<Image>("Court")!;
        figure.Node.Active = court is not null;
        if (court is not null) figure.Show($"cards/{court}-{(red ? "red" : "black")}");
    }
}
