/*
 * Fills one column of the home screen with fixed sample buttons: each matching row of a table
 * becomes a copy of the same prefab, which then gets the row's icon and text.
 */
using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.Homecoming;

/// <summary>The buttons of a player for whom everything is open.</summary>
public static class SampleButtons
{
    /// <summary>
    /// Rows of one column appear in the order they have here, since the filter keeps it.
    /// HomeColumn.Bottom, for example, yields the mail button alone.
    /// </summary>
    private static readonly (HomeColumn Column, string Icon, string Text)[] Buttons =
    [
        (HomeColumn.Left, "tasks", "UI_home_tasks"),
        (HomeColumn.Left, "calendar", "Day 3"),
        (HomeColumn.Left, "ticket-gold", "12d 4h"),
        (HomeColumn.Left, "jackpot", "2d 9h"),
        (HomeColumn.Left, "map", "5d 1h"),
        (HomeColumn.Left, "trophy", "Cooking"),
        (HomeColumn.Right, "piggy-bank", "Full"),
        (HomeColumn.Right, "video", "No ads"),
        (HomeColumn.Right, "gift", "23:59"),
        (HomeColumn.Right, "coin-pile", "-50%"),
        (HomeColumn.Right, "chest-red", "1d 2h"),
        (HomeColumn.Right, "ticket", "05:00"),
        (HomeColumn.Right, "wand", "12:30"),
        (HomeColumn.Bottom, "mail", "UI_home_mail"),
    ];

    /// <summary>The buttons of one column, for any parent.</summary>
    public static void Fill(HomeColumn column, GameObject parent)
    {
        // Adds to whatever the parent already holds: a second call for the same column and parent
        // doubles its buttons.
        foreach (var (_, icon, text) in Buttons.Where(each => each.Column == column))
        {
            var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/MainUI/HomeButton")!, parent);
            button.Find<Image>("Icon")!.Show("icons/" + icon);
            // Written-out texts such as "Day 3" also go in as keys, just like "UI_home_tasks".
            button.Find<Label>("Name/Label")!.Key = text;
        }
    }
}
