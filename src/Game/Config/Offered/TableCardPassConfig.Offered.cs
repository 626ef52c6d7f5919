/*
 * Joins two rows, Config and Param, into one flat set of read-only names. Single values are read
 * from the row on every access, so they follow later changes to it, while the list columns are
 * copied into new arrays. Both rows must be present before a property that uses them is read.
 */
namespace Game.Config;

// Names for the columns of both rows, for code outside the game. The game reads the rows themselves, so a new column needs no
// name here.
public sealed partial class TableCardPassConfig
{
    public int id => Config.Id;
    public string passName => Config.PassName;
    public bool IsHard => Config.IsHard;
    public string bgName => Config.BgName;
    public string bgm => Config.Bgm;
    public string cardBgName => Config.CardBgName;
    public string addCardBgName => Config.AddCardBgName;
    /// <summary>
    /// From here to LastCombineSceneCardCheatPro the values come from Param; those before and after
    /// come from Config.
    /// </summary>
    public int useType => Param.UseType;
    public string name => Param.Name;
    public string name2 => Param.Name2;
    public int hancCardCount => Param.HancCardCount;
    public int suplusSceneCountNotCheat => Param.SuplusSceneCountNotCheat;
    public float sceneCardCheat => Param.SceneCardCheat;
    public float sceneCardCheat2 => Param.SceneCardCheat2;
    public int cheatBaseCount => Param.CheatBaseCount;
    public int cheatBaseCount2 => Param.CheatBaseCount2;
    public float recheat => Param.Recheat;
    public float recheat2 => Param.Recheat2;
    public bool buyAddCardCheatUse => Param.BuyAddCardCheatUse;
    public int LastCombineSceneCardCheatPro => Param.LastCombineSceneCardCheatPro;
    public int RewardDecoration => Config.RewardDecoration;
    public int enterGold => Config.EnterGold;
    public int passRewardBaseGold => Config.PassRewardBaseGold;
    public int JackPotRewardGold => Config.JackPotRewardGold;
    public int addCardCost => Config.AddCardCost;
    public int cancelCost => Config.CancelCost;
    public int wildCardCost => Config.WildCardCost;
    public int assistCardCost => Config.AssistCardCost;
    /// <summary>
    /// Every read builds a new array, so writing to it does not change the row. Keep it in a local
    /// variable for a loop: testing its Length and indexing it over 10 elements would otherwise
    /// make about 20 copies.
    /// </summary>
    public int[] combineTypeList => [.. Config.CombineTypeList];
    public int[] passFrontItemList => [.. Config.PassFrontItemList];
    public int UseFlyBubble => Config.UseFlyBubble;
    public int FlyBubbleRewardGold => Config.FlyBubbleRewardGold;
    /// <summary>
    /// A number in spite of its name, so it cannot serve directly as a condition.
    /// </summary>
    public int IsOpenSoftGuide => Config.IsOpenSoftGuide;
    public int IsOpenBubbleSoftGuide => Config.IsOpenBubbleSoftGuide;
    public string passResBtnName => Config.PassResBtnName;
    public string[] passOpenGrowUpPrefabs => [.. Config.PassOpenGrowUpPrefabs];
    public string[] passOpenSounds => [.. Config.PassOpenSounds];
    public string[] openSGamePrefabs => [.. Config.OpenSGamePrefabs];
}
