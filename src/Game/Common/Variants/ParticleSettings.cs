using Engine;
using Engine.UI;

namespace Game.Common.Variants;

/// <summary>
/// Particles as variants see them: settings by name. Particles hold the plain ones themselves. Others are kept here and act as
/// their rules: on each birth and each step of a particle.
/// </summary>
public sealed partial class ParticleSettings : Component
{
    internal const string Bursts = "bursts";
    private const string Switch = "enabled";
    private const int OldestInFront = 2;
    private const int YoungestInFront = 3;
    private const int RingRests = 1;
    private const int RingLoops = 2;

    // Variants count in world units and radians, and weight in the earth's pull.
    private const float Unit = GameObject.WorldUnit;
    private const float Pull = -981;
    private const float Radian = 180 / MathF.PI;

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

    private static readonly object None = MinMaxCurve.Of(Vector2.Zero);
    private static readonly object One = MinMaxCurve.Of(Vector2.One);
    private static readonly object White = Gradient(Color.White);

    // Plain settings that a curve or a gradient can take over, and what they stand at meanwhile.
    private static readonly Dictionary<string, object> Resting = new()
    {
        [Main + "startLifetime"] = One,
        [Main + "startSpeed"] = One,
        [Main + "startSize"] = One,
        [Main + "startRotation"] = None,
        [Main + "startColor"] = White,
        [Main + "gravityModifier"] = None,
        [Emission + "rateOverTime"] = None,
        [Velocity + "x"] = None,
        [Velocity + "y"] = None,
        [Velocity + "orbitalZ"] = None,
        [Limits + "limit"] = None,
        [Force + "x"] = None,
        [SizeInLife] = One,
        [SpinInLife] = None,
        [ColourInLife] = White,
    };

    private readonly Dictionary<string, object> kept = [];

    /// <summary>A setting, named "variant.member"; null for one that was never given.</summary>
    public static object? Read(Particles particles, string name) =>
        particles.Get<ParticleSettings>()?.kept.GetValueOrDefault(name)
        ?? (Bound.TryGetValue(name, out var bound) ? bound.Read(particles) : null);

    /// <summary>
    /// Gives the particles a setting. Kept here is what they cannot hold: a setting that they do not have, a curve or gradient in
    /// place of a plain value, and all that belongs to a group that is off.
    /// </summary>
    public static void Write(Particles particles, string name, object value)
    {
        var settings = particles.Get<ParticleSettings>();
        var isGroupOn = settings is null || settings.IsOn(GroupOf(name));
        if (isGroupOn && Bound.TryGetValue(name, out var bound))
        {
            var isTakenOver = IsCurveOrGradient(value) && Resting.ContainsKey(name);
            bound.Write(particles, isTakenOver ? Resting[name] : value);
            if (!isTakenOver)
            {
                settings?.kept.Remove(name);
                return;
            }
        }
        settings ??= particles.Node.Add<ParticleSettings>();
        particles.Rules = settings;
        settings.particles = particles;
        settings.Keep(name, value);
    }

    private static bool IsCurveOrGradient(object value) =>
        value switch
        {
            MinMaxCurve curve => curve.IsCurve(),
            MinMaxGradient colours => colours.m_Mode != MinMaxGradient.OneColour,
            _ => false,
        };

    /// <summary>Notes a setting that the particles cannot hold themselves, and does what follows from it.</summary>
    private void Keep(string name, object value)
    {
        kept[name] = value;
        var group = GroupOf(name);
        if (name == group + Switch)
            SwitchGroup(group, (bool)value);
        if (group == Common)
            particles.Seed = kept.GetValueOrDefault(Common + "useAutoRandomSeed") is false
                ? (int)Setting(Common + "randomSeed", 0u)
                : null;
        PassOn();
        if (name == Main + "loop")
            SetLoop((bool)value);
    }

    // Without an end to their time they go on for ever; bursts and curves begin anew with each lap.
    private void SetLoop(bool on)
    {
        if (on && particles.Duration > 0)
        {
            lap = particles.Duration;
            particles.Duration = 0;
        }
        else if (!on && lap > 0)
        {
            particles.Duration = lap;
            lap = 0;
        }
    }

    // Sets those properties of the particles that are made of several settings.
    private void PassOn()
    {
        var pivot = Setting(Drawn + "pivot", Vector3.Zero);
        var isGrid = Setting(Sheet + "mode", 0) == 0;
        particles.Hinge = new Vector2(pivot.X, pivot.Y);
        particles.Tiles = isGrid
            ? (Math.Max(1, Setting(Sheet + "numTilesX", 1)), Math.Max(1, Setting(Sheet + "numTilesY", 1)))
            : (1, 1);
        particles.AgeOrder = Setting(Drawn + "sortMode", 0) switch
        {
            OldestInFront => 1,
            YoungestInFront => -1,
            _ => 0,
        };
        particles.Ring = Setting(Main + "ringBufferMode", 0) switch
        {
            RingRests => Vector2.One,
            RingLoops => Vector2.Clamp(Setting(Main + "ringBufferLoopRange", Vector2.UnitY), Vector2.Zero, Vector2.One),
            _ => null,
        };
    }

    // A group that is off does nothing: its plain values move from the particles to here, and back when it is on again.
    private void SwitchGroup(string group, bool on)
    {
        var plain = new Particles();
        foreach (var (name, (read, write)) in Bound.Where(each => each.Key.StartsWith(group, StringComparison.Ordinal)))
        {
            if (on && kept.Remove(name, out var value))
                Write(particles, name, value);
            if (!on && kept.TryAdd(name, read(particles)))
                write(particles, read(plain));
        }
    }

    private static (Func<Particles, object>, Action<Particles, object>) Bind<T>(
        Func<Particles, T> read,
        Action<Particles, T> write
    )
        where T : notnull => (particles => read(particles), (particles, value) => write(particles, (T)value));

    private static (Func<Particles, object>, Action<Particles, object>) Range(
        Func<Particles, Vector2> read,
        Action<Particles, Vector2> write
    ) => Bind(particles => MinMaxCurve.Of(read(particles)), (particles, curve) => write(particles, curve.ToRange()));

    private static MinMaxGradient Gradient(Color colour) =>
        new() { m_ColorMax = new(colour.R / 255f, colour.G / 255f, colour.B / 255f, colour.A / 255f) };

    private static Color Colour(Rgba shares) => new(Byte(shares.r), Byte(shares.g), Byte(shares.b), Byte(shares.a));

    private static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
