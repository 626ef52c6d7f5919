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

    // Values of "shapeType".
    private const int Hemisphere = 2;
    private const int Cone = 4;
    private const int ConeVolume = 8;
    private const int Edge = 12;
    private const int BoxShell = 15;
    private const int BoxEdge = 16;

    // Values of "arcMode", "space" and "scalingMode".
    private const int ArcLoop = 1;
    private const int ArcPingPong = 2;
    private const int InWorld = 1;
    private const int OwnScale = 1;
    private const int NoScale = 2;

    // Values of "timeMode" and "animation" of the sheet, and of "renderMode" and "alignment".
    private const int FramesBySpeed = 1;
    private const int FramesPerSecond = 2;
    private const int OneRow = 1;
    private const int Stretched = 1;
    private const int AlongVelocity = 4;

    private float Dice => particles.Chance.NextSingle();

    private bool IsTiled => particles.Tiles != (1, 1);

    private bool KeepsToRow => Setting(Sheet + "animation", 0) == OneRow;

    private int Frames =>
        !IsTiled ? particles.Sprites.Count
        : KeepsToRow ? particles.Tiles.X
        : particles.Tiles.X * particles.Tiles.Y;

    /// <summary>The scale of the nodes that is not to reach a particle's size.</summary>
    private float UnwantedScale
    {
        get
        {
            var scale = Setting(Main + "scalingMode", 0) switch
            {
                OwnScale => Node.Parent?.CanvasScale.X ?? 1,
                NoScale => Node.CanvasScale.X,
                _ => 1,
            };
            return Math.Max(0.01f, Math.Abs(scale));
        }
    }

    public void Born(ref Particle particle, float age)
    {
        var share = age % Lap / Lap;
        var luck = Dice;
        particle.Luck = luck;
        Aim(ref particle, age);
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
        Moved(ref particle, 0);
    }

    public void Moved(ref Particle particle, float dt)
    {
        Accelerate(ref particle, dt);
        Carry(ref particle, dt);
        Dress(ref particle);
    }

    /// <summary>Changes its own speed: by forces, by drag, and down to the limit.</summary>
    private void Accelerate(ref Particle particle, float dt)
    {
        var share = particle.Age / particle.Life;
        var luck = Setting(Force + "randomized", false) ? Dice : particle.Luck;
        var push = new Vector2(At(Force + "x", share, luck), At(Force + "y", share, luck)) * Unit;
        var force = InSpace(Force, push, new Vector2(particles.Gravity.X, 0));
        particle.Speed += (force + new Vector2(0, Of(particle, Main + "gravityModifier") * Pull)) * dt;

        var drag = Of(particle, Limits + "drag");
        if (Setting(Limits + "multiplyDragByParticleSize", false))
            drag *= particle.Size;
        if (Setting(Limits + "multiplyDragByParticleVelocity", false))
            drag *= particle.Speed.Length() / Unit;
        particle.Speed *= MathF.Exp(-drag * dt);

        if (Setting(Limits + "separateAxes", false))
        {
            var limit = new Vector2(Of(particle, Limits + "limitX", 1e6f), Of(particle, Limits + "limitY", 1e6f));
            var most = Vector2.Abs(limit) * Unit;
            particle.Speed = Vector2.Clamp(particle.Speed, -most, most);
        }
        else
        {
            var top = Of(particle, Limits + "limit") * Unit;
            if (top > 0 && particle.Speed.Length() > top)
                particle.Speed = Towards(particle.Speed) * top;
        }
    }

    /// <summary>Moves and turns it by what is not its own speed: wind, and the way round or away from the middle.</summary>
    private void Carry(ref Particle particle, float dt)
    {
        var middle = new Vector2(Of(particle, Velocity + "orbitalOffsetX"), Of(particle, Velocity + "orbitalOffsetY")) * Unit;
        if (particles.Trail)
            middle += Node.CanvasPosition;
        var wind = new Vector2(Of(particle, Velocity + "x"), Of(particle, Velocity + "y")) * Unit;
        var drift =
            InSpace(Velocity, wind, particles.Wind) + Towards(particle.Place - middle) * Of(particle, Velocity + "radial") * Unit;
        // Its own speed has moved it already.
        particle.Place += ((particle.Speed + drift) * Of(particle, Velocity + "speedModifier", 1) - particle.Speed) * dt;
        var orbit = Matrix3x2.CreateRotation(Of(particle, Velocity + "orbitalZ") * dt, middle);
        particle.Place = Vector2.Transform(particle.Place, orbit);

        particle.Angle += Of(particle, SpinInLife) * Radian * dt;
        if (Setting(Drawn + "renderMode", 0) == Stretched || Setting(Drawn + "alignment", 0) == AlongVelocity)
            particle.Angle = Heading(particle.Speed + drift);
    }

    /// <summary>Sets how it looks at its age: size, colour and picture.</summary>
    private void Dress(ref Particle particle)
    {
        var growth = At(BySpeed + "size", Within(BySpeed + "range", particle.Speed), particle.Luck, 1);
        particle.Grow = Of(particle, SizeInLife, 1) * growth / UnwantedScale;
        var tint = Tint(Main + "startColor", particle.Luck, particle.Luck);
        tint *= Tint(ColourInLife, particle.Age / particle.Life, particle.Luck);
        particle.Tint = Vector4.Clamp(tint, Vector4.Zero, Vector4.One);
        if (particles.Sprites.Count == 0)
            return;
        KeepInBounds(ref particle);
        if (FrameOf(particle) is not { } frame)
            return;
        var shown = (int)Math.Max(0, frame + Of(particle, Sheet + "startFrame") * Frames) % Frames;
        if (!IsTiled)
            particle.Sprite = shown;
        else if (KeepsToRow)
            particle.Tile = shown + (int)(particle.Luck * particles.Tiles.Y) * particles.Tiles.X;
        else
            particle.Tile = shown;
    }

    /// <summary>A setting as it stands at the particle's age.</summary>
    private float Of(in Particle particle, string name, float otherwise = 0) =>
        At(name, particle.Age / particle.Life, particle.Luck, otherwise);

    private Vector4 Tint(string name, float share, float luck) =>
        Setting<MinMaxGradient?>(name, null)?.At(share, luck) ?? Vector4.One;

    /// <summary>Where in the shape it is born, and which way it starts.</summary>
    private void Aim(ref Particle particle, float age)
    {
        var shape = Setting(Shape + "shapeType", 0);
        var along = AlongArc(age);
        var own = Towards(particle.Speed);
        var centre = particle.Place - own * particles.Radius;
        var way = WayOut(shape, along, own);
        var reach = Reach(shape);
        if (shape == Edge)
            particle.Place = particles.Offset + new Vector2((2 * along - 1) * particles.Radius, 0);
        else if (shape is BoxShell or BoxEdge)
            particle.Place = particles.Offset + OnRim(particles.Area);
        else if (way != default)
            particle.Place = centre + way * reach;
        var scatter = Setting(Shape + "randomPositionAmount", 0f) + Setting(Shape + "donutRadius", 0f);
        particle.Place += Direction(360 * Dice) * Dice * Unit * scatter;

        var outwards = Towards(particle.Place - particles.Offset);
        way = Vector2.Lerp(way, outwards, Setting(Shape + "sphericalDirectionAmount", 0f));
        way = Vector2.Lerp(way, Direction(360 * Dice), Setting(Shape + "randomDirectionAmount", 0f));
        particle.Speed = Towards(way) * particle.Speed.Length();
    }

    /// <summary>The way that the shape gives to one at this share of its arc; its own where the shape gives none.</summary>
    private Vector2 WayOut(int shape, float along, Vector2 own)
    {
        if (shape is Cone or ConeVolume)
            return Direction(90 + (2 * along - 1) * Setting(Shape + "angle", 25f));
        if (shape == Hemisphere)
            return Direction(180 * along);
        if (shape == Edge)
            return Vector2.UnitY;
        var hasArc = Has(Shape + "arcMode") || Has(Shape + "arcSpread");
        return hasArc ? Direction(particles.Angle.X + along * (particles.Angle.Y - particles.Angle.X)) : own;
    }

    /// <summary>How far from the middle of the shape one is born.</summary>
    private float Reach(int shape)
    {
        var reach = particles.Radius * (1 - Setting(Shape + "radiusThickness", 0f) * Dice);
        return shape == ConeVolume ? reach + Setting(Shape + "length", 0f) * Unit * Dice : reach;
    }

    /// <summary>Where on the shape's arc one is born, from 0 to 1.</summary>
    private float AlongArc(float age)
    {
        var swept = age * At(Shape + "arcSpeed", 0, 1, 1);
        var along = Setting(Shape + "arcMode", 0) switch
        {
            ArcLoop => swept % 1,
            ArcPingPong => 1 - Math.Abs(swept % 2 - 1),
            _ => Dice,
        };
        var step = Setting(Shape + "arcSpread", 0f);
        return step > 0 ? MathF.Floor(along / step) * step : along;
    }

    /// <summary>A place on the edge of a box around the middle; a longer side is hit more often.</summary>
    private Vector2 OnRim(Vector2 box)
    {
        var along = Dice - 0.5f;
        var side = Dice < 0.5f ? -0.5f : 0.5f;
        var isLevel = Dice * (box.X + box.Y) < box.X;
        return box * (isLevel ? new Vector2(along, side) : new Vector2(side, along));
    }

    /// <summary>
    /// What is left to add of a group's push and its plain part. The particles apply the plain part themselves, but never turn it from
    /// the group's space into their own.
    /// </summary>
    private Vector2 InSpace(string group, Vector2 push, Vector2 plain)
    {
        // Particles that leave a trail move in the world's space, others in the node's own.
        var isInWorld = Setting(group + "space", 0) == InWorld;
        var isTheirOwn = !Has(group + "space") || isInWorld == particles.Trail;
        var toWorld = Node.ToCanvas;
        if (isTheirOwn || !Matrix3x2.Invert(toWorld, out var fromWorld))
            return push;
        var all = Vector2.TransformNormal(push + plain, particles.Trail ? toWorld : fromWorld);
        return all - plain;
    }

    // The bounds are shares of the screen's height.
    private void KeepInBounds(ref Particle particle)
    {
        var whole = Screen.Canvas.Y / Math.Max(particles.Sprites[0].Size.Y * particle.Size, 0.01f);
        particle.Grow = Math.Max(
            Math.Min(particle.Grow, Setting(Drawn + "maxParticleSize", 1e6f) * whole),
            Setting(Drawn + "minParticleSize", 0f) * whole
        );
    }

    /// <summary>The picture that it has come to, counted from its first; null if it keeps the one it was born with.</summary>
    private float? FrameOf(in Particle particle)
    {
        var mode = Setting(Sheet + "timeMode", 0);
        if (mode == FramesPerSecond)
            return particle.Age * Setting(Sheet + "fps", 30f);
        if (mode == FramesBySpeed)
            return Within(Sheet + "speedRange", particle.Speed) * (Frames - 1);
        var share = particle.Age / particle.Life;
        if (Has(Sheet + "frameOverTime"))
            return At(Sheet + "frameOverTime", share * Math.Max(particles.Cycles, 1) % 1, particle.Luck) * Frames;
        if (IsTiled)
            return share * Math.Max(particles.Cycles, 1) * Frames;
        return Has(Sheet + "startFrame") ? share * particles.Cycles * particles.Sprites.Count : null;
    }

    /// <summary>Where a speed lies in a range, from 0 to 1.</summary>
    private float Within(string name, Vector2 speed)
    {
        var range = Setting(name, Vector2.UnitY);
        return Math.Clamp((speed.Length() / Unit - range.X) / Math.Max(range.Y - range.X, 0.001f), 0, 1);
    }

    private static Vector2 Towards(Vector2 way) => way == default ? way : Vector2.Normalize(way);

    private static Vector2 Direction(float degrees) => new(MathF.Cos(degrees / Radian), MathF.Sin(degrees / Radian));

    private static float Heading(Vector2 way) => MathF.Atan2(way.Y, way.X) * Radian;
}
