using Engine;
using Game.UI;

namespace Game.Homecoming;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public abstract partial class HomeBar
{
    /// <summary>
    /// Brings the bar back, or opens it where there is none. False while something else than the given window needs the screen.
    /// </summary>
    /// <param name="triggerGuide">Changes nothing: lessons come by themselves.</param>
    /// <param name="currencyUpdate">Whether the counters also count to what was given silently.</param>
    public static bool TryAnimShow(UIWindow? noCheckWindow = null, bool triggerGuide = false, bool currencyUpdate = false)
    {
        var isCovered = Array.Exists(PanelsHideUIMainGroup, path =>
            UIManager.Instance.GetOpenedWindowByPath(path) is { } open && open != noCheckWindow
        );
        if (isCovered || IsScreenNeeded)
        {
            // If a panel is open, the bar comes when that closes.
            BackHome();
            return false;
        }
        (Instance ?? Show())?.ComeBack();
        if (currencyUpdate)
            CurrencyUtils.AnimateUpdate();
        return Instance is not null;
    }

    /// <summary>Puts a button that came through no socket at the foot of the left column.</summary>
    public void AddActivityBtn(GameObject btn) => btn.SetParent(left.Content);

    /// <summary>Removes the button of an ended event. When the event comes back, so does its button.</summary>
    public void RemoveButton(ButtonType type)
    {
        foreach (var plug in buttons.Keys.Where(plug => plug.Order == (int)type).ToList())
        {
            buttons[plug].Destroy();
            buttons.Remove(plug);
        }
    }
}
