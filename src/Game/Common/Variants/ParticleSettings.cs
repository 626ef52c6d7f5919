/*
 * Translates between settings by name and the fields of Particles. Write offers each value to
 * KeepAside first, and only a refused one goes through the table Bound to a field. Each entry in
 * Bound pairs a reader with a writer that undoes its conversion of units, so the two must be
 * changed together. Bind and Range build these pairs, with values passed as boxed objects.
 */
using Engine;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>Particles as the files of the rooms see them: settings by name.</summary>
public sealed partial class ParticleSettings : Component
{
    /// <summary>
    /// Has no dot and no entry in Bound, so Write depends on KeepAside to take it.
    /// </summary>
    internal const string Bursts = "bursts";

    // Variants count in world units and radians, and weight in the earth's pull.
    private const float Unit = GameObject.WorldUnit;
    /// <summary>
    /// A gravityModifier of 1 becomes a Gravity.Y of -981, and reading divides by the same number,
    /// so the sign cancels.
    /// </summary>
    private const float Pull = -981;
    /// <summary>
    /// Degrees in one radian: multiply a setting by it to get the particles' degrees, divide to go
    /// back.
    /// </summary>
    private const float Radian = 180 / MathF.PI;

    /// <summary>
    /// Where a field holds a single number, the writer takes range.Y, the upper end: a startDelay
    /// of 1 to 3 becomes 3. Several settings share one field, such as gravityModifier and the
    /// force's x in Gravity, so their writers replace one axis and keep the other. The arc is
    /// stored as an end angle: start 30 and arc 90 give an end of 120, and turning the shape to 50
    /// moves the ends to 50 and 140.
    /// </summary>
    private static readonly Dictionary<string, (Func<Particles, object> Read, Action<Particles, object> Write)> Bound = new()
    {
        ["PSMainVariant.duration"] = Bind(static p => p.Duration, static (p, seconds) => p.Duration = seconds),
        ["PSMainVariant.prewarm"] = Bind(static p => p.Prewarm, static (p, on) => p.Prewarm = on),
        ["PSMainVariant.startDelay"] = Range(static p => new(p.Delay), static (p, range) => p.Delay = range.Y),
        ["PSMainVariant.startLifetime"] = Range(static p => p.Life, static (p, range) => p.Life = range),
        ["PSMainVariant.startSpeed"] = Range(static p => p.Speed / Unit, static (p, range) => p.Speed = range * Unit),
        ["PSMainVariant.startSize"] = Range(static p => p.Grain, static (p, range) => p.Grain = range),
        ["PSMainVariant.startRotation"] = Range(static p => p.Tilt / Radian, static (p, range) => p.Tilt = range * Radian),
        ["PSMainVariant.startColor"] = Bind(
            static p => Gradient(p.Color),
            static (p, colours) => p.Color = Colour(colours.m_ColorMax)
        ),
        ["PSMainVariant.gravityModifier"] = Range(
            static p => new(p.Gravity.Y / Pull),
            static (p, range) => p.Gravity = p.Gravity with { Y = range.Y * Pull }
        ),
        ["PSMainVariant.simulationSpace"] = Bind(static p => p.Trail ? 1 : 0, static (p, space) => p.Trail = space == 1),
        ["PSMainVariant.simulationSpeed"] = Bind(static p => p.Tempo, static (p, tempo) => p.Tempo = tempo),
        ["PSMainVariant.useUnscaledTime"] = Bind(static p => p.Real, static (p, on) => p.Real = on),
        ["PSMainVariant.playOnAwake"] = Bind(static p => !p.Waits, static (p, on) => p.Waits = !on),
        ["PSMainVariant.maxParticles"] = Bind(static p => p.Limit, static (p, most) => p.Limit = most),
        ["PSEmissionVariant.enabled"] = Bind(static p => p.Enabled, static (p, on) => p.Enabled = on),
        ["PSEmissionVariant.rateOverTime"] = Range(static p => new(p.Rate), static (p, range) => p.Rate = range.Y),
        ["PSShapeVariant.radius"] = Bind(static p => p.Radius / Unit, static (p, radius) => p.Radius = radius * Unit),
        ["PSShapeVariant.position"] = Bind(
            static p => new Vector3(p.Offset / Unit, 0),
            static (p, at) => p.Offset = new Vector2(at.X, at.Y) * Unit
        ),
        ["PSShapeVariant.arc"] = Bind(
            static p => p.Angle.Y - p.Angle.X,
            static (p, arc) => p.Angle = p.Angle with { Y = p.Angle.X + arc }
        ),
        // Turns both ends of the arc.
        ["PSShapeVariant.rotation"] = Bind(
            static p => new Vector3(0, 0, p.Angle.X),
            static (p, turn) => p.Angle += new Vector2(turn.Z - p.Angle.X)
        ),
        ["PSShapeVariant.scale"] = Bind(
            static p => new Vector3(p.Area / Unit, 0),
            static (p, size) => p.Area = new Vector2(size.X, size.Y) * Unit
        ),
        ["PSVelocityOverLifetimeVariant.x"] = Range(
            static p => new(p.Wind.X / Unit),
            static (p, range) => p.Wind = p.Wind with { X = range.Y * Unit }
        ),
        ["PSVelocityOverLifetimeVariant.y"] = Range(
            static p => new(p.Wind.Y / Unit),
            static (p, range) => p.Wind = p.Wind with { Y = range.Y * Unit }
        ),
        ["PSVelocityOverLifetimeVariant.orbitalZ"] = Range(
            static p => new(p.Orbit / Radian),
            static (p, range) => p.Orbit = range.Y * Radian
        ),
        ["PSLimitVelocityOverLifetimeVariant.limit"] = Range(
            static p => new(p.TopSpeed / Unit),
            static (p, range) => p.TopSpeed = range.Y * Unit
        ),
        ["PSLimitVelocityOverLifetimeVariant.dampen"] = Bind(static p => p.Drag, static (p, share) => p.Drag = share),
        ["PSForceOverLifetimeVariant.x"] = Range(
            static p => new(p.Gravity.X / Unit),
            static (p, range) => p.Gravity = p.Gravity with { X = range.Y * Unit }
        ),
        ["PSColorOverLifetimeVariant.color"] = Bind(
            static p => Gradient(p.EndTint),
            static (p, colours) => p.EndTint = Colour(colours.m_ColorMax)
        ),
        ["PSSizeOverLifetimeVariant.size"] = Range(static p => new(p.Shrink), static (p, range) => p.Shrink = range.Y),
        ["PSRotationOverLifetimeVariant.z"] = Range(static p => p.Spin / Radian, static (p, range) => p.Spin = range * Radian),
        ["PSTextureSheetAnimationVariant.cycleCount"] = Bind(static p => p.Cycles, static (p, cycles) => p.Cycles = cycles),
        ["PSRendererVariant.sortingOrder"] = Bind(static p => p.Order, static (p, order) => p.Order = order),
    };

