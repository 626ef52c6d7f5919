/*
 * Applies the named settings to a single particle, at its birth and at each step after. Born rolls
 * the particle's luck, lets Aim choose place and direction, scales the starting values and ends in
 * Moved. Moved changes speed, then place, angle, size, colour and frame, in that order, since
 * later values depend on the speed. The particles do their plain motion themselves, so the code
 * here adds only what is missing. Lengths in settings are multiplied by Unit, and angles mostly by
 * Radian.
 */
using Engine;
using Engine.UI;

namespace Game.Common.Variants;

// What becomes of one particle. Settings of depth, light and shadow, and sizes that differ by axis, have no part in it: it is a
// flat sprite of one scale, which is never mirrored, given a ribbon, or paused while off the screen.
public sealed partial class ParticleSettings
{
    private const string Shape = "PSShapeVariant.";
    private const string Velocity = "PSVelocityOverLifetimeVariant.";
    private const string Limits = "PSLimitVelocityOverLifetimeVariant.";
    private const string Force = "PSForceOverLifetimeVariant.";
    private const string BySpeed = "PSSizeBySpeedVariant.";
    private const string Sheet = "PSTextureSheetAnimationVariant.";
    private const string Drawn = "PSRendererVariant.";
    private const string SizeInLife = "PSSizeOverLifetimeVariant.size";
    private const string SpinInLife = "PSRotationOverLifetimeVariant.z";
    private const string ColourInLife = "PSColorOverLifetimeVariant.color";
    private const int Cone = 4;
    private const int ConeVolume = 8;
    private const int ArcLoop = 1;
    private const int ArcPingPong = 2;
    private const int FramesBySpeed = 1;
    private const int FramesPerSecond = 2;
    private const int Stretched = 1;
    private const int AlongVelocity = 4;
    private const int Hemisphere = 2;
    private const int Edge = 12;
    private const int BoxShell = 15;
    private const int BoxEdge = 16;
    private const int InWorld = 1;
    private const int OwnScale = 1;
    private const int NoScale = 2;
    private const int OneRow = 1;

    /// <summary>
    /// Each read is a new roll, so a value needed twice must be held in a variable.
    /// </summary>
    private float Dice => particles.Chance.NextSingle();

    private bool IsTiled => particles.Tiles != (1, 1);

    private bool KeepsToRow => Setting(Sheet + "animation", 0) == OneRow;

    /// <summary>
    /// When an animation keeps to one row, only the columns count: tiles of 4 by 2 have 4 frames
    /// then, otherwise 8.
    /// </summary>
    private int Frames => !IsTiled ? particles.Sprites.Count : particles.Tiles.X * (KeepsToRow ? 1 : particles.Tiles.Y);

    /// <summary>The scale of the nodes that is not to reach a particle's size.</summary>
    private float UnwantedScale =>
        Math.Max(
            0.01f,
            Math.Abs(
                Setting(Main + "scalingMode", 0) switch
                {
                    OwnScale => Node.Parent?.CanvasScale.X ?? 1,
                    NoScale => Node.CanvasScale.X,
                    _ => 1,
                }
            )
        );

    public void Born(ref Particle particle, float age)
    {
        var share = age % Lap / Lap;
        var luck = Dice;
        // Kept for life, so that Moved picks the same point between two bounds at each step and
        // the particle doesn't flicker.
        particle.Luck = luck;
        // Comes before startSpeed is applied, because Aim reads the direction from Speed, and a
        // speed of zero has none.
        Aim(ref particle, age);
        // The lower bound protects Moved, which divides the age by Life.
        particle.Life = Math.Max(0.01f, particle.Life * At(Main + "startLifetime", share, luck, 1));
        particle.Speed *= At(Main + "startSpeed", share, luck, 1);
        particle.Size *= At(Main + "startSize", share, luck, 1);
        var rotation = Setting(Main + "startRotation3D", false) ? "startRotationZ" : "startRotation";
        particle.Angle += At(Main + rotation, share, luck) * Radian;
        if (Dice < Setting(Main + "flipRotation", 0f))
        {
            particle.Angle = -particle.Angle;
            particle.Spin = -particle.Spin;
        }
        if (Setting(Shape + "alignToDirection", false))
            particle.Angle += Heading(particle.Speed);
        // A step of no time moves nothing, but gives the newborn its size, colour and frame before
        // it is first shown.
        Moved(ref particle, 0);
    }

