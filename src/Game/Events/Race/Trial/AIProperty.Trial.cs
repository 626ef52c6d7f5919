/*
 * Holds the values through which the nodes of a trial race work together. Each rival has a runtime
 * object that its nodes rewrite, while the rivals of a race share one global object that their
 * nodes only read.
 */
using Game.Config.Hotel;

namespace Game.Events.Race;

// What the participants of the trial race know. Times are seconds of game time, rates and changes of pace ten-thousandths.
public static partial class AIProperty
{
    public sealed class RaceAIRuntimeProperty : IRuntimeProrerty
    {
        public int GlobalID, ConfigID, MyRanak = 1, MyHeadImage;
        /// <summary>
        /// CompletionCount counts attempts and CompleteCount the levels cleared, so the second does
        /// not outrun the first in play.
        /// </summary>
        public int CompleteCount, LastCompleteCount, CompletionCount, CompleteInterval, InitCompleteRate, RuntimeCompleteRate;
        /// <summary>
        /// CompletionStartTime and CompleteTime are moments on the game clock; the others are
        /// lengths of time.
        /// </summary>
        public float InitCompletionInterval, RuntimeCompletionInterval, CompletionStartTime, CurentCompletionTime, CompleteTime;
        /// <summary>
        /// A positive number here makes the rival quicker.
        /// </summary>
        public int RankBuff, PlayerFirstBuff;
        public string MyName = "";

        /// <summary>
        /// The percentages are whole numbers, cut off by integer division: a rate of 2550 shows as
        /// 25 %.
        /// </summary>
        public override string ToString() => $"""
            {GlobalID} {MyName} (row {ConfigID})
            cleared {CompleteCount} in {CompletionCount} attempts, chance {RuntimeCompleteRate / 100} %
            {CurentCompletionTime:0.0} of {RuntimeCompletionInterval:0.0} s; behind {RankBuff / 100} %, player first {PlayerFirstBuff / 100} %
            """;
    }

    public sealed class RaceAIFGlobalProperty() : IAIGlobalProperty
    {
        public int TotalCompletcOunt, PlayerCompeleteCount, PlayerRank, PlayerFirstRankValue, SubRank, PlayerSubRankValue;
        public int CompletionIntervalBuffvalue, FirstlyIntervalBuffvalue;
        public bool FirstlyRace;

        /// <summary>By <see cref="RaceAIBuffType"/>.</summary>
        public int[] RaceIntervalBuffRate = new int[(int)RaceAIBuffType.COUNT], RaceCompleteBuffValue = new int[(int)RaceAIBuffType.COUNT];
        /// <summary>
        /// Says which helps count at present. One index serves all three arrays: the rate decides
        /// whether a state is set, and the value then joins the change of pace.
        /// </summary>
        public bool[] RaceCompleteBuffState = new bool[(int)RaceAIBuffType.COUNT];

        /// <summary>
        /// Leaves the player's rank and count and FirstlyRace at their defaults, for the caller to
        /// set.
        /// </summary>
        public RaceAIFGlobalProperty(RaceAIGlobal row) : this()
        {
            (TotalCompletcOunt, PlayerFirstRankValue, SubRank, PlayerSubRankValue) = (row.TotalCount, row.FirstRankBuff, row.SubRank, row.SubRankBuff);
            (CompletionIntervalBuffvalue, FirstlyIntervalBuffvalue) = (row.CompletionBuff, row.FirstRacebuff);
            // The order must agree with the numbers of RaceAIBuffType, which index this array and
            // the next.
            RaceIntervalBuffRate = [row.ItemBuffRate, row.StartBuffRate, row.RelifeBuffRate, row.ComboBuffRate];
            RaceCompleteBuffValue = [row.ItemBuffValue, row.StartBuffValue, row.RelifeBuffValue, row.ComboBuffValue];
        }

        public override string ToString() => $"first race: {FirstlyRace}\nbuffs: {string.Join(' ', RaceCompleteBuffState)}";
    }
}
