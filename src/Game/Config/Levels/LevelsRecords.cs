// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Levels;

/// <summary>One card level: looks, costs and rewards. Rows stand in level order.</summary>
public sealed record CardPassConfig
{
    /// <summary>20000 and the level's number.</summary>
    public int Id;
    public string PassName = "";
    public bool IsHard;
    public string BgName = "";
    public string Bgm = "";
    public string CardBgName = "";
    public string AddCardBgName = "";
    public int RewardDecoration;

    /// <summary>Coins to enter, before the bet.</summary>
    public int EnterGold;
    public int PassRewardBaseGold;
    public int JackPotRewardGold;

    /// <summary>Price of five more cards.</summary>
    public int AddCardCost;

    /// <summary>Price of an undo.</summary>
    public int CancelCost;
    public int WildCardCost;

    /// <summary>Base price of boosters.</summary>
    public int AssistCardCost;

    /// <summary>Rewards for runs, in order: 0 coins, 1 extra cards, 2 a wild card.</summary>
    public List<int> CombineTypeList = [];

    /// <summary>Boosters offered; empty offers any.</summary>
    public List<int> PassFrontItemList = [];
    public int UseFlyBubble;
    public int FlyBubbleRewardGold;
    public int IsOpenSoftGuide;
    public int IsOpenBubbleSoftGuide;
    public string PassResBtnName = "";
    public List<string> PassOpenGrowUpPrefabs = [];

    /// <summary>One sound for each object that grows.</summary>
    public List<string> PassOpenSounds = [];
    public List<string> OpenSGamePrefabs = [];
}

/// <summary>How a level is dealt to one group of players. A "2" marks the value for the first play.</summary>
public sealed record CardPassParam
{
    public int Id;

    /// <summary>The group of players; 100 for all others.</summary>
    public int UseType;

    /// <summary>Layout of later plays.</summary>
    public string Name = "";

    /// <summary>Layout of the first play; empty for the same as later.</summary>
    public string Name2 = "";

    /// <summary>0 keeps the layout's own stock.</summary>
    public int HancCardCount;

    /// <summary>Pressure above which turned cards help.</summary>
    public float SceneCardCheat;
    public float SceneCardCheat2;

    /// <summary>Pressure below which the stock hinders.</summary>
    public float Recheat;
    public float Recheat2;

    /// <summary>With this many hidden cards left, the deal no longer helps.</summary>
    public int SuplusSceneCountNotCheat;

    /// <summary>Turns of the stock that do not increase the help.</summary>
    public int CheatBaseCount;
    public int CheatBaseCount2;
    public bool BuyAddCardCheatUse;

    /// <summary>Chance of help, in ten-thousandths, when one card completes a run.</summary>
    public int LastCombineSceneCardCheatPro;
}