    public void Moved(ref Particle particle, float dt)
    {
        var share = particle.Age / particle.Life;
        var luck = particle.Luck;
        // Randomized force rolls again at each step; otherwise the particle's own luck holds. Both
        // axes share the roll.
        var push = Setting(Force + "randomized", false) ? Dice : luck;
        var force = InSpace(
            Force,
            new Vector2(At(Force + "x", share, push), At(Force + "y", share, push)) * Unit,
            particles.Gravity with
            {
                Y = 0,
            }
        );
        particle.Speed += (force + new Vector2(0, Of(Main + "gravityModifier") * Pull)) * dt;
        var drag =
            Of(Limits + "drag")
            * (Setting(Limits + "multiplyDragByParticleSize", false) ? particle.Size : 1)
            * (Setting(Limits + "multiplyDragByParticleVelocity", false) ? particle.Speed.Length() / Unit : 1);
        // The exponential makes braking independent of the step length: drag 2 over half a second
        // leaves about 0.37 of the speed, in one step or in ten.
        particle.Speed *= MathF.Exp(-drag * dt);
        if (Setting(Limits + "separateAxes", false))
        {
            // A missing limit becomes so large that it has no effect. Abs keeps the lower bound of
            // the clamp below the upper one.
            var most = Vector2.Abs(new Vector2(Of(Limits + "limitX", 1e6f), Of(Limits + "limitY", 1e6f))) * Unit;
            particle.Speed = Vector2.Clamp(particle.Speed, -most, most);
        }
        else
        {
            // Zero, which is also the fallback, means no limit.
            var top = Of(Limits + "limit") * Unit;
            if (top > 0 && particle.Speed.Length() > top)
                particle.Speed = Towards(particle.Speed) * top;
        }

        // Orbit and radial drift need a centre in the particle's own space: the node's place for
        // world space, the origin for the node's space.
        var middle =
            (particles.Trail ? Node.CanvasPosition : default)
            + new Vector2(Of(Velocity + "orbitalOffsetX"), Of(Velocity + "orbitalOffsetY")) * Unit;
        var drift =
            InSpace(Velocity, new Vector2(Of(Velocity + "x"), Of(Velocity + "y")) * Unit, particles.Wind)
            + Towards(particle.Place - middle) * Of(Velocity + "radial") * Unit;
        // Its own speed has moved it already.
        particle.Place += ((particle.Speed + drift) * Of(Velocity + "speedModifier", 1) - particle.Speed) * dt;
        particle.Place = Vector2.Transform(particle.Place, Matrix3x2.CreateRotation(Of(Velocity + "orbitalZ") * dt, middle));
        particle.Angle += Of(SpinInLife) * Radian * dt;
        // Runs after the spin and replaces the angle, so such particles point along their path
        // however they turn.
        if (Setting(Drawn + "renderMode", 0) == Stretched || Setting(Drawn + "alignment", 0) == AlongVelocity)
            particle.Angle = Heading(particle.Speed + drift);

        particle.Grow =
            Of(SizeInLife, 1) * At(BySpeed + "size", Within(BySpeed + "range", particle.Speed), luck, 1) / UnwantedScale;
        // Luck is the place in the start colour's gradient, which fixes that colour for life; only
        // the second factor changes with age.
        particle.Tint = Vector4.Clamp(Tint(Main + "startColor", luck) * Tint(ColourInLife, share), Vector4.Zero, Vector4.One);
        // KeepInBounds reads the first sprite, and without sprites Frames may be zero and break
        // the remainder below.
        if (particles.Sprites.Count == 0)
            return;
        KeepInBounds(ref particle);
        if (FrameOf(particle) is { } frame)
        {
            // startFrame is a share of all frames. With 8 frames, frame 6.4 and startFrame 0.5
            // give 10.4, cut to 10, which wraps to 2.
            var shown = (int)Math.Max(0, frame + Of(Sheet + "startFrame") * Frames) % Frames;
            if (!IsTiled)
                particle.Sprite = shown;
            else
                particle.Tile = shown + (KeepsToRow ? (int)(luck * particles.Tiles.Y) * particles.Tiles.X : 0);
        }

        float Of(string name, float otherwise = 0) => At(name, share, luck, otherwise);
        Vector4 Tint(string name, float at) => Setting<MinMaxGradient?>(name, null)?.At(at, luck) ?? Vector4.One;
    }

