/*
 * Turns one line of the design book into placed and tilted cards. Read takes the counts, ReadLook
 * gathers the options into a Look, and Rows, Line or Ring computes each card from its index and
 * passes it to Card for rounding. Order changes only the sequence, and with it which cards lie on
 * top, never the places.
 */
using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// The shapes a layout is made of. Each line of the design book lays cards on top of the earlier lines:
/// <c>rows 1 2 3 4 @0,185 +120,-66</c> lays centred rows, each over the one before,
/// <c>line 5 @-500,100 +40,-30</c> a cascade, <c>ring 10 @0,0 r300,120</c> a ring.
/// </summary>
internal static class Shape
{
    public const float Gap = 120;
    public const float RowStep = 66;

    /// <summary>
    /// Names the cards that end up on top, which Order therefore puts last. Last is the default, as
    /// the first value of the enum.
    /// </summary>
    private enum Top { Last, First, Ends, Middle, Second }

    private sealed class Look
    {
        /// <summary>
        /// Rows and Line use Step, Ring uses Radius. An option that a shape does not use is ignored
        /// without a fault.
        /// </summary>
        public LayoutPoint At, Step = new(Gap, -RowStep, 0), Radius = new(300, 120, 0);
        /// <summary>
        /// From 90 to 450 is a full circle that starts at the positive Y side.
        /// </summary>
        public int Tilt, Fan, Curve, Wave, Slant, From = 90, To = 450;
        public bool Mirror, Lean;
        public Top Top;
    }

    public static IEnumerable<CardData> Read(string kind, Words words)
    {
        var counts = words.Numbers();
        if (counts.Count == 0 || counts.Exists(count => count < 1))
            throw words.Fault($"{kind} needs the number of its cards");
        var look = ReadLook(words);
        // Any other kind becomes a ring, so the caller has to check the word. The list keeps the
        // mirrored case from computing the cards twice.
        var cards = (kind switch
        {
            "rows" => Rows(counts, look),
            "line" => Line(counts[0], look),
            _ => Ring(counts[0], look),
        }).ToList();
        // The image lies on top of the original: what is described last is free first.
        return look.Mirror ? cards.Concat(cards.Select(Mirrored)) : cards;
    }

    /// <summary>
    /// Reflects across x = 0, so the tilt changes its sign too: a card at 120,50 tilted by 10 lands
    /// at -120,50 tilted by -10.
    /// </summary>
    public static CardData Mirrored(CardData card) => card with
    {
        LocalPos = card.LocalPos with { X = -card.LocalPos.X },
        LocalEuler = new(0, 0, -card.LocalEuler.Z),
    };

    private static Look ReadLook(Words words)
    {
        var look = new Look();
        // Options may come in any order; a repeated one replaces the earlier value.
        while (!words.AtEnd)
            if (words.TakeAfter('@') is { } at)
                look.At = words.Point(at);
            else if (words.TakeAfter('+') is { } step)
                look.Step = words.Point(step);
            else
                switch (words.Take())
                {
                    case "tilt": look.Tilt = words.Number(); break;
                    case "fan": look.Fan = words.Number(); break;
                    case "curve": look.Curve = words.Number(); break;
                    case "wave": look.Wave = words.Number(); break;
                    case "slant": look.Slant = words.Number(); break;
                    case "radius": look.Radius = words.Point(words.Take()); break;
                    case "from": look.From = words.Number(); break;
                    case "to": look.To = words.Number(); break;
                    case "lean": look.Lean = true; break;
                    case "mirror": look.Mirror = true; break;
                    case "first": look.Top = Top.First; break;
                    case "ends": look.Top = Top.Ends; break;
                    case "second": look.Top = Top.Second; break;
                    case "middle": look.Top = Top.Middle; break;
                    case var word: throw words.Fault($"unknown word '{word}'");
                }
        return look;
    }

    private static IEnumerable<CardData> Rows(List<int> counts, Look look)
    {
        for (int row = 0; row < counts.Count; row++)
        {
            int count = counts[row];
            foreach (int i in Order(count, look.Top))
            {
                // Four cards give -1.5, -0.5, 0.5 and 1.5, which centres the row on At. bend
                // scales this to -1 to 1, so the curve lowers both ends by its full value; a
                // single card would divide by zero and gets 0.
                float fromMiddle = i - (count - 1) / 2f;
                float bend = count > 1 ? fromMiddle / ((count - 1) / 2f) : 0;
                yield return Card(look.At.X + look.Slant * row + fromMiddle * look.Step.X,
                    look.At.Y + row * look.Step.Y - look.Curve * bend * bend + (i % 2 == 0 ? look.Wave : -look.Wave),
                    look.Tilt - look.Fan * fromMiddle);
            }
        }
    }

    private static IEnumerable<CardData> Line(int count, Look look) => Order(count, look.Top).Select(i =>
    {
        // Unlike a row, a line starts at At. along runs from -1 to 1, so five cards with curve 40
        // rise by 0, 30, 40, 30 and 0.
        float along = count > 1 ? 2f * i / (count - 1) - 1 : 0;
        return Card(look.At.X + i * look.Step.X + (i % 2 == 0 ? look.Wave : -look.Wave), look.At.Y + i * look.Step.Y + look.Curve * (1 - along * along),
            look.Tilt - look.Fan * (i - (count - 1) / 2f));
    });

    private static IEnumerable<CardData> Ring(int count, Look look)
    {
        // A full circle divides by the count, or the last card would fall on the first: four cards
        // from 90 stand at 90, 180, 270 and 360. An open arc reaches both ends, and a lone card
        // stands halfway.
        bool closed = look.To - look.From is 360 or -360;
        return Order(count, look.Top).Select(i =>
        {
            float angle = look.From + (look.To - look.From) * (closed ? i / (float)count : count > 1 ? i / (count - 1f) : 0.5f);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // Follows the ellipse's outward normal, not the line from its centre; at 90 degrees
            // the tilt is 0, at 0 degrees it is -90.
            float tilt = look.Lean ? MathF.Atan2(look.Radius.X * sin, look.Radius.Y * cos) * 180 / MathF.PI - 90 : 0;
            return Card(look.At.X + look.Radius.X * cos, look.At.Y + look.Radius.Y * sin, look.Tilt + tilt);
        });
    }

    private static IEnumerable<int> Order(int count, Top top)
    {
        var all = Enumerable.Range(0, count);
        // For five cards, Second gives 0 2 4 1 3, Ends 2 1 3 0 4 and Middle 0 4 1 3 2. OrderBy is
        // stable, so ties keep their order.
        return top switch
        {
            Top.First => all.Reverse(),
            Top.Second => all.OrderBy(i => i % 2),
            Top.Ends => all.OrderBy(i => Math.Abs(2 * i - count + 1)),
            Top.Middle => all.OrderByDescending(i => Math.Abs(2 * i - count + 1)),
            _ => all,
        };
    }

    private static CardData Card(float x, float y, float tilt)
    {
        // A card turned by half a turn looks the same.
        tilt = MathF.IEEERemainder(tilt, 180);
        return new CardData { LocalPos = new(MathF.Round(x), MathF.Round(y), 0), LocalEuler = new(0, 0, MathF.Round(tilt)) };
    }
}
