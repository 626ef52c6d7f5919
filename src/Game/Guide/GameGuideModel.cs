using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Guide;

/// <summary>The lessons: what the table says of each, and how far those have come that begin by themselves.</summary>
public sealed partial class GameGuideModel : Singletion<GameGuideModel>
{
    private List<GuideConfig>? tableGuideConfigList;

    /// <summary>True until <see cref="Init"/> finds an incomplete one.</summary>
    public bool GuideAllComplete { get; set; } = true;

    /// <summary>Takes the rows as they are now; false when there are none.</summary>
    public bool InitConfigPre()
    {
        tableGuideConfigList = QZ7Utils.GetGuideConfigList();
        if (tableGuideConfigList.Count == 0)
            Engine.Log.Warning("The table of lessons is empty");
        return tableGuideConfigList.Count > 0;
    }

    public void Init() => CheckGuideAllComplete();

    public void CheckGuideAllComplete() =>
        GuideAllComplete = GetTableGuideConfigList().TrueForAll(row => GetStorageGuide(row.Id) == GameGuideStateEnum.Complete);

    public List<GuideConfig> GetTableGuideConfigList() => tableGuideConfigList ??= QZ7Utils.GetGuideConfigList();

    public GuideConfig? GetTableGuideConfigById(int id) => GetTableGuideConfigList().Find(row => row.Id == id);

    /// <summary>The lesson that waits for this to happen.</summary>
    public GuideConfig? GetTableGuideConfigsByCondition(GameGuideConditionTypeEnum condition, int param) =>
        GetTableGuideConfigList().Find(row => row.Condition1 == (int)condition && row.Param1 == param);

    public GuideConfig? GetGuideRunningTableGuideConfig() =>
        GetTableGuideConfigList().Find(row => GetStorageGuide(row.Id) == GameGuideStateEnum.Running);

    public GameGuideStateEnum GetStorageGuide(int guideId) =>
        (GameGuideStateEnum)StorageGameGuideHelper.Instance.GetStorageGuide(guideId);

    public void SetStorageGuide(int guideId, GameGuideStateEnum state) =>
        StorageGameGuideHelper.Instance.SetStorageGuide(guideId, (int)state);
}
