using Game.Cards.Rules;

namespace Levels;

/// <summary>One level as the design book describes it.</summary>
public sealed class LevelDesign(int number, string name, string place)
{
    /// <summary>The id before that of level 1.</summary>
    public const int BeforeFirst = CardPassDefine.InitCardPassId - 1;

    public int Number { get; } = number;

    /// <summary>Levels of branch maps go by their ids, a hundred for each map.</summary>
    public bool IsBranch => Number >= CardPassModle.FirstBranchPassId;

    public int Id => IsBranch ? Number : BeforeFirst + Number;

    /// <summary>The number that the player sees.</summary>
    public int Step => IsBranch ? Number % 100 : Number;

    public string Name { get; } = name;

    /// <summary>The treasures of its branch map that its first win opens.</summary>
    public List<string> Treasures { get; } = [];

    /// <summary>File and line, for messages.</summary>
    public string Place { get; } = place;

    /// <summary>The table that its chapter is played on; outside of chapters the tables take turns.</summary>
    public string? Table { get; init; }

    /// <summary>
    /// Levels of a chapter are sketches, which the tool centres and whose special cards it moves out of dead ends.
    /// </summary>
    public bool IsTidied => Table != null;

    public bool IsHard { get; set; }

    /// <summary>The last level and showpiece of its fifty.</summary>
    public bool IsFinale { get; set; }

    /// <summary>Wider than the screen; it scrolls.</summary>
    public bool IsLong { get; set; }

    public bool HasBalloon { get; set; }

    /// <summary>Cards in the hand; 0 lets the tuner find the number.</summary>
    public int Stock { get; set; }

    /// <summary>Share of first tries the average player should win, in percent; 0 follows the curve.</summary>
    public int Target { get; set; }

    /// <summary>Moves by which bombs tick longer than usual on later tries.</summary>
    public int Fuse { get; set; }

    /// <summary>The kind of card that is new here. On the first play one lies open and fits at once.</summary>
    public CardType? Lesson { get; set; }

    /// <summary>Fixed values from the top card down, and of the hand in the order of drawing; 0 is a wild card.</summary>
    public List<int> Values { get; } = [];
    public List<int> StockValues { get; } = [];

    /// <summary>From the bottom to the top.</summary>
    public List<CardData> Cards { get; } = [];

    /// <summary>The orders that turn plain cards into special ones, one after the other.</summary>
    public List<KindOrder> Kinds { get; } = [];

    /// <summary>The same level where the road repeats, this many levels later, as the level table needs it.</summary>
    public LevelDesign Again(int later) =>
        new(Number + later, Name, Place)
        {
            Table = Table,
            IsHard = IsHard,
            HasBalloon = HasBalloon,
        };

    /// <summary>The finished cards, once they are worked out.</summary>
    internal List<CardData>? Laid { get; set; }
}