    /// <summary>Gives the particles a setting, named "variant.member".</summary>
    public static void Write(Particles particles, string name, object value)
    {
        // The order matters: a curve that reached Bound would be flattened to a plain range. A
        // refused name that is missing from Bound throws KeyNotFoundException.
        if (!KeepAside(particles, name, value))
            Bound[name].Write(particles, value);
    }

    /// <summary>
    /// Takes what the particles cannot hold themselves, such as a curve; the game's own rooms have none. False for a plain setting.
    /// </summary>
    private static partial bool KeepAside(Particles particles, string name, object value);

    /// <summary>
    /// The cast unboxes, so the value must have exactly the type T: an int given to a float setting
    /// throws InvalidCastException, even though C# would convert it elsewhere.
    /// </summary>
    private static (Func<Particles, object>, Action<Particles, object>) Bind<T>(
        Func<Particles, T> read,
        Action<Particles, T> write
    )
        where T : notnull => (particles => read(particles), (particles, value) => write(particles, (T)value));

    /// <summary>
    /// Shows a pair of lower and upper bounds as a MinMaxCurve, so callers must pass a curve even
    /// for a single number. ToRange brings it back to a pair for the writer.
    /// </summary>
    private static (Func<Particles, object>, Action<Particles, object>) Range(
        Func<Particles, Vector2> read,
        Action<Particles, Vector2> write
    ) => Bind(particles => MinMaxCurve.Of(read(particles)), (particles, curve) => write(particles, curve.ToRange()));

    /// <summary>
    /// Fills only the upper colour, which is also the one that the writers in Bound read back.
    /// </summary>
    private static MinMaxGradient Gradient(Color colour) =>
        new() { m_ColorMax = new(colour.R / 255f, colour.G / 255f, colour.B / 255f, colour.A / 255f) };

    private static Color Colour(Rgba shares) => new(Byte(shares.r), Byte(shares.g), Byte(shares.b), Byte(shares.a));

    /// <summary>
    /// The clamp comes first, because a share of 1.2 would give 306, too much for a byte. Rounding
    /// lets a colour survive the way through Gradient and back, where cutting off could lose one
    /// step to float error.
    /// </summary>
    private static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