    /// <summary>Where in the shape it is born, and which way it starts.</summary>
    private void Aim(ref Particle particle, float age)
    {
        var way = Towards(particle.Speed);
        var arc = particles.Angle.Y - particles.Angle.X;
        // Steps back from the rim along the starting direction, so that another direction can be
        // measured from the same centre.
        var centre = particle.Place - way * particles.Radius;
        var swept = age * At(Shape + "arcSpeed", 0, 1, 1);
        // How far along the arc, from 0 to 1. Ping-pong rises and falls: swept 0.5 gives 0.5, 1
        // gives 1 and 1.5 gives 0.5 again.
        var along = Setting(Shape + "arcMode", 0) switch
        {
            ArcLoop => swept % 1,
            ArcPingPong => 1 - Math.Abs(swept % 2 - 1),
            _ => Dice,
        };
        var step = Setting(Shape + "arcSpread", 0f);
        // Snaps down to a multiple of the step: 0.6 with step 0.25 becomes 0.5.
        if (step > 0)
            along = MathF.Floor(along / step) * step;
        // A cone opens to both sides of straight up, so angle 25 spans 65 to 115 degrees. Without
        // a known shape or an arc setting the given direction stands.
        if (Setting(Shape + "shapeType", 0) is Cone or ConeVolume)
            way = Direction(90 + (2 * along - 1) * Setting(Shape + "angle", 25f));
        else if (Setting(Shape + "shapeType", 0) == Hemisphere)
            way = Direction(180 * along);
        else if (Has(Shape + "arcMode") || Has(Shape + "arcSpread"))
            way = Direction(particles.Angle.X + along * arc);
        // Thickness 0 keeps births on the rim, and 1 lets them fall anywhere down to the centre.
        // Only ConeVolume spreads them along its length too.
        var reach =
            particles.Radius * (1 - Setting(Shape + "radiusThickness", 0f) * Dice)
            + Setting(Shape + "length", 0f) * Unit * (Setting(Shape + "shapeType", 0) == ConeVolume ? Dice : 0);
        if (way != default)
            particle.Place = centre + way * reach;
        if (Setting(Shape + "shapeType", 0) == Edge)
        {
            particle.Place = particles.Offset + new Vector2((2 * along - 1) * particles.Radius, 0);
            way = Vector2.UnitY;
        }
        if (Setting(Shape + "shapeType", 0) is BoxShell or BoxEdge)
            particle.Place = particles.Offset + OnRim(particles.Area);
        particle.Place +=
            Direction(360 * Dice)
            * Dice
            * Unit
            * (Setting(Shape + "randomPositionAmount", 0f) + Setting(Shape + "donutRadius", 0f));
        // Needs the final place, since at amount 1 the particle flies straight out from the
        // shape's offset.
        way = Vector2.Lerp(way, Towards(particle.Place - particles.Offset), Setting(Shape + "sphericalDirectionAmount", 0f));
        // Mixing shortens a direction, so it is normalised and given its old speed back.
        particle.Speed =
            Towards(Vector2.Lerp(way, Direction(360 * Dice), Setting(Shape + "randomDirectionAmount", 0f)))
            * particle.Speed.Length();
    }

