/*
 * Carries the settings of one level as plain values; it computes and checks nothing, so a wrong
 * number reaches the reader unchanged. Properties stay settable after construction, so whoever
 * shares an instance sees later changes. Text starts empty, numbers at 0 and flags at false, which
 * makes an unset value look like one set to that default; the arrays start as null instead.
 */
namespace Game.Cards.Rules;

/// <summary>One level of the tables: the level row joined with the deal parameters of one player group.</summary>
public sealed class TableCardPassConfig
{
    public int Id { get; set; }
    public string PassName { get; set; } = "";
    public bool IsHard { get; set; }
    public string BgName { get; set; } = "";
    public string Bgm { get; set; } = "";
    public string CardBgName { get; set; } = "";
    public string AddCardBgName { get; set; } = "";
    public int UseType { get; set; }
    /// <summary>The layout of later entries, and of all entries without <see cref="Name2"/>.</summary>
    public string Name { get; set; } = "";
    /// <summary>The layout of the first entry.</summary>
    public string Name2 { get; set; } = "";
    public int HancCardCount { get; set; }
    public int SuplusSceneCountNotCheat { get; set; }
    /// <summary>
    /// Holds fractions, unlike the counts around it: a cast to int would cut 0.75 down to 0.
    /// </summary>
    public float SceneCardCheat { get; set; }
    public float SceneCardCheat2 { get; set; }
    public int CheatBaseCount { get; set; }
    public int CheatBaseCount2 { get; set; }
    public float Recheat { get; set; }
    public float Recheat2 { get; set; }
    public bool BuyAddCardCheatUse { get; set; }
    public int LastCombineSceneCardCheatPro { get; set; }
    public int RewardDecoration { get; set; }
    public int EnterGold { get; set; }
    public int PassRewardBaseGold { get; set; }
    public int JackPotRewardGold { get; set; }
    public int AddCardCost { get; set; }
    public int CancelCost { get; set; }
    public int WildCardCost { get; set; }
    public int AssistCardCost { get; set; }
    /// <summary>
    /// Null until assigned, which differs from an empty array, so check before looping or reading
    /// its length.
    /// </summary>
    public int[]? CombineTypeList { get; set; }
    public int[]? PassFrontItemList { get; set; }
    /// <summary>
    /// A number, not a bool, so conditions must compare it explicitly.
    /// </summary>
    public int UseFlyBubble { get; set; }
    public int FlyBubbleRewardGold { get; set; }
    public int IsOpenSoftGuide { get; set; }
    public int IsOpenBubbleSoftGuide { get; set; }
    public string PassResBtnName { get; set; } = "";
    public string[]? PassOpenGrowUpPrefabs { get; set; }
    public string[]? PassOpenSounds { get; set; }
    public string[]? OpenSGamePrefabs { get; set; }
}
