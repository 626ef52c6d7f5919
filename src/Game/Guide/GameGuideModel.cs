using Game.Cards.Wallet;
using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Guide;

/// <summary>The lessons: what the table says of each, and how far those have come that begin by themselves.</summary>
public sealed class GameGuideModel : Singletion<GameGuideModel>
{
    public GuideConfig? GetTableGuideConfigById(int id) => QZ7Utils.GetGuideConfigList().Find(row => row.Id == id);

    /// <summary>The lesson that waits for this to happen.</summary>
    public GuideConfig? GetTableGuideConfigsByCondition(GameGuideConditionTypeEnum condition, int param) =>
        QZ7Utils.GetGuideConfigList().Find(row => row.Condition1 == (int)condition && row.Param1 == param);

    /// <summary>1 locked, 2 running, 3 complete.</summary>
    public int GetStorageGuide(int guideId) => StorageGameGuideHelper.Instance.GetStorageGuide(guideId);

    public void SetStorageGuide(int guideId, int state) => StorageGameGuideHelper.Instance.SetStorageGuide(guideId, state);
}
