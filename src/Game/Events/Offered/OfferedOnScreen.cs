/*
 * Finds buttons, windows and parts of windows on the screen for callers that want to point at
 * them. Nothing is kept: each call asks the home bar or the window manager again, so a result
 * holds only for that moment. The lookups open no window, and a missing bar or window gives null
 * through the whole chain.
 */
using Engine;
using Game.Cards.Map;
using Game.Events.Cooking;
using Game.Events.Season;
using Game.Homecoming;
using Game.UI;
using static Game.Events.Season.SeasonInstance;
using static Game.Homecoming.HomeBar;

namespace Game.Events;

/// <summary>What can be pointed at in the events; null while it is not there.</summary>
public static class OfferedOnScreen
{
    /// <summary>
    /// The methods are called on a CardPassMapUtils but read nothing from it; the answers come from
    /// what is open.
    /// </summary>
    extension(CardPassMapUtils utils)
    {
        public GameObject? FindCookingActivityButton() => ButtonOf(ButtonType.MarchCooking2022);

        public GameObject? FindSeasonMapButton() => ButtonOf(ButtonType.SeasonMap);

        public GameObject? FindSeasonMapButton60002() => ButtonOf(ButtonType.SeasonMap60002);

        public GameObject? FindMapEctypeButton() => ButtonOf(ButtonType.MapEctype);

        public GameObject? FindMapEctype70002Button() => ButtonOf(ButtonType.MapEctype70002);

        public GameObject? FindCookingMenu() => UIMain.Get()?.GetCookBookListTr();

        // Also null while the kitchen is open but the chosen recipe can't be cooked, since
        // GetCookBtn gives the button only when it is interactable.
        public GameObject? FindCookingBtn() => UIMain.Get()?.GetCookBtn();

        public GameObject? FindCookingMiddleGroup() => UIMain.Get()?.GetMiddleGroup();

        public GameObject? FindUIRankCloseBtn() => UIRankComMain.Get()?.GetCloseBtn();

        // The lookups for the season come in pairs: the plain name asks Regatta, the one ending in
        // 60002 asks Lanterns.
        public GameObject? FindSpecialGamePrefab() => MapOf(Regatta)?.FindSpecialGamePrefab();

        public GameObject? FindSpecialGamePrefab60002() => MapOf(Lanterns)?.FindSpecialGamePrefab();

        public GameObject? FindSeasonTicketBtn() => MapOf(Regatta)?.FindSeasonTicketBtn();

        public GameObject? FindSeasonTicketBtn60002() => MapOf(Lanterns)?.FindSeasonTicketBtn();

        public GameObject? FindSeasonFirstRewardBtn() => MapOf(Regatta)?.FindSeasonFirstRewardBtn();

        public GameObject? FindSeasonFirstRewardBtn60002() => MapOf(Lanterns)?.FindSeasonFirstRewardBtn();

        public GameObject? FindLevelSlider() => MapOf(Regatta)?.FindLevelSlider();

        public GameObject? FindLevelSlider60002() => MapOf(Lanterns)?.FindLevelSlider();

        public GameObject? FindSeasonMapTaskBtn() => MapOf(Regatta)?.FindTaskBtn();

        public GameObject? FindSeasonMapTaskBtn60002() => MapOf(Lanterns)?.FindTaskBtn();

        // Gives the whole window, not a part of it.
        public GameObject? FindSeasonTaskWindow() => WindowAt(Regatta.TaskPath);

        public GameObject? FindSeasonTaskWindow60002() => WindowAt(Lanterns.TaskPath);

        public GameObject? FindSeasonLevelUpWindow() => WindowAt(Regatta.LevelsPath);

        public GameObject? FindSeasonLevelUpWindow60002() => WindowAt(Lanterns.LevelsPath);
    }

    private static GameObject? ButtonOf(ButtonType type) => HomeBar.Instance?.GetButton(type);

    /// <summary>
    /// Both seasons use the same window class, so the path alone tells their maps apart.
    /// </summary>
    private static SeasonMapWindow? MapOf(SeasonInstance season) =>
        UIManager.Instance.GetOpenedWindowByPath<SeasonMapWindow>(season.MapPath);

    /// <summary>
    /// Asks for the base class, so the caller needs to know only the path.
    /// </summary>
    private static GameObject? WindowAt(string path) => UIManager.Instance.GetOpenedWindowByPath<UIWindow>(path)?.Node;
}