    private Vector2 OnRim(Vector2 box)
    {
        var along = Dice - 0.5f;
        var side = Dice < 0.5f ? -0.5f : 0.5f;
        // Picks a pair of sides in proportion to its length: in a box of 300 by 100, three of four
        // land on the horizontal sides.
        return box * (Dice * (box.X + box.Y) < box.X ? new Vector2(along, side) : new Vector2(side, along));
    }

    /// <summary>A group's push, turned from its space into theirs. The plain part has acted already, unturned.</summary>
    private Vector2 InSpace(string group, Vector2 push, Vector2 plain)
    {
        // Particles that leave a trail move in the world's space, others in the node's own.
        var isInWorld = Setting(group + "space", 0) == InWorld;
        // Without a space setting, or when both spaces agree, there is nothing to turn.
        if (!Has(group + "space") || isInWorld == particles.Trail)
            return push;
        var turn = Node.ToCanvas;
        // A node scaled to zero has no inverse, so the push stays as it is.
        if (!particles.Trail && !Matrix3x2.Invert(turn, out turn))
            return push;
        // Turns the whole push, then takes off the plain part that the particles add themselves.
        // If the matrix turns x into y, plain (10, 0) without a push gives (-10, 10), and the sum
        // is (0, 10).
        return Vector2.TransformNormal(push + plain, turn) - plain;
    }

    // The bounds are shares of the screen's height.
    private void KeepInBounds(ref Particle particle)
    {
        // The Grow at which the first sprite fills the screen's height: canvas 1000, sprite 100
        // and size 2 give 5, so a maximum of 0.5 allows 2.5. The minimum wins if the two cross.
        var whole = Screen.Canvas.Y / Math.Max(particles.Sprites[0].Size.Y * particle.Size, 0.01f);
        particle.Grow = Math.Max(
            Math.Min(particle.Grow, Setting(Drawn + "maxParticleSize", 1e6f) * whole),
            Setting(Drawn + "minParticleSize", 0f) * whole
        );
    }

    /// <summary>
    /// Counts in frames, not shares, and may run past the last one, as Moved wraps it. Null leaves
    /// the sprite alone.
    /// </summary>
    private float? FrameOf(in Particle particle) =>
        Setting(Sheet + "timeMode", 0) switch
        {
            FramesPerSecond => particle.Age * Setting(Sheet + "fps", 30f),
            FramesBySpeed => Within(Sheet + "speedRange", particle.Speed) * (Frames - 1),
            _ when Has(Sheet + "frameOverTime") => At(
                Sheet + "frameOverTime",
                particle.Age / particle.Life * Math.Max(particles.Cycles, 1) % 1,
                particle.Luck
            ) * Frames,
            _ when IsTiled => particle.Age / particle.Life * Math.Max(particles.Cycles, 1) * Frames,
            _ => Has(Sheet + "startFrame") ? particle.Age / particle.Life * particles.Cycles * particles.Sprites.Count : null,
        };

    /// <summary>Where a speed lies in a range, from 0 to 1.</summary>
    private float Within(string name, Vector2 speed)
    {
        // Range 2 to 6 puts speed 3 at 0.25. The smallest divisor turns an empty range into a near
        // step instead of dividing by zero.
        var range = Setting(name, Vector2.UnitY);
        return Math.Clamp((speed.Length() / Unit - range.X) / Math.Max(range.Y - range.X, 0.001f), 0, 1);
    }

    /// <summary>
    /// Normalising a zero vector would give NaN, which would spread into place and speed.
    /// </summary>
    private static Vector2 Towards(Vector2 way) => way == default ? way : Vector2.Normalize(way);

    private static Vector2 Direction(float degrees) => new(MathF.Cos(degrees / Radian), MathF.Sin(degrees / Radian));

    private static float Heading(Vector2 way) => MathF.Atan2(way.Y, way.X) * Radian;
}
