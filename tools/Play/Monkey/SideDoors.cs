/*
 * Runs a randomly drawn command of the game's developer menu in the middle of an outing. Open
 * draws the door and its input, notes them, looks the command up by name, runs it and waits a
 * little. The note comes before the run, so it is there even when the command throws.
 */
using Engine.Platform;
using Game.Debug;

namespace Play;

/// <summary>Opens windows and scenes that a player reaches seldom or never. It gives her nothing.</summary>
internal static class SideDoors
{
    /// <summary>
    /// Each name must find exactly one command in the developer menu, else Open throws once the
    /// dice pick it.
    /// </summary>
    private static readonly string[] Windows =
    [
        "Show the world map",
        "Open the journal",
        "Open the upgrades",
        "Open the level's goals",
        "Open both as tabs",
        "Open the wardrobe",
        "Open the card game's store",
        "Open the wild-card shop",
        "Open the diamond shop",
        "Offer a hotel item",
        "Lack hotel coins",
        "Show the starter pack",
        "Show the fail pack",
        "Show the promotion",
        "Show a hotel offer",
        "Hotel week",
        "Thirty days",
        "Video gifts",
        "Album",
        "Share the room",
        "Profile window",
        "Settings of the level map",
        "Support of the card game",
        "The hotel's mailbox",
        "Friends",
        "Invitation",
        "Join the club",
        "Join the club, for cards",
    ];

    // Her next one, or some of each hotel.
    private static readonly string[] HotelLevels =
    [
        "",
        "",
        "",
        "",
        "11012",
        "11021",
        "11030",
        "12004",
        "12010",
        "13005",
        "13010",
        "14006",
        "14010",
    ];

    public static void Open(Outing outing, Random dice)
    {
        // Of six throws, 0 and 1 start a hotel level, 2 opens the level map, and 3 to 5 open a
        // window. With 28 windows, a given one comes up once in 56 draws.
        var (door, input) = dice.Next(6) switch
        {
            0 or 1 => ("Start a hotel level", HotelLevels[dice.Next(HotelLevels.Length)]),
            2 => ("Open the level map", ""),
            _ => (Windows[dice.Next(Windows.Length)], ""),
        };
        outing.Note($"side door: {door} {input}");
        if (DebugModel.Instance.Find(door) is not [var command])
            throw new ScriptException($"the developer menu has no command \"{door}\", or several");
        // Only a FormatException counts as a refusal; other exceptions leave Open and skip the
        // wait.
        try
        {
            DebugModel.Run(command, input, "");
        }
        catch (FormatException refusal)
        {
            outing.Note($"it stays shut: {refusal.Message}");
        }
        outing.Wait(1);
    }
}
