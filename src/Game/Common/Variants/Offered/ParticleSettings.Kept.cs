using Engine;
using Engine.UI;

namespace Game.Common.Variants;

// For the rooms of partners: settings that the particles cannot hold themselves. They are kept here, and act as the particles' rules
// at each birth and each step.
public sealed partial class ParticleSettings
{
    private const string Switch = "enabled";
    private const int OldestInFront = 2;
    private const int YoungestInFront = 3;
    private const int RingRests = 1;
    private const int RingLoops = 2;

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

    // Kept are settings that particles do not have, a curve or gradient in place of a plain value, and all that belongs to a group
    // that is off.
    private static partial bool KeepAside(Particles particles, string name, object value)
    {
        var settings = particles.Get<ParticleSettings>();
        var isGroupOn = settings is null || settings.IsOn(GroupOf(name));
        if (isGroupOn && Bound.TryGetValue(name, out var bound))
        {
            var isTakenOver = IsCurveOrGradient(value) && Resting.ContainsKey(name);
            if (!isTakenOver)
            {
                settings?.kept.Remove(name);
                return false;
            }
            bound.Write(particles, Resting[name]);
        }
        settings ??= particles.Node.Add<ParticleSettings>();
        particles.Rules = settings;
        settings.particles = particles;
        settings.Keep(name, value);
        return true;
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
}
