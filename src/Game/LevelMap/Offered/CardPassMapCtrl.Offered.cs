using Game.Cards.Map;
using Game.Config.General;
using Game.UI;

namespace Game.LevelMap;

public sealed partial class CardPassMapCtrl
{
    /// <summary>The map that is on the screen; null without one.</summary>
    public MapConfig? GetCurEnterMapConfig() => CardPassMapUtils.Instance.FindCardPassMapWindow()?.Map;

    /// <summary>Shows the current map; either flag closes what was open.</summary>
    public void OpenMapWindow(int enterPassId, bool isAfterLevel, bool isCloseAll)
    {
        var map = Model.GetCardPassMapConfigByMapId(Model.GetCurPassMapId);
        if (isAfterLevel || isCloseAll)
            CloseAllWindowsOpenMap(map, enterPassId);
        else
            OpenMap(map, enterPassId);
    }

    public void CloseAllWindowsOpenMap(MapConfig? mapConfig, int enterPassId)
    {
        UIManager.Instance.CloseAllOpenWindows(false);
        OpenMap(mapConfig, enterPassId);
    }
}
