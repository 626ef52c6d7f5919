namespace Game.Cards.Rules;

/// <summary>
/// A level: its table row joined with its layouts. The records of the level list are shared and never change;
/// <see cref="CardUtil.DeepCopyUseCardPassDataByIsSecondEnter"/> gives the copy that is played.
/// </summary>
public sealed class CardPassData
{
    private CardLayout? layout;

    public int Id { get; set; }
    public string PassName { get; set; } = "";
    public bool IsHard { get; set; }
    public int UseType { get; set; }
    public string Name { get; set; } = "";
    public int SuplusSceneCountNotCheat { get; set; }
    public float Recheat { get; set; }
    public float Recheat2 { get; set; }
    public int CheatBaseCount { get; set; }
    public int CheatBaseCount2 { get; set; }
    public string PassResBtnName { get; set; } = "";
    public int RewardDecoration { get; set; }
    public int EnterGold { get; set; }
    public int PassRewardBaseGold { get; set; }
    public int JackPotRewardGold { get; set; }
    public int AddCardCost { get; set; }
    public int CancelCost { get; set; }
    public int WildCardCost { get; set; }
    public int AssistCardCost { get; set; }
    public string[] PassOpenGrowUpPrefabs { get; set; } = [];
    public string[] PassOpenSounds { get; set; } = [];
    public string[] OpenSGamePrefabs { get; set; } = [];
    public List<CardPassCombineType> CombineTypeList { get; set; } = [];
    public string CardBgName { get; set; } = "";
    public float SceneCardCheat { get; set; }
    public float SceneCardCheat2 { get; set; }
    public string AddCardBgName { get; set; } = "";
    public string Bgm { get; set; } = "";
    public bool BuyAddCardCheatUse { get; set; }
    public int LastCombineSceneCardCheatPro { get; set; }
    public List<int> PassFrontItemList { get; set; } = [];
    public int UseFlyBubble { get; set; }
    public int FlyBubbleRewardGold { get; set; }
    public int IsOpenSoftGuide { get; set; }
    public int IsOpenBubbleSoftGuide { get; set; }
    public string BgName { get; set; } = "";
    public int IsLongPass { get; set; }
    public List<CardData> CardDataList { get; set; } = [];
    public List<CardData> HandCardList { get; set; } = [];

    /// <summary>The layout of the first entry, where it differs.</summary>
    public int IsLongPass2 { get; set; }
    public List<CardData>? CardDataList2 { get; set; }
    public List<CardData>? HandCardList2 { get; set; }

    /// <summary>The layout made ready for play: who covers whom, groups, repairs. Worked out once.</summary>
    public CardLayout Layout => layout ??= new CardLayout(CardDataList, IsLongPass == 2);

    /// <summary>Whether a jackpot card hides in the layout.</summary>
    public bool HasJackPot => CardDataList.Exists(static card => card.CardType == CardType.JackPotCard);

    /// <summary>An independent copy, for a level that gets other prices.</summary>
    internal CardPassData Copy()
    {
        var copy = (CardPassData)MemberwiseClone();
        copy.layout = null;
        copy.CombineTypeList = [.. CombineTypeList];
        copy.PassFrontItemList = [.. PassFrontItemList];
        copy.CardDataList = Copy(CardDataList);
        copy.HandCardList = Copy(HandCardList);
        copy.CardDataList2 = CardDataList2 == null ? null : Copy(CardDataList2);
        copy.HandCardList2 = HandCardList2 == null ? null : Copy(HandCardList2);
        return copy;
    }

    private static List<CardData> Copy(List<CardData> cards) => cards.ConvertAll(card => card with { });
}
