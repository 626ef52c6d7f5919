using Tools;

namespace Rooms;

/// <summary>Sprites that are made of a room's own: the buttons of its designs, its plan, and its pictures in lists.</summary>
internal static class Pictures
{
    // A piece up to this many times as wide as high is shown whole on its button. A wider one would be no more than a line.
    private const float WidestWhole = 2.2f;

    // Of a wider piece the button shows a part: this many times as long as the piece is high or wide.
    private const float LengthOfPart = 1.75f;

    // Lines are what is darker than its surroundings.
    private const string Outlines = """
        <filter id="lines" filterUnits="userSpaceOnUse" x="0" y="0" width="900" height="580" color-interpolation-filters="sRGB">
        <feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 .3 .55 .15 0 0" result="light"/><feGaussianBlur stdDeviation="1.3" result="about"/>
        <feComposite in="about" in2="light" operator="arithmetic" k1="0" k2="9" k3="-9" k4="-.08"/>
        <feColorMatrix values="0 0 0 0 .95 0 0 0 0 .98 0 0 0 0 1 0 0 0 1 0"/></filter>
        """;

    // Folders with pictures that are composed by hand of rooms' designs.
    private static readonly string[] Composed =
    [
        "sprites/PostcardAtlas",
        "sprites/Share",
        "sprites/Textures/Postcard",
        "sprites/story",
    ];

    // On a small button a picture needs an outline, and neither a shadow nor other half-clear parts.
    private const int Small = 96;
    private const float Margin = 1.07f;
    private const float LineShare = 0.018f;
    private const string Solid =
        """<feComponentTransfer in="SourceGraphic" result="solid"><feFuncA type="linear" slope="5" intercept="-2.8"/></feComponentTransfer>""";
    private static readonly string Region =
        "filterUnits=\"userSpaceOnUse\" x=\"-100\" y=\"-100\" width=\"1825\" height=\"1166\" color-interpolation-filters=\"sRGB\"";

    public static void Write(Output output, Drawing room)
    {
        foreach (var slot in room.Slots)
        foreach (var piece in slot.Offered)
        {
            output.Own($"sprites/Icon{room.Id}/{piece.File}.svg", Icon(room, slot, piece, 160));
            if (piece.File != room.Plan.Emblem)
                continue;
            output.Own($"sprites/MainRoomIcon/Main_RoomIcon_{room.Id}.svg", Icon(room, slot, piece, Small));
            output.Own($"sprites/WorldRoomIconItem/roomlist_room_{room.Id:00}_item.svg", Icon(room, slot, piece, Small));
        }

        var letter = room.Plan.Emblem[^1];
        var furnished =
            Whole(room, "shell")
            + string.Concat(room.Slots.OrderBy(slot => slot.Z).Select(slot => Whole(room, $"{slot.Id}-{letter}")));
        output.Own(
            $"sprites/WorldRoomIcon/roomlist_room_{room.Id:00}.svg",
            Svg(
                480,
                340,
                "162 20 1300 920.8",
                $"""<clipPath id="frame"><rect x="162" y="20" width="1300" height="920.8" rx="56"/></clipPath><g clip-path="url(#frame)">{furnished}{Use($"{room.Folder}/light")}</g>"""
            )
        );
        output.Own(
            $"sprites/RoomRes/Textures/Blueprint/Room{room.Id}/Room{room.Id}_Complete.svg",
            Svg(
                900,
                580,
                "0 0 900 580",
                $"""
                <defs>{Outlines}<clipPath id="sheet"><rect x="114" y="60" width="692" height="408" rx="8"/></clipPath></defs>{Use(
                    "rooms/blueprint"
                )}
                <g clip-path="url(#sheet)"><g filter="url(#lines)"><g transform="translate(110 56) scale(.4308)">{furnished}</g></g></g>
                """
            )
        );
    }

    public static void WritePins(Output output, Drawing room)
    {
        foreach (var slot in room.Slots)
        {
            var pin = room.PinOf(slot);
            if (pin != slot.Kind)
                output.Add($"sprites/UIDecorationMainAtlas/{pin}.svg", Icon(room, slot, slot.Offered.First(), Small));
        }
    }

    /// <summary>Pictures of rooms that are composed by hand get the parts of each design that move.</summary>
    public static void Complete(Output output, List<Drawing> rooms)
    {
        foreach (var folder in Composed)
        foreach (var file in Directory.GetFiles(Path.Combine(output.Folder, folder), "*.svg"))
        {
            var text = File.ReadAllText(file);
            if (!text.Contains("href=\"rooms/"))
                continue;
            foreach (var room in rooms)
            foreach (var design in room.Alive.Keys)
            {
                foreach (var part in PartsOf(room, design))
                    text = text.Replace(Use($"{room.Folder}/{part}"), "");
                text = text.Replace(Use($"{room.Folder}/{design}"), Whole(room, design));
            }
            output.Add($"{folder}/{Path.GetFileName(file)}", text.TrimEnd());
        }
    }

