using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Guide;

/// <summary>The rows of the lessons.</summary>
public sealed partial class GameGuideModel : Singletion<GameGuideModel>
{
    private List<GuideConfig>? tableGuideConfigList;

    /// <summary>Takes the rows as they are now; false when there are none.</summary>
    public bool InitConfigPre()
    {
        tableGuideConfigList = QZ7Utils.GetGuideConfigList();
        if (tableGuideConfigList.Count == 0)
            Engine.Log.Warning("The table of lessons is empty");
        return tableGuideConfigList.Count > 0;
    }

    public List<GuideConfig> GetTableGuideConfigList() => tableGuideConfigList ??= QZ7Utils.GetGuideConfigList();

    public GuideConfig? GetTableGuideConfigById(int id) => GetTableGuideConfigList().Find(row => row.Id == id);
}
