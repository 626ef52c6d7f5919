using Game.Config.General;

namespace Game.Guide;

// How far the rows have come that begin by a trigger: see GameGuideCtrl.
public sealed partial class GameGuideModel
{
    /// <summary>True until <see cref="Init"/> finds an incomplete one.</summary>
    public bool GuideAllComplete { get; set; } = true;

    public void Init() => CheckGuideAllComplete();

    /// <summary>Nothing to do: rows and progress stay.</summary>
    public void Destory() { }

    public void CheckGuideAllComplete() =>
        GuideAllComplete = GetTableGuideConfigList().TrueForAll(row => GetStorageGuide(row.Id) == GameGuideStateEnum.Complete);

    public GuideConfig? GetTableGuideConfig(int guideId) => GetTableGuideConfigById(guideId);

    /// <summary>The lesson that waits for this to happen.</summary>
    public GuideConfig? GetTableGuideConfigsByCondition(GameGuideConditionTypeEnum condition, int param) =>
        GetTableGuideConfigList().Find(row => row.Condition1 == (int)condition && row.Param1 == param);

    public GuideConfig? GetGuideRunningTableGuideConfig() =>
        GetTableGuideConfigList().Find(row => GetStorageGuide(row.Id) == GameGuideStateEnum.Running);

    public void ResetGuideRunningStateToLock()
    {
        while (GetGuideRunningTableGuideConfig() is { } row)
            SetStorageGuide(row.Id, GameGuideStateEnum.Lock);
    }

    public GameGuideStateEnum GetStorageGuide(int guideId) =>
        (GameGuideStateEnum)StorageGameGuideHelper.Instance.GetStorageGuide(guideId);

    public void SetStorageGuide(int guideId, GameGuideStateEnum state) =>
        StorageGameGuideHelper.Instance.SetStorageGuide(guideId, (int)state);
}
