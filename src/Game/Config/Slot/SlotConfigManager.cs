using System.Text.Json.Serialization;
using Game.Config.Rank;

namespace Game.Config.Slot;

/// <summary>The slot-machine event.</summary>
public sealed class SlotConfigManager : ConfigManager<SlotConfigManager>
{
    public SlotConfigManager() : base("Configs/Events/Slot/eventslot")
    {
        Sheet("base", SlotRows.Default.ListBase, rows => BaseList = rows);
        Sheet("bet", SlotRows.Default.ListBet, rows => BetList = rows);
        Sheet("reward", SlotRows.Default.ListReward, rows => RewardList = rows);
        Sheet("rkrewardshow", SlotRows.Default.ListRKRewardShow, rows => RKRewardShowList = rows);
        Sheet("currencytrans", SlotRows.Default.ListCurrencyTrans, rows => CurrencyTransList = rows);
        Sheet("cardpassrewarddollar", SlotRows.Default.ListCardPassRewardDollar, rows => CardPassRewardDollarList = rows);
    }

    /// <summary>The race that runs beside the event, from the same text.</summary>
    public RankConfigManager RankConfig { get; private set; } = new();

    protected override void Loaded(string? configJson)
    {
        RankConfig = new RankConfigManager();
        RankConfig.InitConfig(configJson);
    }

    public List<Base> BaseList { get; private set; } = [];
    public List<Bet> BetList { get; private set; } = [];
    public List<Reward> RewardList { get; private set; } = [];
    public List<RKRewardShow> RKRewardShowList { get; private set; } = [];
    public List<CurrencyTrans> CurrencyTransList { get; private set; } = [];
    public List<CardPassRewardDollar> CardPassRewardDollarList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<Base>))]
[JsonSerializable(typeof(List<Bet>))]
[JsonSerializable(typeof(List<Reward>))]
[JsonSerializable(typeof(List<RKRewardShow>))]
[JsonSerializable(typeof(List<CurrencyTrans>))]
[JsonSerializable(typeof(List<CardPassRewardDollar>))]
internal sealed partial class SlotRows : JsonSerializerContext;
