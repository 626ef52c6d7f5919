using System.Text.Json;

namespace Rooms;

/// <summary>A room as it was drawn: its room.json, and its place on the journey.</summary>
internal sealed record Drawing(string Name, string Tip, int[] Sweep, Slot[] Slots)
{
    public const int Width = 1625;
    public const int Height = 966;

    // The hotel's lessons know the lobby's last place by this number.
    private const int LobbysLast = 300118;

    public int Id { get; private set; }

    public Plan Plan { get; private set; } = null!;

    /// <summary>The moving parts of the room, by the picture on which they move.</summary>
    public Dictionary<string, Living[]> Alive { get; private set; } = [];

    /// <summary>The folder of its sprites.</summary>
    public string Folder => $"rooms/{Plan.Folder}";

    public static Drawing Read(string resources, int id, Plan plan)
    {
        var folder = Path.Combine(resources, "sprites", "rooms", plan.Folder);
        var room = JsonSerializer.Deserialize<Drawing>(
            File.ReadAllText(Path.Combine(folder, "room.json")),
            JsonSerializerOptions.Web
        )!;
        room.Id = id;
        room.Plan = plan;
        room.Alive = Living.Read(folder);
        foreach (var (index, slot) in room.Slots.Index())
        {
            var isLobbysLast = id == 1 && index == room.Slots.Length - 1;
            slot.Measure(folder, isLobbysLast ? LobbysLast : 300_000 + id * 100 + index + 1);
        }
        return room;
    }

    /// <summary>The picture on a place's bubble: that of its kind, or the thing itself where the kind says nothing.</summary>
    public string PinOf(Slot slot) => slot.Kind == "decor" || slot.Itself ? $"{Plan.Folder}-{slot.Id}" : slot.Kind;

    /// <summary>A point of the drawing as the game counts it: from the middle, y up.</summary>
    public static (float X, float Y) FromMiddle(float x, float y) => (x - Width / 2f, Height / 2f - y);
}
