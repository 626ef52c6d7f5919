namespace Game.UI;

/// <summary>
/// The keys of all red dots. Each full stop in a key leads one level down the tree; a key must come after the one above it.
/// </summary>
public sealed partial class RedPointCfgModel
{
    /// <summary>Counts the portraits that wait to be seen.</summary>
    public const string UserPortrait = "menu.set.profile";

    /// <summary>Each portrait has a dot of its own: this and its id.</summary>
    public const string UserPortrait_ReminderPrefix = "menu.set.profile.head";

    public const string MarchCooking2022Activity = "MarchCooking2022Activity";
    public const string RedPointType_MapFashion = "mapfashion";

    internal static readonly string[] Keys =
    [
        "dailyTask",
        "achievement",
        "menu",
        "menu.dailybonus",
        "menu.mailbox",
        "menu.mailbox.system",
        "menu.mailbox.friend",
        "menu.fbbind",
        "menu.chooseWorld",
        "reputation",
        "menu.set",
        "menu.set.contact_us",
        UserPortrait,
        "mailbox",
        "mailbox.system",
        "mailbox.friend",
        "endless",
        "halloween",
        "xmasbutton",
        "xmasbutton.snow",
        "xmasbutton.bell",
        "Easter2020Button",
        "store",
        "storeNewChef",
        "mapreward",
        MarchCooking2022Activity,
        RedPointType_MapFashion,
    ];

    internal static int PlaceOf(RedPointConfig dot) =>
        Array.IndexOf(Keys, dot.Key.StartsWith(UserPortrait, StringComparison.Ordinal) ? UserPortrait : dot.Key);
}
