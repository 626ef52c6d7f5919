namespace Game.Cards.Rules;

/// <summary>How a level's record comes about.</summary>
public static partial class CardUtil
{
    /// <summary>Joins a table row with its layouts.</summary>
    public static CardPassData GetCardPassDataByConfig(TableCardPassConfig row, CardPassEditData first, CardPassEditData? second = null) => new()
    {
        Id = row.Id,
        PassName = row.PassName,
        IsHard = row.IsHard,
        UseType = row.UseType,
        Name = row.Name,
        SuplusSceneCountNotCheat = row.SuplusSceneCountNotCheat,
        Recheat = row.Recheat,
        Recheat2 = row.Recheat2,
        CheatBaseCount = row.CheatBaseCount,
        CheatBaseCount2 = row.CheatBaseCount2,
        PassResBtnName = row.PassResBtnName,
        RewardDecoration = row.RewardDecoration,
        EnterGold = row.EnterGold,
        PassRewardBaseGold = row.PassRewardBaseGold,
        JackPotRewardGold = row.JackPotRewardGold,
        AddCardCost = row.AddCardCost,
        CancelCost = row.CancelCost,
        WildCardCost = row.WildCardCost,
        AssistCardCost = row.AssistCardCost,
        PassOpenGrowUpPrefabs = row.PassOpenGrowUpPrefabs ?? [],
        PassOpenSounds = row.PassOpenSounds ?? [],
        OpenSGamePrefabs = row.OpenSGamePrefabs ?? [],
        CombineTypeList = [.. (row.CombineTypeList ?? []).Select(type => (CardPassCombineType)type)],
        CardBgName = row.CardBgName,
        SceneCardCheat = row.SceneCardCheat,
        SceneCardCheat2 = row.SceneCardCheat2,
        AddCardBgName = row.AddCardBgName,
        Bgm = row.Bgm,
        BuyAddCardCheatUse = row.BuyAddCardCheatUse,
        LastCombineSceneCardCheatPro = row.LastCombineSceneCardCheatPro,
        PassFrontItemList = [.. row.PassFrontItemList ?? []],
        UseFlyBubble = row.UseFlyBubble,
        FlyBubbleRewardGold = row.FlyBubbleRewardGold,
        IsOpenSoftGuide = row.IsOpenSoftGuide,
        IsOpenBubbleSoftGuide = row.IsOpenBubbleSoftGuide,
        BgName = row.BgName,
        IsLongPass = first.IsLongPass,
        CardDataList = first.CardDataList,
        HandCardList = Hand(row.HancCardCount, first),
        IsLongPass2 = second?.IsLongPass ?? 0,
        CardDataList2 = second?.CardDataList,
        HandCardList2 = second == null ? null : Hand(row.HancCardCount, second),
    };

    /// <summary>An independent copy, for a level that gets other prices.</summary>
    public static CardPassData DeepCopyCardPassData(CardPassData pass) => pass.Copy();

    /// <summary>
    /// The copy that is played: the first entry has its own layout (if any) and deal parameters.
    /// The offsets are those of the player's group.
    /// </summary>
    public static CardPassData DeepCopyUseCardPassDataByIsSecondEnter(CardPassData pass, bool isSecondEnter,
        float recheatOffset = 0, int cheatBaseCountOffset = 0, float sceneCardCheatOffset = 0)
    {
        var copy = pass.Copy();
        if (!isSecondEnter)
        {
            (copy.Recheat, copy.CheatBaseCount, copy.SceneCardCheat) = (pass.Recheat2, pass.CheatBaseCount2, pass.SceneCardCheat2);
            if (copy.CardDataList2 != null)
                (copy.IsLongPass, copy.CardDataList, copy.HandCardList) = (pass.IsLongPass2, copy.CardDataList2, copy.HandCardList2 ?? []);
        }
        copy.Recheat += recheatOffset;
        copy.CheatBaseCount += cheatBaseCountOffset;
        copy.SceneCardCheat += sceneCardCheatOffset;
        (copy.IsLongPass2, copy.CardDataList2, copy.HandCardList2) = (0, null, null);
        return copy;
    }

    private static List<CardData> Hand(int count, CardPassEditData file) => count < 1
        ? file.HandCardList
        : [.. Enumerable.Range(0, count).Select(i => new CardData
        {
            CardSort = i,
            InitState = i == count - 1 ? CardState.ReturnNormal : CardState.Back,
        })];
}
