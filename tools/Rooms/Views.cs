/*
 * Writes what shows one room: four JSON files with a node for each slot, and XML trees for the
 * shell, the dirt and each piece. Slots must be measured first, since Measure fills their NodeId
 * and Pieces. BelowTop picks a piece's origin from the slot's motion, and both the tree and the
 * effects in Anim are placed by it. Parts that move come from room.Alive, under "shell" or under
 * the piece's file.
 */
using Tools;

namespace Rooms;

/// <summary>The four view files of a room, and the trees of its shell, its dirt and its furniture.</summary>
internal static class Views
{
    // A piece's picture ends this far below its feet, because of its shadow.
    private const int Shadow = 22;

    public static void Write(Output output, Drawing room)
    {
        File("Base", slot => new
        {
            id = slot.NodeId,
            renderQueue = slot.Z,
            items = slot.Pieces.Select(piece => new { id = piece.ItemId }),
        });
        File("Offset", slot =>
        {
            // The place has one bubble, so all its pieces get the same position.
            var (x, y) = Drawing.FromMiddle(slot.Bubble[0], slot.Bubble[1]);
            return Items(slot, piece => new { id = piece.ItemId, pos = new[] { new { key = "", value = new { x, y } } } });
        });
        File("OldFur", slot => Items(slot, piece => new { id = piece.ItemId, isOld = piece.Number == 0 }));
        File("Anim", slot => Items(slot, piece => Motion(output, room, slot, piece)));

        var trees = $"RoomRes/Prefabs/Room/Room{room.Id}";
        output.Own(
            $"{trees}/room2d_Room{room.Id}.xml",
            $"""<Node use="RoomRes/Prefabs/Shell" shell="{room.Folder}/shell" light="{room.Folder}/light"{InShell(output, room)}"""
        );
        output.Own(
            $"{trees}/room2d_Room{room.Id}_clean.xml",
            $"""<Node use="RoomRes/Prefabs/Dirt" dirt="{room.Folder}/dirt" />"""
        );
        output.Add(
            $"RoomRes/Prefabs/effect_qz7/ep_Common_ ConstructionCompleted{room.Id}.xml",
            """<Node use="RoomRes/Prefabs/effect/ep_finished" />"""
        );
        // Pieces includes the old one, whose tree ends in _0. As the folder is owned, the tree of
        // a design that is taken out of the room is deleted at the next writing run.
        foreach (var slot in room.Slots)
        foreach (var piece in slot.Pieces)
            output.Own($"{trees}/{piece.ItemId}.xml", Tree(room, slot, piece));

        void File(string kind, Func<Slot, object> node) =>
            output.Own(
                $"RoomRes/Configs/Room/Room{room.Id}/{kind}.json",
                $"{{\"nodes\": {Output.Rows(room.Slots.Select(node))}}}"
            );

        static object Items(Slot slot, Func<Piece, object> item) => new { id = slot.NodeId, items = slot.Pieces.Select(item) };
    }

    /// <summary>What moves in the shell, and the end of its element.</summary>
    private static string InShell(Output output, Drawing room)
    {
        // The caller leaves its element open, so both ways out must close it.
        if (!room.Alive.TryGetValue("shell", out var living))
            return " />";
        return $">{string.Concat(living.Select(each => $"\n  {each.Element(each.Tree(output, room, "shell"))}"))}\n</Node>";
    }

    /// <summary>How a design arrives, and what moves on it then.</summary>
    private static object Motion(Output output, Drawing room, Slot slot, Piece piece)
    {
        // A piece on which nothing moves gets no effects entry at all.
        if (!room.Alive.TryGetValue(piece.File, out var living))
            return new { id = piece.ItemId, controller = slot.Motion };
        // This must stay the same point as the origin in Tree, or effects would sit beside their
        // piece.
        var (x, y) = Drawing.FromMiddle(piece.X + piece.Width / 2, piece.Y + BelowTop(slot, piece));
        return new
        {
            id = piece.ItemId,
            controller = slot.Motion,
            effects = living.Select(
                (each, index) => each.Effect(each.Tree(output, room, piece.File), $"{each.Is}{index + 1}", (x, y))
            ),
        };
    }

    /// <summary>The tree's origin is the point about which the piece moves: its hook, its middle or its feet.</summary>
    private static string Tree(Drawing room, Slot slot, Piece piece)
    {
        var belowTop = BelowTop(slot, piece);
        var (x, y) = Drawing.FromMiddle(piece.X + piece.Width / 2, piece.Y + belowTop);
        var touched = room.Alive.GetValueOrDefault(piece.File, []).Select(living => living.Touched(room, (x, y)));
        var marks =
            slot.Floats ? " order=\"101\" lively=\"true\""
            : slot.SeeThrough ? " tag=\"see-through\""
            : "";
        // The image is placed by its middle, so it is shifted from the origin. A standing piece
        // 200 high has its origin 178 below its top and its image at 78; a hanging one has it at
        // -100, and one held by its middle at 0.
        return $"""<Node at="{x} {y}"><Node name="01"><Image name="01" sprite="{room.Folder}/{piece.File}" at="0 {belowTop - piece.Height / 2}"{marks} />{string.Concat(touched)}</Node></Node>""";
    }

    /// <summary>
    /// Distance from the top of the picture down to the origin. Standing and floating things stop
    /// short of the lower edge by the shadow; "surface" and "carpet" take the middle, as would any
    /// new motion.
    /// </summary>
    private static float BelowTop(Slot slot, Piece piece) =>
        slot.Motion switch
        {
            "hanging" => 0,
            "" or "floating" => piece.Height - Shadow,
            _ => piece.Height / 2,
        };
}
