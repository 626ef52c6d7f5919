using Game.Cards.Rules;
using Game.Config.Levels;

namespace Levels;

/// <summary>
/// How difficulty, looks and prices run through the levels. They come in waves of ten with a hard level in each. Five waves lead
/// up to a finale, and the next five begin with an easy stretch.
/// </summary>
public static class Curve
{
    public const int Wave = 10;
    public const int Fifty = 5 * Wave;

    // The first levels, which hardly anybody loses.
    private const int Safe = 5;

    // The first levels, in which a tap on a card that does not fit is explained.
    private const int Learning = 10;

    // Percent of first tries the average player wins, by place in the wave.
    private static readonly int[] Targets = [82, 76, 70, 78, 64, 72, 60, 68, 62, 80];

    // The chapters take turns with three rhythms: a slow climb, two hills, and a holiday with one sting.
    private static readonly int[][] Rhythms =
    [
        [84, 78, 74, 70, 68, 64, 60, 74, 60, 80],
        [80, 70, 58, 82, 74, 66, 58, 76, 60, 82],
        [82, 76, 80, 70, 56, 78, 72, 64, 60, 78],
    ];

    // Added to the targets in each of five waves; then the targets of their hard levels.
    private static readonly int[] Arc = [8, 4, 0, -4, -8];
    private static readonly int[] HardTargets = [45, 40, 36, 32, 28];

    // The first waves are easier, for players who are still learning. The very first has no hard level.
    private static readonly int[] FirstArc = [18, 14, 9, 5, 0];
    private static readonly int[] FirstHardTargets = [0, 55, 50, 42, 36];

    // From this level on, first tries can have a deal of their own.
    private const int FirstThoughtful = 21;

    /// <summary>After its last designed level, the road repeats from this level.</summary>
    public const int FirstRepeated = 21;

    // Percentage points by which the average player wins more first tries than one who plays any card that fits. The lead begins
    // small and grows with every ten levels.
    private const int LeastThought = 6;
    private const int MostThought = 16;

    /// <summary>
    /// What is promised to a beginner. In every ten levels she wins this percentage of the ordinary ones at the first try, and
    /// this percentage of the hard ones. In every fifty levels, nine of ten beginners never lose more often in a row than this.
    /// </summary>
    public const int KindTen = 35;
    public const int KindHard = 8;
    public const int LongestRow = 8;

    /// <summary>With this many cards in the hand, play is mostly turning them.</summary>
    public const int LargeHand = 24;

    // Moves by which bombs tick longer once the player has lost the fixed deal of a first try.
    private const int LongerFuse = 4;

    // The highest percentage of wins to aim at: a level that can hardly be lost is boring.
    private const int MostWins = 92;

    // Prices climb more slowly from this level on, and not beyond the most that the cycle asks behind the last level.
    private const int Settled = 150;
    private const int MostEntry = 3000;

    // The reward for a win, in entry costs, before its streaks.
    private const float Prize = 0.92f;
    private const float HardPrize = 1.6f;

    // Targets on a branch map, which pays no coins: easier, and a little steeper before each treasure.
    private static readonly int[] BranchTargets = [86, 80, 70];

    /// <summary>The groups of players for whom levels are dealt.</summary>
    public const int Everybody = 100;
    public const int LatePayers = 200;

    // More cards in the hand for players who make their first purchase after weeks, so that they come back.
    private const int Welcome = 1;

    // The second variant tries out whether hard levels should be a little kinder.
    private const int Kinder = 2;

    // A branch map has the prices of the main road at the level at which it opens.
    private const int BranchOpens = 30;

    private static readonly (string Table, string Picture, string Music)[] Looks =
    [
        ("beach", "backgrounds/table-beach", "level_beach"),
        ("garden", "backgrounds/table-garden", "level_garden"),
        ("pier", "backgrounds/table-pier", "level_beach"),
        ("market", "backgrounds/table-market", "level_garden"),
        ("lighthouse", "backgrounds/table-lighthouse", "level_evening"),
        ("night", "backgrounds/table-night", "level_evening"),
        // These tables move, and are kept for the places that they show.
        ("island", "table-island-Ani", "level_beach"),
        ("reef", "table-reef-Ani", "level_evening"),
        ("festival", "table-festival-Ani", "level_evening"),
    ];

