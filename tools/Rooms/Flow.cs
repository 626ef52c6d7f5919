/*
 * Makes the drawn dashes of a jet run by redrawing them in a few shifted pictures and showing
 * these in a loop. For each box of a Living, Write cuts the dashed white lines out of the room's
 * drawing, lays each on a strip of plain water and stores one picture for each step. It returns
 * the XML tree with one image for each box and a clip that changes their sprites, which
 * Living.Tree writes to its own file.
 */
using System.Globalization;
using System.Xml.Linq;
using Tools;

namespace Rooms;

/// <summary>Running water: the white dashes that a drawing has on its jets, in steps that follow each other.</summary>
internal static class Flow
{
    /// <summary>
    /// Four steps at ten a second make a loop of 0.4 seconds, in which the dashes move on by
    /// exactly one pattern, so the end joins the beginning without a jump.
    /// </summary>
    private const int Steps = 4;
    private const float StepsASecond = 10;

    // Longer patterns would jump from step to step, so these dashes take their place.
    private const float Longest = 20;
    /// <summary>
    /// A dash of 14 and a gap of 6 are 20 long, so each step moves them by 5.
    /// </summary>
    private const string Short = "14 6";

    // The water that hides the drawn dashes is this much wider than they are.
    private const float Wider = 0.5f;

    /// <summary>Writes the pictures, and answers the tree that shows them in turn.</summary>
    public static string Write(Output output, Drawing room, string file, Living living)
    {
        var drawing = XElement.Load(Path.Combine(output.Folder, "sprites", room.Folder, $"{file}.svg"));
        var waters = new List<string>();
        var keys = new List<string>();
        // Four numbers make a box: left, top, width, height. Eight numbers give Water1 and Water2;
        // the count must be a multiple of four.
        foreach (var (number, box) in living.Box!.Chunk(4).Index())
        {
            var name = $"Water{number + 1}";
            var pictures = Enumerable
                .Range(1, Steps)
                .Select(step => $"RoomRes/Flow/{room.Plan.Folder}/{file}-{number + 1}-{step}")
                .ToList();
            // Names count from 1 but steps from 0, so the picture ending in -1 has the dashes
            // unshifted.
            foreach (var (step, picture) in pictures.Index())
                output.Own($"sprites/{picture}.svg", Picture(box, step));
            // The middle of the box seen from the place of the Living, with y turned upwards. That
            // place is the middle of the first box, so the first image lies at 0 0. With boxes 100
            // 200 40 60 and 150 300 20 20 the place is 120 230, and the second image lies at 40
            // -80.
            var x = box[0] + box[2] / 2 - living.At[0];
            var y = living.At[1] - box[1] - box[3] / 2;
            waters.Add($"""  <Image name="{name}" sprite="{pictures[0]}" at="{x} {y}" order="101" lively="true" />""");
            // Each picture with the second at which it appears: 0, 0.1, 0.2 and 0.3.
            var steps = string.Join(' ', pictures.Select((picture, step) => $"{step / StepsASecond:0.###}:{picture}"));
            keys.Add($"""<Key node="{name}" sprite="{steps}" />""");
        }
        return $"""
            <Node>
            {string.Join('\n', waters)}
              <Clip name="flow" auto="true" loop="true" rate="{StepsASecond}" length="{Steps
                / StepsASecond:0.###}">{string.Concat(keys)}</Clip>
            </Node>
            """;

        string Picture(float[] box, int step)
        {
            // Definitions are left out here, because Used brings along those that the dashed lines
            // need.
            var lines = drawing.Elements().Where(static part => part.Name.LocalName != "defs").Select(part => Lines(part, step));
            var content = new XElement(
                drawing.Name,
                new XAttribute("width", box[2]),
                new XAttribute("height", box[3]),
                new XAttribute("viewBox", string.Join(' ', box)),
                new XElement(drawing.Name.Namespace + "defs", Used(drawing)),
                lines
            );
            return content.ToString(SaveOptions.DisableFormatting);
        }

        // The dashed lines of a part, each on water that hides those of the drawing.
        IEnumerable<XElement> Lines(XElement part, int step)
        {
            if (part.Attribute("stroke-dasharray") is not { } dashes)
            {
                // A group stays, with its attributes, only if it has dashed lines somewhere below;
                // a transform on it must still apply to them.
                var below = part.Elements().SelectMany(each => Lines(each, step)).ToList();
                return below.Count == 0 ? [] : [new XElement(part.Name, part.Attributes(), below)];
            }
            // Only white dashes are water, written as #FFF or #FFFFFF in either case.
            if (part.Attribute("stroke")?.Value.ToUpperInvariant() is not ("#FFF" or "#FFFFFF"))
                return [];
            var pattern = Length(dashes.Value) > Longest ? Short : dashes.Value;
            var water = new XElement(part);
            // Without dashes and opacity the copy is one solid strip, which covers the drawn
            // dashes whole.
            water.SetAttributeValue("stroke-dasharray", null);
            water.SetAttributeValue("opacity", null);
            water.SetAttributeValue("stroke", living.Water);
            water.SetAttributeValue("stroke-width", Number(part.Attribute("stroke-width")!.Value) + Wider);
            var dashed = new XElement(part);
            dashed.SetAttributeValue("stroke-dasharray", pattern);
            // A negative offset moves the dashes forward along the line. For "14 6" the steps give
            // 0, -5, -10 and -15; a fifth at -20 would look like the first.
            dashed.SetAttributeValue("stroke-dashoffset", $"{-Length(pattern) * step / Steps:0.##}");
            // The order counts: what comes later is drawn on top.
            return [water, dashed];
        }
    }

    // What the dashed lines refer to.
    private static IEnumerable<XElement> Used(XElement drawing)
    {
        // Lines without an href add a null, which matches no id.
        var names = drawing
            .Descendants()
            .Where(static part => part.Attribute("stroke-dasharray") is not null)
            .Select(static part => part.Attribute("href")?.Value.TrimStart('#'))
            .ToHashSet();
        return drawing.Descendants().Where(part => part.Attribute("id") is { } id && names.Contains(id.Value));
    }

    /// <summary>
    /// The numbers must stand apart by single spaces.
    /// </summary>
    private static float Length(string pattern) => pattern.Split(' ').Sum(Number);

    /// <summary>
    /// Reads a decimal point as such whatever the language of the machine.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
