namespace Rooms;

/// <summary>Where a room stands on the player's journey.</summary>
/// <param name="Folder">Its pictures, below sprites/rooms.</param>
/// <param name="Map">The hotel map that it belongs to.</param>
/// <param name="Sweep">Stars for its dirt.</param>
/// <param name="Stars">Stars for all its places together.</param>
/// <param name="Win">Coins that a win pays about then, with its streaks and a higher bet now and then.</param>
/// <param name="Harvest">Coins of one harvest when it is finished.</param>
/// <param name="Emblem">The design that stands for the room on buttons; its letter furnishes the room's pictures.</param>
/// <param name="Gift">What its chest holds besides coins.</param>
/// <param name="Music">Heard there. Neighbours have different pieces.</param>
internal sealed record Plan(
    string Folder,
    int Map,
    int Sweep,
    int Stars,
    int Win,
    int Harvest,
    string Emblem,
    string Gift,
    string Music
)
{
    private const string FiveCards = "50001";
    private const string Undo = "50002";
    private const string Wild = "50003";
    private const string Ticket = "50004";

    private const string House = "home";
    private const string Sea = "home_sea";
    private const string Garden = "home_garden";

    private const int HarvestsADay = 3;

    // With the stars of the branch maps, the rooms are finished at about the levels 12, 30, 66, 118, 178, 242, 308, 378 and 450.
    public static readonly Plan[] All =
    [
        new("lobby", 11, 1, 12, 500, 1100, "desk-a", $"{Wild}|1", House),
        new("sea-suite", 11, 1, 19, 1200, 1100, "bed-b", $"{Undo}|3", Sea),
        new("terrace", 12, 1, 45, 2000, 1200, "table-c", $"{FiveCards}|1", Garden),
        new("kitchen", 12, 2, 64, 3000, 1300, "range-a", $"{Ticket}|2", House),
        new("library", 13, 2, 73, 4000, 1400, "armchair-a", $"{Wild}|2", Garden),
        new("pool", 13, 2, 78, 4700, 1500, "float-c", $"{FiveCards}|2", Sea),
        new("winter-garden", 14, 3, 81, 5100, 1500, "fountain-c", $"{Ticket}|3", Garden),
        new("beach-bar", 14, 3, 85, 5500, 1600, "boards-b", $"{Wild}|3", Sea),
        new("ballroom", 14, 3, 88, 5600, 1600, "piano-a", $"{FiveCards}|3", House),
    ];

    public int Chest => HarvestsADay * Harvest;

    /// <summary>
    /// The stars for one of the places. They rise through the room, from about four fifths of the mean to six fifths.
    /// </summary>
    public int StarsOf(int place, int places) =>
        Enumerable.Range(0, places).Select(each => UpTo(each + 1, places) - UpTo(each, places)).Order().ElementAt(place);

    // Each place costs one star at least; the others come slowly at first.
    private int UpTo(int place, int places)
    {
        var share = (double)place / places;
        return place + (int)Math.Round((Stars - places) * share * (0.8 + 0.2 * share));
    }
}