    // The number of tables that take turns outside of chapters.
    private const int Everyday = 6;

    /// <summary>Percent of first tries the average player should win.</summary>
    public static int Target(LevelDesign level)
    {
        if (level.Target > 0)
            return level.Target;
        if (level.Number <= Safe)
            return 98;
        if (level.IsBranch)
            return level.IsHard ? 45 : BranchTargets[(level.Step - 1) % BranchTargets.Length];
        var wave = (level.Number - 1) / Wave;
        var place = (level.Number - 1) % Wave;
        var isFirst = wave < FirstArc.Length;
        if (level.IsHard)
            return isFirst ? FirstHardTargets[wave] : HardTargets[wave % Arc.Length];
        var usual = level.IsTidied ? Rhythms[wave % Rhythms.Length][place] : Targets[place];
        return Math.Min(usual + (isFirst ? FirstArc[wave] : Arc[wave % Arc.Length]), MostWins);
    }

    /// <summary>The highest percentage of first tries that a player should win who plays any card that fits.</summary>
    public static int Thoughtless(LevelDesign level)
    {
        var thought = LeastThought + (level.Number - FirstThoughtful) / Wave * 2;
        return Math.Max(Target(level) - Math.Min(thought, MostThought), Beginner(level) + 4);
    }

    /// <summary>
    /// The lowest percentage of first tries, and of later ones, that a beginner should win. It is a little more than was
    /// promised, because no deal meets all its aims.
    /// </summary>
    public static int Beginner(LevelDesign level) => level.IsHard ? KindHard + 6 : KindTen + 4;

    public static int BeginnerLater(LevelDesign level) => level.IsHard ? 42 : 50;

    /// <summary>
    /// Whether the first try has a fixed deal, in which thinking decides. Three of ten levels have one at first, then five, then
    /// seven, and each finale does. In the levels between, luck counts more, and a beginner can recover.
    /// </summary>
    public static bool HasFirstDeal(LevelDesign level)
    {
        if (level.IsFinale)
            return true;
        if (level.IsBranch || level.Number < FirstThoughtful)
            return false;
        var step = (level.Number - 1) % Wave + 1;
        return level.Number switch
        {
            <= 50 => step is 3 or 6 or 9,
            <= 100 => step is 2 or 4 or 6 or 8 or 9,
            _ => step is not (1 or 5 or 10),
        };
    }

    /// <summary>Moves by which bombs tick longer on later tries.</summary>
    public static int Fuse(LevelDesign level) => level.Fuse + (HasFirstDeal(level) ? LongerFuse : 0);

    /// <summary>Coins to enter; all other prices and rewards follow from it.</summary>
    public static int Entry(int number) =>
        number <= 10 ? 250 + 50 * number
        : number <= Settled ? Round(750 + 10 * (number - 10))
        : Math.Min(Entry(Settled) + (number - Settled) / Wave * 50, MostEntry);

    public static bool HasTable(string name) => Array.Exists(Looks, look => look.Table == name);

    private static (string Table, string Picture, string Music) LookOf(LevelDesign level)
    {
        if (level.Table != null)
            return Array.Find(Looks, look => look.Table == level.Table);
        // The ids of a branch map share their hundreds, and the maps take turns with the two tables behind the everyday ones.
        return level.IsBranch ? Looks[Everyday + level.Number / 100 % 2] : Looks[(level.Number - 1) / Wave % Everyday];
    }

