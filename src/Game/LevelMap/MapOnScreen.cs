/*
 * Looks the window up among the opened ones at each call and keeps no reference, so the answer
 * follows opening and closing.
 */
using Game.Cards.Map;
using Game.UI;

namespace Game.LevelMap;

/// <summary>The map's window, while it is open.</summary>
public static class MapOnScreen
{
    extension(CardPassMapUtils utils)
    {
        public CardPassMapWindow? FindCardPassMapWindow() =>
            UIManager.Instance.GetOpenedWindowByPath<CardPassMapWindow>(CardPassMapWindow.Path);

        public bool CheckMapWindowIsOpen() => utils.FindCardPassMapWindow() is not null;
    }
}
