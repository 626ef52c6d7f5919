// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgCardPass;

/// <summary>One card level: looks, costs and rewards. Rows stand in level order.</summary>
public sealed class CardPassConfig
{
    /// <summary>20000 and the level's number.</summary>
    public int Id { get; set; }
    public string PassName { get; set; } = "";
    public bool IsHard { get; set; }
    public string BgName { get; set; } = "";
    public string Bgm { get; set; } = "";
    public string CardBgName { get; set; } = "";
    public string AddCardBgName { get; set; } = "";
    public int RewardDecoration { get; set; }
    /// <summary>Coins to enter, before the bet.</summary>
    public int EnterGold { get; set; }
    public int PassRewardBaseGold { get; set; }
    public int JackPotRewardGold { get; set; }
    /// <summary>Five more cards.</summary>
    public int AddCardCost { get; set; }
    /// <summary>An undo.</summary>
    public int CancelCost { get; set; }
    public int WildCardCost { get; set; }
    /// <summary>Base price of boosters.</summary>
    public int AssistCardCost { get; set; }
    /// <summary>Rewards for runs, in order: 0 coins, 1 extra cards, 2 a wild card.</summary>
    public List<int> CombineTypeList { get; set; } = [];
    /// <summary>Boosters offered; empty offers any.</summary>
    public List<int> PassFrontItemList { get; set; } = [];
    public int UseFlyBubble { get; set; }
    public int FlyBubbleRewardGold { get; set; }
    public int IsOpenSoftGuide { get; set; }
    public int IsOpenBubbleSoftGuide { get; set; }
    public string PassResBtnName { get; set; } = "";
    public List<string> PassOpenGrowUpPrefabs { get; set; } = [];
    /// <summary>One for each object that grows.</summary>
    public List<string> PassOpenSounds { get; set; } = [];
    public List<string> OpenSGamePrefabs { get; set; } = [];
}

/// <summary>How a level is dealt to one group of players. A "2" marks the value for the first play.</summary>
public sealed class CardPassParam
{
    public int Id { get; set; }
    /// <summary>The group of players; 100 is everybody else.</summary>
    public int UseType { get; set; }
    /// <summary>Layout of later plays.</summary>
    public string Name { get; set; } = "";
    /// <summary>Layout of the first play; empty: the same.</summary>
    public string Name2 { get; set; } = "";
    /// <summary>0 keeps the layout's own stock.</summary>
    public int HancCardCount { get; set; }
    /// <summary>Pressure above which turned cards help.</summary>
    public float SceneCardCheat { get; set; }
    public float SceneCardCheat2 { get; set; }
    /// <summary>Pressure below which the stock hinders.</summary>
    public float Recheat { get; set; }
    public float Recheat2 { get; set; }
    /// <summary>With this many hidden cards left, the deal no longer helps.</summary>
    public int SuplusSceneCountNotCheat { get; set; }
    /// <summary>Turns of the stock that earn no help.</summary>
    public int CheatBaseCount { get; set; }
    public int CheatBaseCount2 { get; set; }
    public bool BuyAddCardCheatUse { get; set; }
    /// <summary>Chance of help, in ten-thousandths, when one card completes a run.</summary>
    public int LastCombineSceneCardCheatPro { get; set; }
}
