/*
 * Lays out the cards that one shape line of the design book describes. Read takes the card
 * numbers, lets ReadLook collect the remaining words into a Look, and hands both to the method for
 * that shape. These methods use Order for who covers whom and Card for rounding, and yield cards
 * from the bottom to the top. Each result is then turned about its place and, if asked, mirrored
 * as a whole. The Look is shared by all steps, and its At changes from one place to the next.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// The shapes a layout is made of. Each line of the design book lays cards on top of the earlier lines:
/// <c>rows 1 2 3 4 @0,185 +120,-66</c> lays centred rows, each over the one before,
/// <c>line 5 @-500,100 +40,-30</c> a cascade, <c>ring 10 @0,0 radius 300,120</c> a ring,
/// <c>fan 5 130 25 @0,0</c> cards as held in a hand, <c>path 6 0,0 200,90 400,0</c> a curve through some places.
/// </summary>
internal static partial class Shape
{
    public const float Gap = 120;
    public const float RowStep = 66;

    /// <summary>
    /// Names which of the neighbouring cards ends up on top. Last comes first in the list and so is
    /// the default of a Look.
    /// </summary>
    private enum Top
    {
        Last,
        First,
        Ends,
        Middle,
        Second,
    }

    private sealed class Look
    {
        public readonly List<LayoutPoint> Places = [];
        public readonly List<LayoutPoint> Through = [];
        public LayoutPoint At;
        public LayoutPoint Step = new(Gap, -RowStep, 0);
        public LayoutPoint Radius = new(300, 120, 0);
        public int Tilt;
        public int Fan;
        public int Curve;
        public int Wave;
        public int Slant;
        public int Turn;
        /// <summary>
        /// A full turn that starts at the greatest Y, where the sine is 1.
        /// </summary>
        public int From = 90;
        public int To = 450;
        public bool Mirror;
        public bool Lean;
        public bool Along;
        public bool Rising;
        public Top Top;
    }

    public static IEnumerable<CardData> Read(string kind, Words words)
    {
        var rows = new List<List<float>>();
        // Next is empty at the end of the line and the pattern needs at least one character, so
        // the loop stops there too.
        while (kind == "rows" && RowPattern().IsMatch(words.Next))
            rows.Add(Slots(words.Take()));
        // A row pattern made only of gaps has no cards and counts 0, so it is refused below before
        // Rows would look for the widest slot of an empty row.
        var numbers = kind == "rows" ? rows.ConvertAll(row => row.Count) : words.Numbers();
        if (numbers.Count == 0 || numbers.Exists(count => count < 1))
            throw words.Fault($"{kind} needs the number of its cards");
        if (kind == "fan" && numbers.Count != 3)
            throw words.Fault("a fan needs its cards, their reach and the degrees between them, as 'fan 5 130 25'");
        var look = ReadLook(words);
        if (kind == "path" && look.Through.Count < 2)
            throw words.Fault("a path needs two places or more");
        var cards = new List<CardData>();
        // Without any '@' the shape is still laid once, at the default place; with several it is
        // repeated at each.
        foreach (var place in look.Places.DefaultIfEmpty())
        {
            look.At = place;
            var laid = kind switch
            {
                "rows" => Rows(rows, look),
                "line" => Line(numbers[0], look),
                "fan" => Fan(numbers[0], numbers[1], numbers[2], look),
                "path" => Path(numbers[0], look),
                _ => Ring(numbers[0], look),
            };
            // The shape methods are lazy and read look.At while they run, so the cards must be
            // collected here before the next round changes it.
            cards.AddRange(laid.Select(card => Turned(card, look)));
        }
        // The image lies on top of the original: what is described last is free first.
        return look.Mirror ? cards.Concat(cards.Select(Mirrored)) : cards;
    }

    /// <summary>
    /// Reflects at X 0, the middle of the table, and not at the place of the shape: a card at
    /// 120,60 with tilt 10 gets an image at -120,60 with tilt -10.
    /// </summary>
    public static CardData Mirrored(CardData card) =>
        card with
        {
            LocalPos = card.LocalPos with { X = -card.LocalPos.X },
            LocalEuler = new(0, 0, -card.LocalEuler.Z),
        };

    private static Look ReadLook(Words words)
    {
        var look = new Look();
        while (!words.AtEnd)
            if (words.TakeAfter('@') is { } at)
                look.Places.Add(words.Point(at));
            else if (words.TakeAfter('+') is { } step)
                look.Step = words.Point(step);
            else if (words.Next.Contains(',', StringComparison.Ordinal))
                look.Through.Add(words.Point(words.Take()));
            else
                switch (words.Take())
                {
                    case "tilt":
                        look.Tilt = words.Number();
                        break;
                    case "fan":
                        look.Fan = words.Number();
                        break;
                    case "curve":
                        look.Curve = words.Number();
                        break;
                    case "wave":
                        look.Wave = words.Number();
                        break;
                    case "slant":
                        look.Slant = words.Number();
                        break;
                    case "turn":
                        look.Turn = words.Number();
                        break;
                    case "along":
                        look.Along = true;
                        break;
                    case "rising":
                        look.Rising = true;
                        break;
                    case "radius":
                        look.Radius = words.Point(words.Take());
                        break;
                    case "from":
                        look.From = words.Number();
                        break;
                    case "to":
                        look.To = words.Number();
                        break;
                    case "lean":
                        look.Lean = true;
                        break;
                    case "mirror":
                        look.Mirror = true;
                        break;
                    case "first":
                        look.Top = Top.First;
                        break;
                    case "ends":
                        look.Top = Top.Ends;
                        break;
                    case "second":
                        look.Top = Top.Second;
                        break;
                    case "middle":
                        look.Top = Top.Middle;
                        break;
                    case var word:
                        throw words.Fault($"unknown word '{word}'");
                }
        return look;
    }

    [GeneratedRegex(@"^[\d.:]+$")]
    private static partial Regex RowPattern();

    /// <summary>
    /// Splits a pattern into runs of digits and single signs: "12.3" gives "12", "." and "3".
    /// </summary>
    [GeneratedRegex(@"\d+|.")]
    private static partial Regex RowPart();

    /// <summary>
    /// Where a row's cards lie, in steps from its middle: "2.2" is two cards, a gap of one, and two more; ":" is half a gap.
    /// </summary>
    private static List<float> Slots(string pattern)
    {
        // For "2.2" the cards get 0, 1, 3 and 4 and width ends at 5; taking off (5 - 1) / 2 = 2
        // leaves -2, -1, 1 and 2. Gaps at the edges count as well, so ".2" gives 0 and 1 and sits
        // off the middle.
        var slots = new List<float>();
        var width = 0f;
        foreach (var part in RowPart().Matches(pattern).Select(match => match.Value))
            if (part is "." or ":")
                width += part == "." ? 1 : 0.5f;
            else
                for (var left = int.Parse(part, CultureInfo.InvariantCulture); left > 0; left--)
                {
                    slots.Add(width);
                    width++;
                }
        return slots.ConvertAll(slot => slot - (width - 1) / 2);
    }

    private static IEnumerable<CardData> Rows(List<List<float>> rows, Look look)
    {
        // Rising changes only which row covers which. The row's index still sets its height, so
        // the places stay the same.
        foreach (var row in Order(rows.Count, look.Rising ? Top.First : Top.Last))
        {
            // Scales bend to run from -1 to 1 across the row. Its square lowers both ends alike:
            // with curve 30 a row of three has its outer cards 30 lower and its middle card
            // unmoved. A lone card in the middle has half 0, which must not be divided by.
            var half = rows[row].Max(Math.Abs);
            foreach (var i in Order(rows[row].Count, look.Top))
            {
                var fromMiddle = rows[row][i];
                var bend = half > 0 ? fromMiddle / half : 0;
                yield return Card(
                    look.At.X + look.Slant * row + fromMiddle * look.Step.X,
                    look.At.Y + row * look.Step.Y - look.Curve * bend * bend + (i % 2 == 0 ? look.Wave : -look.Wave),
                    look.Tilt - look.Fan * fromMiddle
                );
            }
        }
    }

    /// <summary>
    /// Starts at the place and steps away from it, whereas Rows centres on it. Here wave shifts
    /// cards sideways, not up and down.
    /// </summary>
    private static IEnumerable<CardData> Line(int count, Look look) =>
        Order(count, look.Top)
            .Select(i =>
            {
                // Runs from -1 at the first card to 1 at the last, so curve lifts the middle and
                // leaves the ends: five cards rise by 0, 0.75, 1, 0.75 and 0 times curve. A lone
                // card counts as the middle.
                var along = count > 1 ? 2f * i / (count - 1) - 1 : 0;
                return Card(
                    look.At.X + i * look.Step.X + (i % 2 == 0 ? look.Wave : -look.Wave),
                    look.At.Y + i * look.Step.Y + look.Curve * (1 - along * along),
                    look.Tilt - look.Fan * (i - (count - 1) / 2f)
                );
            });

    private static IEnumerable<CardData> Ring(int count, Look look)
    {
        var closed = look.To - look.From is 360 or -360;
        return Order(count, look.Top)
            .Select(i =>
            {
                // In a full turn the last card must not land on the first, so ten cards stand 36
                // degrees apart. An open arc uses both its ends: five cards from 0 to 180 stand 45
                // apart. A lone card takes the middle of an open arc.
                var share =
                    closed ? i / (float)count
                    : count > 1 ? i / (count - 1f)
                    : 0.5f;
                var angle = look.From + (look.To - look.From) * share;
                var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
                // The direction square to the ellipse, less 90 degrees, so that the tops of the
                // cards point outwards. It differs from the angle itself unless both radii are
                // equal.
                var tilt = look.Lean ? MathF.Atan2(look.Radius.X * sin, look.Radius.Y * cos) * 180 / MathF.PI - 90 : 0;
                return Card(look.At.X + look.Radius.X * cos, look.At.Y + look.Radius.Y * sin, look.Tilt + tilt);
            });
    }

    private static IEnumerable<CardData> Fan(int count, int reach, int degrees, Look look) =>
        Order(count, look.Top)
            .Select(i =>
            {
                // The place is the pivot below the cards. Five cards at 25 degrees tilt by 50, 25,
                // 0, -25 and -50, the first to the left, and each lies at the same reach from the
                // pivot.
                var tilt = degrees * ((count - 1) / 2f - i);
                var (sin, cos) = MathF.SinCos(tilt * MathF.PI / 180);
                return Card(look.At.X - reach * sin, look.At.Y + reach * cos, look.Tilt + tilt);
            });

    /// <summary>Cards at even distances on a smooth curve.</summary>
    private static IEnumerable<CardData> Path(int count, Look look)
    {
        const int Fine = 40;
        var through = look.Through.ConvertAll(place => new Vector2(look.At.X + place.X, look.At.Y + place.Y));
        // The curve runs from the second guide to the last but one, so there is one more at each end.
        List<Vector2> guides = [2 * through[0] - through[1], .. through, 2 * through[^1] - through[^2]];
        // Way is the length of the curve up to that point, summed over short straight pieces. It
        // lets cards be spaced by distance, since equal steps of t are not equally long.
        List<(Vector2 At, float Way)> curve = [(through[0], 0)];
        // Four guides shape the piece between the middle two. Three places make five guides, thus
        // two pieces and 81 points.
        for (var i = 0; i + 3 < guides.Count; i++)
        for (var step = 1; step <= Fine; step++)
        {
            // Catmull-Rom
            var a = guides[i];
            var b = guides[i + 1];
            var c = guides[i + 2];
            var d = guides[i + 3];
            var t = step / (float)Fine;
            // Gives c at t = 1, where the next piece begins, so the curve passes through each
            // place without a break.
            var at = b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
            curve.Add((at, curve[^1].Way + Vector2.Distance(at, curve[^1].At)));
        }
        return Order(count, look.Top)
            .Select(i =>
            {
                // Six cards on a length of 500 lie at 0, 100 and so on up to 500. The Max keeps a
                // lone card from dividing by zero and puts it at the start.
                var way = curve[^1].Way * i / Math.Max(count - 1, 1);
                // The card lies between this point of the curve, the first that is far enough along it, and the one before.
                var end = 1 + curve.Skip(1).SkipLast(1).Count(point => point.Way < way);
                // The count above leaves out the first and last points, so end stays between 1 and
                // the last index even if rounding carries way past the full length.
                var from = curve[end - 1];
                var to = curve[end];
                var at = Vector2.Lerp(from.At, to.At, (way - from.Way) / (to.Way - from.Way));
                var heading = MathF.Atan2(to.At.Y - from.At.Y, to.At.X - from.At.X) * 180 / MathF.PI;
                // Where the curve runs level to the right, along gives -90 and the card's top
                // points forward, while lean gives 0 and keeps it upright. Along wins if both are
                // set.
                var turn =
                    look.Along ? heading - 90
                    : look.Lean ? heading
                    : 0;
                return Card(at.X, at.Y, look.Tilt + turn);
            });
    }

    /// <summary>
    /// Turns position and tilt together about look.At: with turn 90 a card 100 to the right of the
    /// place moves to 100 above it. This comes before mirroring, so the image turns the other way.
    /// </summary>
    private static CardData Turned(CardData card, Look look)
    {
        if (look.Turn == 0)
            return card;
        var from = Vector2.Transform(
            new(card.LocalPos.X - look.At.X, card.LocalPos.Y - look.At.Y),
            Matrix3x2.CreateRotation(look.Turn * MathF.PI / 180)
        );
        return Card(look.At.X + from.X, look.At.Y + from.Y, card.LocalEuler.Z + look.Turn);
    }

    /// <summary>The order in which cards beside each other are laid: the last lies on top.</summary>
    private static IEnumerable<int> Order(int count, Top top)
    {
        // For five cards, laid from first to last: Second gives 0, 2, 4, 1, 3, Ends gives 2, 1, 3,
        // 0, 4 and Middle gives 0, 4, 1, 3, 2. The sort is stable, so ties stay in rising order.
        // Only the covering changes, as places are worked out from the index.
        var all = Enumerable.Range(0, count);
        return top switch
        {
            Top.First => all.Reverse(),
            Top.Second => all.OrderBy(i => i % 2),
            Top.Ends => all.OrderBy(i => Math.Abs(2 * i - count + 1)),
            Top.Middle => all.OrderByDescending(i => Math.Abs(2 * i - count + 1)),
            _ => all,
        };
    }

    /// <summary>
    /// Rounds to whole units and brings the tilt between -90 and 90, so 135 becomes -45.
    /// </summary>
    private static CardData Card(float x, float y, float tilt)
    {
        // A card turned by half a turn looks the same.
        tilt = MathF.IEEERemainder(tilt, 180);
        return new CardData { LocalPos = new(MathF.Round(x), MathF.Round(y), 0), LocalEuler = new(0, 0, MathF.Round(tilt)) };
    }
}