    private static string Icon(Drawing room, Slot slot, Piece piece, int size)
    {
        if (slot.HasSwatch)
            return Svg(size, size, "0 0 96 96", Use($"{room.Folder}/{piece.File}-icon"));
        var drawing = Whole(room, piece.File);
        var shorter = Math.Min(piece.Width, piece.Height);
        var longer = Math.Max(piece.Width, piece.Height);
        if (slot.Kind == "carpet")
        {
            // A carpet is shown from further above than in the room.
            var y = piece.Y + piece.Height / 2;
            var scale = longer * 0.7f / shorter;
            drawing = $"""<g transform="translate(0 {y}) scale(1 {scale:0.##}) translate(0 {-y})">{drawing}</g>""";
            return Whole(drawing, piece, size);
        }
        // A very large piece is shown in part too; a curtain or an ornament may be a little larger than others.
        var longest = slot.Kind is "curtain" or "decor" ? 650 : 600;
        var isCompact = piece.Width <= shorter * WidestWhole && longer < longest;
        return isCompact ? Whole(drawing, piece, size) : PartOf(drawing, slot, piece, size);
    }

    private static string Whole(string drawing, Piece piece, int size)
    {
        var side = Math.Max(piece.Width, piece.Height);
        if (size == Small)
        {
            drawing = Outlined(drawing, side * LineShare);
            side *= Margin;
        }
        var x = piece.X + piece.Width / 2;
        var y = piece.Y + piece.Height / 2;
        return Svg(size, size, $"{x - side / 2} {y - side / 2} {side} {side}", drawing);
    }

    /// <summary>The part about its bubble.</summary>
    private static string PartOf(string drawing, Slot slot, Piece piece, int size)
    {
        var side = Math.Min(Math.Min(piece.Width, piece.Height) * LengthOfPart, 400);
        var left = Inside(slot.Bubble[0], piece.X, piece.Width) - side / 2;
        var top = Inside(slot.Bubble[1], piece.Y, piece.Height) - side / 2;
        var square = $"x=\"{left}\" y=\"{top}\" width=\"{side}\" height=\"{side}\"";
        return Svg(
            size,
            size,
            $"{left} {top} {side} {side}",
            $"""<clipPath id="part"><rect {square} rx="{side / 6:0}"/></clipPath><g clip-path="url(#part)">{drawing}</g>"""
        );

        float Inside(float wanted, float from, float length) =>
            length <= side ? from + length / 2 : Math.Clamp(wanted, from + side / 2, from + length - side / 2);
    }

    // The outline is the thing's shape, eight times a little aside.
    private static string Outlined(string drawing, float line)
    {
        var diagonal = line * 0.7f;
        (float X, float Y)[] aside =
        [
            (line, 0),
            (diagonal, diagonal),
            (0, line),
            (-diagonal, diagonal),
            (-line, 0),
            (-diagonal, -diagonal),
            (0, -line),
            (diagonal, -diagonal),
        ];
        return $"""
            <defs><filter id="flat" {Region}>{Solid}<feFlood flood-color="#57321D"/><feComposite in2="solid" operator="in"/></filter>
            <filter id="thing" {Region}>{Solid}<feComposite in="SourceGraphic" in2="solid" operator="in"/></filter>
            <g id="shape" filter="url(#flat)">{drawing}</g></defs>
            {string.Concat(aside.Select(each => $"<use href=\"#shape\" x=\"{each.X:0.#}\" y=\"{each.Y:0.#}\"/>"))}
            <g filter="url(#thing)">{drawing}</g>
            """;
    }

    /// <summary>A design with the parts of it that move, which have pictures of their own.</summary>
    private static string Whole(Drawing room, string file) =>
        string.Concat(PartsOf(room, file).Prepend(file).Select(each => Use($"{room.Folder}/{each}")));

    private static IEnumerable<string> PartsOf(Drawing room, string file) =>
        room
            .Alive.GetValueOrDefault(file, [])
            .Where(static living => !living.Hidden)
            .Select(static living => living.Part)
            .OfType<string>();

    private static string Use(string sprite) => $"""<use href="{sprite}.svg"/>""";

    private static string Svg(int width, int height, string box, string content) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{box}">{content}</svg>""";
}
