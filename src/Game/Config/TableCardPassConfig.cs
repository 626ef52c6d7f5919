using Game.Config.Levels;

namespace Game.Config;

/// <summary>A card level as one group of players gets it: the level's row and the group's row of deal parameters.</summary>
public sealed class TableCardPassConfig
{
    public TableCardPassConfig() { }

    public TableCardPassConfig(CardPassConfig level, CardPassParam param)
    {
        id = level.Id;
        passName = level.PassName;
        IsHard = level.IsHard;
        bgName = level.BgName;
        bgm = level.Bgm;
        cardBgName = level.CardBgName;
        addCardBgName = level.AddCardBgName;
        RewardDecoration = level.RewardDecoration;
        enterGold = level.EnterGold;
        passRewardBaseGold = level.PassRewardBaseGold;
        JackPotRewardGold = level.JackPotRewardGold;
        addCardCost = level.AddCardCost;
        cancelCost = level.CancelCost;
        wildCardCost = level.WildCardCost;
        assistCardCost = level.AssistCardCost;
        combineTypeList = [.. level.CombineTypeList];
        passFrontItemList = [.. level.PassFrontItemList];
        UseFlyBubble = level.UseFlyBubble;
        FlyBubbleRewardGold = level.FlyBubbleRewardGold;
        IsOpenSoftGuide = level.IsOpenSoftGuide;
        IsOpenBubbleSoftGuide = level.IsOpenBubbleSoftGuide;
        passResBtnName = level.PassResBtnName;
        passOpenGrowUpPrefabs = [.. level.PassOpenGrowUpPrefabs];
        passOpenSounds = [.. level.PassOpenSounds];
        openSGamePrefabs = [.. level.OpenSGamePrefabs];

        useType = param.UseType;
        name = param.Name;
        name2 = param.Name2;
        hancCardCount = param.HancCardCount;
        suplusSceneCountNotCheat = param.SuplusSceneCountNotCheat;
        sceneCardCheat = param.SceneCardCheat;
        sceneCardCheat2 = param.SceneCardCheat2;
        cheatBaseCount = param.CheatBaseCount;
        cheatBaseCount2 = param.CheatBaseCount2;
        recheat = param.Recheat;
        recheat2 = param.Recheat2;
        buyAddCardCheatUse = param.BuyAddCardCheatUse;
        LastCombineSceneCardCheatPro = param.LastCombineSceneCardCheatPro;
    }

    public int id { get; set; }
    public string passName { get; set; } = "";
    public bool IsHard { get; set; }
    public string bgName { get; set; } = "";
    public string bgm { get; set; } = "";
    public string cardBgName { get; set; } = "";
    public string addCardBgName { get; set; } = "";
    public int useType { get; set; }
    public string name { get; set; } = "";
    public string name2 { get; set; } = "";
    public int hancCardCount { get; set; }
    public int suplusSceneCountNotCheat { get; set; }
    public float sceneCardCheat { get; set; }
    public float sceneCardCheat2 { get; set; }
    public int cheatBaseCount { get; set; }
    public int cheatBaseCount2 { get; set; }
    public float recheat { get; set; }
    public float recheat2 { get; set; }
    public bool buyAddCardCheatUse { get; set; }
    public int LastCombineSceneCardCheatPro { get; set; }
    public int RewardDecoration { get; set; }
    public int enterGold { get; set; }
    public int passRewardBaseGold { get; set; }
    public int JackPotRewardGold { get; set; }
    public int addCardCost { get; set; }
    public int cancelCost { get; set; }
    public int wildCardCost { get; set; }
    public int assistCardCost { get; set; }
    public int[] combineTypeList { get; set; } = [];
    public int[] passFrontItemList { get; set; } = [];
    public int UseFlyBubble { get; set; }
    public int FlyBubbleRewardGold { get; set; }
    public int IsOpenSoftGuide { get; set; }
    public int IsOpenBubbleSoftGuide { get; set; }
    public string passResBtnName { get; set; } = "";
    public string[] passOpenGrowUpPrefabs { get; set; } = [];
    public string[] passOpenSounds { get; set; } = [];
    public string[] openSGamePrefabs { get; set; } = [];
}
