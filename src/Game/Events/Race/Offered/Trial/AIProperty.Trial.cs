/*
 * Holds what the trial race knows of each participant, and the settings and live state its rivals
 * react to. One RaceAIRuntimeProperty belongs to one participant, whose place is written from
 * outside. RaceAIFGlobalProperty takes its settings from a table row, while the player's count and
 * place, the buff states and the first-race mark start at zero or false until someone sets them.
 */
using Game.Config.Hotel;

namespace Game.Events.Race;

// The values of the participants of the trial race. Times are seconds of game time, rates and changes of pace ten-thousandths.
public static partial class AIProperty
{
    /// <summary>Uses a random generator of its own, so that rivals do not change the game's deals and rewards.</summary>
    public static bool RandomCheck(int checkvalue, int total) => AIManager.Instance.Random.Next(total) < checkvalue;

    public sealed class RaceAIRuntimeProperty : IRuntimeProrerty
    {
        public int GlobalID;
        public int ConfigID;
        public int MyRanak = 1;
        public int MyHeadImage;
        public int CompleteCount;
        public int LastCompleteCount;
        public int CompletionCount;
        public int CompleteInterval;
        public int InitCompleteRate;
        public int RuntimeCompleteRate;
        public float InitCompletionInterval;
        public float RuntimeCompletionInterval;
        public float CompletionStartTime;
        public float CurentCompletionTime;
        /// <summary>
        /// Settles equal clear counts in AITest's ranking, where the smaller time goes first.
        /// </summary>
        public float CompleteTime;
        public int RankBuff;
        public int PlayerFirstBuff;
        public string MyName = "";

        public override string ToString()
        {
            var attempt = $"{CurentCompletionTime:0.0} of {RuntimeCompletionInterval:0.0} s";
            // Dividing by 100 turns ten-thousandths into whole percent and drops the rest: 8050
            // shows as 80.
            return $"""
                {GlobalID} {MyName} (row {ConfigID})
                cleared {CompleteCount} in {CompletionCount} attempts, chance {RuntimeCompleteRate / 100} %
                {attempt}; behind {RankBuff / 100} %, player first {PlayerFirstBuff / 100} %
                """;
        }
    }

    public sealed class RaceAIFGlobalProperty() : IAIGlobalProperty
    {
        public int TotalCompletcOunt;
        public int PlayerCompeleteCount;
        public int PlayerRank;
        public int PlayerFirstRankValue;
        public int SubRank;
        public int PlayerSubRankValue;
        public int CompletionIntervalBuffvalue;
        public int FirstlyIntervalBuffvalue;
        public bool FirstlyRace;

        /// <summary>By <see cref="RaceAIBuffType"/>.</summary>
        public int[] RaceIntervalBuffRate = new int[(int)RaceAIBuffType.COUNT];
        /// <summary>
        /// Values may be negative: AITest's item buff of -1000 means minus ten percent.
        /// </summary>
        public int[] RaceCompleteBuffValue = new int[(int)RaceAIBuffType.COUNT];
        /// <summary>
        /// No row fills this, so all buffs begin switched off.
        /// </summary>
        public bool[] RaceCompleteBuffState = new bool[(int)RaceAIBuffType.COUNT];

        /// <summary>
        /// The call to this() is required beside a primary constructor.
        /// </summary>
        public RaceAIFGlobalProperty(RaceAIGlobal row)
            : this()
        {
            TotalCompletcOunt = row.TotalCount;
            PlayerFirstRankValue = row.FirstRankBuff;
            SubRank = row.SubRank;
            PlayerSubRankValue = row.SubRankBuff;
            CompletionIntervalBuffvalue = row.CompletionBuff;
            FirstlyIntervalBuffvalue = row.FirstRacebuff;
            // The order item, start, relife, combo must match the numbering of RaceAIBuffType, by
            // which both arrays are read. If the two disagree, one buff gets another's figures.
            RaceIntervalBuffRate = [row.ItemBuffRate, row.StartBuffRate, row.RelifeBuffRate, row.ComboBuffRate];
            RaceCompleteBuffValue = [row.ItemBuffValue, row.StartBuffValue, row.RelifeBuffValue, row.ComboBuffValue];
        }

        public override string ToString() => $"first race: {FirstlyRace}\nbuffs: {string.Join(' ', RaceCompleteBuffState)}";
    }
}
