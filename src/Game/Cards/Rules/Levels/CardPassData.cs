using Game.Config.Levels;

namespace Game.Cards.Rules;

/// <summary>
/// A level: its table row joined with its layouts. The records of the level list are shared and never change;
/// <see cref="CardUtil.DeepCopyUseCardPassDataByIsSecondEnter"/> gives the copy that is played.
/// </summary>
public sealed class CardPassData
{
    private CardLayout? layout;

    public CardPassData()
        : this(new CardPassConfig(), new CardPassParam()) { }

    public CardPassData(CardPassConfig config, CardPassParam param)
    {
        Config = config;
        Param = param;
        CombineTypeList = config.CombineTypeList.ConvertAll(static type => (CardPassCombineType)type);
        PassFrontItemList = [.. config.PassFrontItemList];
        PassOpenGrowUpPrefabs = [.. config.PassOpenGrowUpPrefabs];
        PassOpenSounds = [.. config.PassOpenSounds];
        OpenSGamePrefabs = [.. config.OpenSGamePrefabs];
    }

    /// <summary>The level's row. A column without a name of its own below is read here.</summary>
    public CardPassConfig Config { get; private set; }

    /// <summary>The row of how it is dealt. Names that end in 2 are for the player's first entry into the level.</summary>
    public CardPassParam Param { get; private set; }

    public int Id => Config.Id;
    public string PassName => Config.PassName;
    public bool IsHard => Config.IsHard;
    public string PassResBtnName => Config.PassResBtnName;
    public int RewardDecoration => Config.RewardDecoration;
    public int EnterGold => Config.EnterGold;
    public int PassRewardBaseGold => Config.PassRewardBaseGold;
    public int JackPotRewardGold => Config.JackPotRewardGold;
    public int AddCardCost => Config.AddCardCost;
    public int CancelCost => Config.CancelCost;
    public int WildCardCost => Config.WildCardCost;
    public int AssistCardCost => Config.AssistCardCost;
    public string CardBgName => Config.CardBgName;
    public string AddCardBgName => Config.AddCardBgName;
    public string Bgm => Config.Bgm;
    public string BgName => Config.BgName;
    public int UseFlyBubble => Config.UseFlyBubble;
    public int FlyBubbleRewardGold => Config.FlyBubbleRewardGold;
    public int IsOpenSoftGuide => Config.IsOpenSoftGuide;
    public int IsOpenBubbleSoftGuide => Config.IsOpenBubbleSoftGuide;
    public int UseType => Param.UseType;
    public string Name => Param.Name;
    public int SuplusSceneCountNotCheat => Param.SuplusSceneCountNotCheat;
    public float Recheat => Param.Recheat;
    public float Recheat2 => Param.Recheat2;
    public int CheatBaseCount => Param.CheatBaseCount;
    public int CheatBaseCount2 => Param.CheatBaseCount2;
    public float SceneCardCheat => Param.SceneCardCheat;
    public float SceneCardCheat2 => Param.SceneCardCheat2;
    public bool BuyAddCardCheatUse => Param.BuyAddCardCheatUse;
    public int LastCombineSceneCardCheatPro => Param.LastCombineSceneCardCheatPro;

    public List<CardPassCombineType> CombineTypeList { get; set; }
    public List<int> PassFrontItemList { get; set; }
    public string[] PassOpenGrowUpPrefabs { get; }
    public string[] PassOpenSounds { get; }
    public string[] OpenSGamePrefabs { get; }

    /// <summary>2: the layout is wider than the screen and scrolls.</summary>
    public int IsLongPass { get; set; }
    public List<CardData> CardDataList { get; set; } = [];
    public List<CardData> HandCardList { get; set; } = [];

    /// <summary>The layout of the first entry, where it differs.</summary>
    public int IsLongPass2 { get; set; }
    public List<CardData>? CardDataList2 { get; set; }
    public List<CardData>? HandCardList2 { get; set; }

    /// <summary>Whether everybody meets the same cards on the first entry. A lesson fixes only the cards that it needs.</summary>
    public bool HasFixedDeal => HandCardList2 is { } hand && hand.TrueForAll(static card => card.IsCardValueFix);

    /// <summary>The layout made ready for play: who covers whom, groups, repairs. Worked out once.</summary>
    public CardLayout Layout => layout ??= new CardLayout(CardDataList, IsLongPass == 2);

    /// <summary>Whether this is the very first level.</summary>
    public bool IsFirst => Id == CardPassDefine.InitCardPassId;

    /// <summary>Whether a jackpot card hides in the layout.</summary>
    public bool HasJackPot => CardUtil.IsFindAssignTypeCard(this, CardType.JackPotCard);

    /// <summary>An independent copy, for a level that gets other prices.</summary>
    internal CardPassData Copy()
    {
        var copy = (CardPassData)MemberwiseClone();
        copy.layout = null;
        copy.Config = Config with { };
        copy.Param = Param with { };
        copy.CombineTypeList = [.. CombineTypeList];
        copy.PassFrontItemList = [.. PassFrontItemList];
        copy.CardDataList = Copy(CardDataList);
        copy.HandCardList = Copy(HandCardList);
        copy.CardDataList2 = CardDataList2 is null ? null : Copy(CardDataList2);
        copy.HandCardList2 = HandCardList2 is null ? null : Copy(HandCardList2);
        return copy;
    }

    private static List<CardData> Copy(List<CardData> cards) => cards.ConvertAll(card => card with { });
}
