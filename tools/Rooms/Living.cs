using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using Tools;

namespace Rooms;

/// <summary>Something small that moves on a design or in the shell: an entry of the room's alive.json.</summary>
/// <param name="Is">Its template below RoomRes/Prefabs/effect/alive.</param>
internal sealed record Living(string Is)
{
    private const string Templates = "RoomRes/Prefabs/effect";

    // Places in view files count in hundreds of pixels.
    private const float WorldUnit = 100;

    private const float Tapped = 60 * 60;

    // Of a part: left, top, width and height of its picture in the room.
    private float[] box = [];

    /// <summary>Its place in the room, y down.</summary>
    public float[] At
    {
        get => Box is null ? field : [Box[0] + Box[2] / 2, Box[1] + Box[3] / 2];
        init;
    } = [0, 0];

    /// <summary>Its scale: one factor, or one for each side. A negative one turns it the other way.</summary>
    public float[] Size { get; init; } = [1];

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get; init; }

    /// <summary>Of particles: width and height of the area in which they are born.</summary>
    public float[]? Area { get; init; }

    /// <summary>Of particles: how many are born in a second.</summary>
    public float? Rate { get; init; }

    /// <summary>A picture of the room's folder that the template moves about the place: a tail, a flag.</summary>
    public string? Part { get; init; }

    /// <summary>The part is seen only now and then, so that pictures of the design are without it: a wink, a mouse.</summary>
    public bool Hidden { get; init; }

    /// <summary>
    /// Of "flow": the box in the room, from its upper left corner, whose dashed lines run. Where little runs in between, several
    /// boxes follow each other, since all in a box is drawn again with each step.
    /// </summary>
    public float[]? Box { get; init; }

    /// <summary>Of "flow": the colour of the water between the dashes.</summary>
    public string Water { get; init; } = "#7FD8F8";

    /// <summary>What a room's alive.json names, by the picture on which it moves; "shell" is the shell.</summary>
    public static Dictionary<string, Living[]> Read(string folder)
    {
        var file = Path.Combine(folder, "alive.json");
        if (!File.Exists(file))
            return [];
        return JsonSerializer.Deserialize<Dictionary<string, Living[]>>(File.ReadAllText(file), JsonSerializerOptions.Web)!;
    }

    /// <summary>The tree that shows it, below RoomRes/Prefabs/effect: a template, or one made for its own pictures.</summary>
    public string Tree(Output output, Drawing room, string file)
    {
        if (Box is not null)
        {
            var flow = $"{room.Plan.Folder}/{file}-flow";
            output.Own($"{Templates}/{flow}.xml", Flow.Write(output, room, file, this));
            return flow;
        }
        if (Part is null)
            return $"alive/{Is}";
        box = Slot.BoxOf(Path.Combine(output.Folder, "sprites", room.Folder, $"{Part}.svg"));
        output.Own($"sprites/{Picture(room)}.svg", Lit(room));
        // The picture turns about the place.
        var hinge = $"{(At[0] - box[0]) / box[2]:0.###} {1 - (At[1] - box[1]) / box[3]:0.###}";
        output.Own(
            $"{Templates}/{room.Plan.Folder}/{Part}.xml",
            $"""<Node use="{Templates}/alive/{Is}"><Image name="Part" sprite="{Picture(room)}" size="{box[2]} {box[3]}" pivot="{hinge}" /></Node>"""
        );
        return $"{room.Plan.Folder}/{Part}";
    }

    /// <summary>
    /// Taps go through whatever moves. A part so large that she would tap it lies there unseen once more, for the design's sake.
    /// </summary>
    /// <param name="room">The room.</param>
    /// <param name="origin">The design's own place, from the room's middle.</param>
    public string Touched(Drawing room, (float X, float Y) origin)
    {
        if (Part is null || Hidden || box[2] * box[3] < Tapped)
            return "";
        var (x, y) = Drawing.FromMiddle(box[0] + box[2] / 2, box[1] + box[3] / 2);
        return $"""<Image name="Touched" sprite="{Picture(room)}" at="{x - origin.X:0.##} {y - origin.Y:0.##}" order="101" lively="true" color="#FFFFFF00" />""";
    }

    /// <summary>Its element in the tree of the shell.</summary>
    public string Element(string tree)
    {
        var (x, y) = Drawing.FromMiddle(At[0], At[1]);
        var element = new XElement(
            Area is null && Rate is null ? "Node" : "Particles",
            new XAttribute("use", $"{Templates}/{tree}"),
            new XAttribute("at", $"{x} {y}"),
            Size is [1] ? null : new XAttribute("scale", string.Join(' ', Size)),
            Turn == 0 ? null : new XAttribute("rotation", Turn),
            Area is null ? null : new XAttribute("area", string.Join(' ', Area)),
            Rate is null ? null : new XAttribute("rate", Rate)
        );
        return element.ToString();
    }

    /// <summary>Its entry in the view file of motions.</summary>
    /// <param name="tree">The tree that shows it.</param>
    /// <param name="name">A name for the copy.</param>
    /// <param name="origin">The design's own place, from the room's middle.</param>
    public object Effect(string tree, string name, (float X, float Y) origin)
    {
        var (x, y) = Drawing.FromMiddle(At[0], At[1]);
        var transform = new JsonObject
        {
            ["path"] = name,
            ["pos"] = Vector((x - origin.X) / WorldUnit, (y - origin.Y) / WorldUnit),
        };
        if (Turn != 0)
            transform["rot"] = new JsonObject { ["z"] = Turn };
        if (Size is not [1])
            transform["scale"] = Vector(Size[0], Size[^1]);
        var effect = new JsonObject
        {
            ["prefabName"] = tree,
            ["objectName"] = name,
            ["transformVariants"] = new JsonArray(transform),
        };
        var particles = new JsonObject();
        if (Area is not null)
            particles["Home.Core.PSShapeVariant"] = Setting("scale", Vector(Area[0] / WorldUnit, Area[1] / WorldUnit));
        if (Rate is { } rate)
            particles["Home.Core.PSEmissionVariant"] = Setting(
                "rateOverTime",
                new JsonObject { ["m_ConstantMin"] = rate, ["m_ConstantMax"] = rate }
            );
        if (particles.Count > 0)
            effect["particleSystemVariants"] = new JsonArray(
                new JsonObject { ["path"] = name, ["json"] = particles.ToJsonString() }
            );
        return effect;
    }

    private string Picture(Drawing room) => $"RoomRes/Alive/{room.Plan.Folder}/{Part}";

    /// <summary>The part as it looks below the room's light, over which it is drawn.</summary>
    private string Lit(Drawing room)
    {
        var part = $"""<use href="{room.Folder}/{Part}.svg"/>""";
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{box[2]}" height="{box[3]}" viewBox="{string.Join(' ', box)}"><defs>
            <filter id="white" color-interpolation-filters="sRGB"><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 1 0"/></filter>
            <mask id="part" maskUnits="userSpaceOnUse" x="{box[0]}" y="{box[1]}" width="{box[2]}" height="{box[
                3
            ]}"><g filter="url(#white)">{part}</g></mask>
            </defs>{part}<g mask="url(#part)"><use href="{room.Folder}/light.svg"/></g></svg>
            """;
    }

    private static JsonObject Vector(float x, float y) => new() { ["x"] = Round(x), ["y"] = Round(y) };

    private static JsonObject Setting(string name, JsonNode value) => new() { [name] = new JsonObject { ["value"] = value } };

    private static decimal Round(float value) => Math.Round((decimal)value, 3);
}
