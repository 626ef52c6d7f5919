using System.Globalization;
using System.Xml.Linq;

namespace Rooms;

/// <summary>A place for furniture, as room.json describes it.</summary>
internal sealed record Slot(
    string Id,
    string Name,
    string Kind,
    int Z,
    int[] Bubble,
    bool Old,
    OrderedDictionary<string, string> Designs
)
{
    // A wider thing is part of the building, unless its kind is furniture.
    private const int BuiltIn = 560;

    // A thing that ends above this line hangs on the wall.
    private const int Horizon = 540;

    /// <summary>Its bubble shows the thing itself: the picture of its kind would promise something else.</summary>
    public bool Itself { get; init; }

    /// <summary>It lies on water, where it rocks.</summary>
    public bool Floats { get; init; }

    /// <summary>A wall of glass or railings: what lies behind it shows.</summary>
    public bool SeeThrough { get; init; }

    public int NodeId { get; private set; }

    /// <summary>The old piece, if there is one, and the designs.</summary>
    public List<Piece> Pieces { get; } = [];

    public IEnumerable<Piece> Offered => Pieces.Where(piece => piece.Number > 0);

    /// <summary>Its designs have small samples to show on buttons.</summary>
    public bool HasSwatch { get; private set; }

    /// <summary>How its designs arrive: a file of RoomRes/Animations; nothing for what drops onto the floor.</summary>
    public string Motion
    {
        get
        {
            if (Floats)
                return "floating";
            var piece = Offered.First();
            if (HasSwatch || Kind == "curtain")
                return "surface";
            if (Kind == "carpet")
                return "carpet";
            if (Kind is "lamp" or "picture" or "shelf" or "plant" && piece.Y + piece.Height < Horizon)
                return "hanging";
            var isFurniture = Kind is "bed" or "seat" or "table";
            return piece.Width > BuiltIn && !isFurniture ? "surface" : "";
        }
    }

    /// <summary>Left, top, width and height of a picture in the room.</summary>
    public static float[] BoxOf(string file) =>
        [
            .. XElement
                .Load(file)
                .Attribute("viewBox")!
                .Value.Split(' ')
                .Select(static word => float.Parse(word, CultureInfo.InvariantCulture)),
        ];

    public void Measure(string folder, int nodeId)
    {
        NodeId = nodeId;
        HasSwatch = File.Exists(Path.Combine(folder, $"{Id}-{Designs.Keys.First()}-icon.svg"));
        if (Old)
            Add("old", 0, "");
        foreach (var (index, (letter, name)) in Designs.Index())
            Add(letter, index + 1, name);

        void Add(string ending, int number, string name)
        {
            var box = BoxOf(Path.Combine(folder, $"{Id}-{ending}.svg"));
            Pieces.Add(new Piece($"{nodeId}_{number}", number, $"{Id}-{ending}", name, box[0], box[1], box[2], box[3]));
        }
    }
}
