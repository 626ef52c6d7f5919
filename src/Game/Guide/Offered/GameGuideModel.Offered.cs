using Game.Config.General;

namespace Game.Guide;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GameGuideModel
{
    public GuideConfig? GetTableGuideConfig(int guideId) => GetTableGuideConfigById(guideId);

    public void ResetGuideRunningStateToLock()
    {
        while (GetGuideRunningTableGuideConfig() is { } row)
            SetStorageGuide(row.Id, GameGuideStateEnum.Lock);
    }
}
