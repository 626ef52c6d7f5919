namespace Game.Cards.Rules;

/// <summary>
/// The fixed numbers of the card game. Lengths are layout units: a card is 112 x 156 of them, and the layout is shown
/// a little smaller than the hand so that ten cards fit beside each other.
/// </summary>
public static class CardPassDefine
{
    public const int InitCardPassId = 20001;
    public const int CardKeyDefaultCardIndex = -100;
    public const int CardLockDefaultCardIndex = -200;
    public const int ShovelCardMaxCount = 3;
    public const int DefaultIceCount = 1;
    public const int AddFive = 5;
    public const int AddThree = 3;

    /// <summary>The scale of all chances and shares given in ten-thousandths.</summary>
    public const float RatioPro = 10000f;

    /// <summary>Chance in ten-thousandths that closed padlocks steer the deal.</summary>
    public const int PadLockRandomCheatValue = 3000;

    public const float CardWidth = 112;
    public const float CardHeight = 156;

    /// <summary>Canvas units for each layout unit, and the canvas height of the layout's middle.</summary>
    public const float LayoutScale = 0.9125f;
    public const float LayoutCenterY = 57;

    /// <summary>The middles of all cards of an ordinary layout lie within these distances from its middle.</summary>
    public const float LayoutHalfWidth = 620;
    public const float LayoutHalfHeight = 185;

    /// <summary>The scale at which a big card is as large as the others.</summary>
    public const float BigCardScaleToNormal = 0.753f;

    /// <summary>How far a mask stands inside the outermost padlock of its group.</summary>
    public const float MaskInset = 45;

    /// <summary>Long levels: where the leftmost card is brought to.</summary>
    public const int LongFront = -580;

    /// <summary>Long levels: cards to the right of this cannot be reached yet.</summary>
    public const int LongValidRight = 620;

    /// <summary>Long levels: the end sign, 200 behind the last card, never scrolls further left than this.</summary>
    public const int LongLast = 780;

    /// <summary>Long levels scroll only for gaps wider than this.</summary>
    public const int LongSlack = 98;

    /// <summary>The balloon needs a gap this wide between its limits and the cards.</summary>
    public const float FlyBubbleDistance = 400;
    public const float FlyBubbleLeft = -660;
    public const float FlyBubbleRight = 660;

    /// <summary>Whether a level's background names a node of the level's window rather than a picture.</summary>
    public static bool IsMovingScenery(string bgName) => bgName.Contains("Ani", StringComparison.Ordinal);

    /// <summary>The table that a level's background shows, moving or not, as "table-reef".</summary>
    public static string TableOf(string bgName) => bgName.Split('/')[^1].Replace("-Ani", "", StringComparison.Ordinal);
}