    public static CardPassConfig Row(LevelDesign level)
    {
        var entry = Entry(level.IsBranch ? BranchOpens : level.Number);
        var (_, picture, music) = LookOf(level);
        // On the level map, three things grow and one booth stands along each ten levels.
        var step = level.IsBranch ? 0 : (level.Number - 1) % Wave + 1;
        var plant = step switch
        {
            2 => "Basket",
            6 => "Palm",
            9 => "Hammock",
            _ => null,
        };
        return new CardPassConfig
        {
            Id = level.Id,
            PassName = $"{level.Step}",
            PassResBtnName = $"Pass{level.Id}",
            PassOpenGrowUpPrefabs = plant is null ? [] : [$"{plant}_{level.Id}"],
            PassOpenSounds = plant is null ? [] : ["Solitaire_mapItemAriseEnd"],
            OpenSGamePrefabs = step == 5 ? [$"Booth_{level.Id}"] : level.Treasures,
            IsHard = level.IsHard,
            BgName = picture,
            // The first ten are played in one sitting: two pieces take turns.
            Bgm = !level.IsBranch && level.Number < Wave && level.Number % 2 == 0 ? "level_garden" : music,
            CardBgName = "cards/back-shell",
            AddCardBgName = "cards/back-shell",
            RewardDecoration = level.IsHard ? 2 : 1,
            EnterGold = entry,
            PassRewardBaseGold = Round(entry * (level.IsHard ? HardPrize : Prize)),
            JackPotRewardGold = entry,
            AddCardCost = Round(entry * 3.5f),
            CancelCost = Round(entry * 0.5f),
            WildCardCost = Round(entry * 4f),
            AssistCardCost = entry,
            CombineTypeList =
                level.Number == 1 ? [0]
                : level.Number <= Safe ? [0, 1]
                : [0, 1, 2],
            UseFlyBubble = level.HasBalloon ? 1 : 0,
            FlyBubbleRewardGold = Round(entry * 0.5f),
            IsOpenSoftGuide = 1,
            IsOpenBubbleSoftGuide = level.Number <= Learning ? 1 : 0,
        };
    }

    /// <summary>
    /// The deal helps a little, to keep runs going. On later tries each turn of the hand earns help, more of it in hard levels,
    /// so that the others are still won by thinking. Players who get more cards get them from the first try on, which is then
    /// shuffled too.
    /// </summary>
    public static CardPassParam Deal(LevelDesign level, LevelHand hand, int more = 0, int useType = Everybody)
    {
        var isUsual = more == 0 || LayoutMaker.HasLesson(level);
        return new()
        {
            Id = level.Id,
            UseType = useType,
            Name = $"{level.Number}",
            Name2 =
                isUsual && (LayoutMaker.HasLesson(level) || hand.First is not null || level.Fuse > 0 && !HasFirstDeal(level))
                    ? $"{level.Number}_first"
                    : "",
            HancCardCount = isUsual && LayoutMaker.HasOwnStock(level) ? 0 : hand.Stock + more,
            SceneCardCheat = 0.45f,
            SceneCardCheat2 = 0.6f,
            Recheat = 0,
            Recheat2 = 0.1f,
            SuplusSceneCountNotCheat = 3,
            CheatBaseCount = level.IsHard ? -1 : 0,
            CheatBaseCount2 = level.Number <= Safe ? 0 : 1,
            BuyAddCardCheatUse = true,
            LastCombineSceneCardCheatPro = 6000,
        };
    }

    /// <summary>The deal for who first paid late.</summary>
    public static CardPassParam LateDeal(LevelDesign level, LevelHand hand) => Deal(level, hand, Welcome, LatePayers);

    /// <summary>The deal in the second variant.</summary>
    public static CardPassParam DealB(LevelDesign level, LevelHand hand) => Deal(level, hand, level.IsHard ? Kinder : 0);

    /// <summary>The level as the game will load it.</summary>
    public static CardPassData Level(LevelDesign level, LevelHand hand)
    {
        var deal = Deal(level, hand);
        return CardUtil.GetCardPassDataByConfig(
            new(Row(level), deal),
            LayoutMaker.Make(level, hand),
            deal.Name2.Length > 0 ? LayoutMaker.Make(level, hand, isFirst: true) : null
        );
    }

    /// <summary>The level with a hand of this size, shuffled on the first try too.</summary>
    public static CardPassData Level(LevelDesign level, int stock) => Level(level, new LevelHand(stock));

    private static int Round(float coins) => (int)MathF.Round(coins / 50) * 50;
}
