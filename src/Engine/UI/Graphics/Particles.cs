using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Many small sprites that fly, fall and fade.</summary>
public sealed partial class Particles : Graphic
{
    private const int Most = 1000;
    private const int WarmSteps = 20;

    // Arrays for a drawing call, by powers of two; all particles in the game share them.
    private static readonly Batch?[] Batches = new Batch[11];

    private static readonly Comparison<Particle> YoungestFirst = static (a, b) => a.Age.CompareTo(b.Age);
    private static readonly Comparison<Particle> OldestFirst = static (a, b) => b.Age.CompareTo(a.Age);

    private Particle[] alive = [];
    private int count;
    private float age;
    private float due;

    // The time since the last pose, and its number.
    private float held;
    private long pose;
    private bool stopped;
    private Random? seeded;

    /// <summary>Sprites to choose from.</summary>
    public List<Sprite> Sprites { get; set; } = [];

    /// <summary>New ones each second.</summary>
    public float Rate { get; set; }

    /// <summary>New ones at once when the node is switched on.</summary>
    public int Burst { get; set; }

    /// <summary>Shortest and longest life in seconds.</summary>
    public Vector2 Life { get; set; } = new(0.6f, 1.2f);

    /// <summary>Slowest and fastest start in units a second.</summary>
    public Vector2 Speed { get; set; } = new(60, 160);

    /// <summary>Directions of start in degrees, from and to.</summary>
    public Vector2 Angle { get; set; } = new(0, 360);

    /// <summary>Smallest and largest size, as scale.</summary>
    public Vector2 Grain { get; set; } = new(0.5f, 1);

    /// <summary>Slowest and fastest turning in degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Pull in units a second squared; y is up.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>Share of speed lost each second.</summary>
    public float Drag { get; set; }

    /// <summary>Area of birth about the pivot.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Share of the life spent fading in and out.</summary>
    public Vector2 Fade { get; set; } = new(0.1f, 0.4f);

    /// <summary>Scale at the end of life, as a share of the start.</summary>
    public float Shrink { get; set; } = 1;

    /// <summary>Adds light instead of covering.</summary>
    public bool Light { get; set; }

    /// <summary>They stay where they are when the node moves on, as a trail does.</summary>
    public bool Trail { get; set; }

    /// <summary>Seconds after which no new ones come; 0 is never.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds before the first ones come.</summary>
    public float Delay { get; set; }

    /// <summary>How fast their time runs.</summary>
    public float Tempo { get; set; } = 1;

    /// <summary>Poses a second; 0 is one a frame. Small things that drift need few.</summary>
    public float Poses { get; set; }

    /// <summary>They move on while the game is paused.</summary>
    public bool Real { get; set; }

    /// <summary>They begin as if they had been running for a whole life.</summary>
    public bool Prewarm { get; set; }

    /// <summary>The most that are alive at once.</summary>
    public int Limit { get; set; } = Most;

    /// <summary>The middle of the area of birth, from the pivot.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Distance from there at which each is born, in the direction in which it starts.</summary>
    public float Radius { get; set; }

    /// <summary>Smallest and largest turn at birth in degrees; without it, those that spin begin at any angle.</summary>
    public Vector2 Tilt { get; set; }

    /// <summary>A steady drift in units a second, beside their own speed.</summary>
    public Vector2 Wind { get; set; }

    /// <summary>Degrees a second that they circle about the pivot.</summary>
    public float Orbit { get; set; }

    /// <summary>The highest speed in units a second; 0 is no limit.</summary>
    public float TopSpeed { get; set; }

    /// <summary>A tint that they take on over their life.</summary>
    public Color EndTint { get; set; } = Color.White;

    /// <summary>How often each runs through all sprites in its life; 0 keeps one.</summary>
    public int Cycles { get; set; }

    /// <summary>Columns and rows into which each sprite is cut; a particle shows one tile.</summary>
    public (int X, int Y) Tiles { get; set; } = (1, 1);

    /// <summary>The point about which each turns, from its middle, in shares of its size.</summary>
    public Vector2 Hinge { get; set; }

    /// <summary>
    /// A stretch of life, in shares, that each repeats instead of dying; at the limit a new one replaces the first.
    /// </summary>
    public Vector2? Ring { get; set; }

    /// <summary>Above 0 the oldest are drawn in front, below 0 the youngest.</summary>
    public int AgeOrder { get; set; }

    /// <summary>With a seed they fly the same way each time they begin.</summary>
    public int? Seed { get; set; }

    /// <summary>They wait for <see cref="Restart"/> instead of beginning when the node is switched on.</summary>
    public bool Waits { get; set; }

    /// <summary>Additional rules for the particles.</summary>
    public IParticleRules? Rules { get; set; }

    /// <summary>The source of their random numbers.</summary>
    public Random Chance => seeded ?? Host.DecorRandom;

    /// <summary>True while any are alive or will come.</summary>
    public bool IsAlive => count > 0 || IsRunning && !stopped && HasMore;

    private bool HasMore => age < 0 || Rate > 0 && (Duration <= 0 || age < Duration) || Rules?.HasMore(age) == true;

    /// <summary>Adds a number of particles at once.</summary>
    public void Emit(int number)
    {
        for (var i = 0; i < number; i++)
            Add(0);
        Redraw();
    }

    /// <summary>Adds no more particles until it begins again; those in the air live on.</summary>
    public void Stop() => stopped = true;

    /// <summary>Begins again, as when the node was switched on.</summary>
    public void Restart()
    {
        count = 0;
        age = -Delay;
        due = 0;
        stopped = false;
        seeded = Seed is { } seed ? new Random(seed) : null;
        foreach (var sprite in Sprites)
            sprite.Preload();
        if (Burst > 0 && Delay <= 0)
            Emit(Burst);
        if (!Prewarm)
            return;
        for (var step = 0; step < WarmSteps; step++)
            Advance(Life.Y / WarmSteps);
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        if (Waits)
        {
            count = 0;
            stopped = true;
        }
        else
            Restart();
    }

    /// <inheritdoc/>
    protected internal override void Update(float dt)
    {
        // Particles without an end wait until they are seen again.
        if (Rate > 0 && Duration <= 0 && Camera.IsUnseen(Node))
            return;
        held += (Real ? Time.RealDelta : dt) * Tempo;
        if (Poses > 0)
        {
            // Counted by the clock, so that all with the same number change in the same pictures.
            var now = (long)(Time.Now * Poses);
            if (now == pose)
                return;
            pose = now;
        }
        var step = held;
        held = 0;
        Advance(step);
    }

    private void Advance(float dt)
    {
        if (dt <= 0)
            return;
        var wasWaiting = age < 0;
        age += dt;
        if (age >= 0 && wasWaiting && !stopped)
            Emit(Burst);
        var had = count;
        for (var i = count - 1; i >= 0; i--)
        {
            ref var particle = ref alive[i];
            particle.Age += dt;
            if (Ring is { } ring && particle.Age >= particle.Life * ring.Y)
                particle.Age = particle.Life * ring.X;
            else if (particle.Age >= particle.Life)
            {
                count--;
                alive[i] = alive[count];
                continue;
            }
            Move(ref particle, dt);
        }
        AddDue(dt);
        if (AgeOrder != 0 && Ring is null)
            // The last one is drawn in front.
            alive.AsSpan(0, count).Sort(AgeOrder > 0 ? YoungestFirst : OldestFirst);
        if (had > 0 || count > 0)
            Redraw();
    }

    private void Move(ref Particle particle, float dt)
    {
        particle.Speed += Gravity * dt;
        if (Drag > 0)
            particle.Speed *= MathF.Pow(Math.Max(0, 1 - Drag), dt);
        if (TopSpeed > 0 && particle.Speed.Length() > TopSpeed)
            particle.Speed = Vector2.Normalize(particle.Speed) * TopSpeed;
        particle.Place += (particle.Speed + Wind) * dt;
        if (Orbit != 0)
            particle.Place = Vector2.Transform(
                particle.Place,
                Matrix3x2.CreateRotation(float.DegreesToRadians(Orbit * dt), Trail ? Node.CanvasPosition : Vector2.Zero)
            );
        if (Cycles > 0 && Sprites.Count > 0)
            particle.Sprite = (int)(particle.Age / particle.Life * Cycles * Sprites.Count) % Sprites.Count;
        particle.Angle += particle.Spin * dt;
        Rules?.Moved(ref particle, dt);
    }

    /// <summary>Adds those that are due after a step of the clock.</summary>
    private void AddDue(float dt)
    {
        if (stopped || age < 0)
            return;
        if (Rules is not null)
            for (var more = Rules.Due(age - dt, age); more > 0; more--)
                Add(0);
        // A step that ends just with the duration still brings some.
        if (Rate <= 0 || Duration > 0 && age > Duration)
            return;
        due += Rate * dt;
        for (; due >= 1; due--)
            Add(dt * Chance.NextSingle());
    }

    internal override SKRect Bounds
    {
        get
        {
            if (count == 0 || Sprites.Count == 0)
                return SKRect.Empty;
            var toNode = ToNode;
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            var largest = 0f;
            var reach = 0f;
            for (var i = 0; i < count; i++)
            {
                var at = Vector2.Transform(alive[i].Place, toNode);
                low = Vector2.Min(low, at);
                high = Vector2.Max(high, at);
                largest = Math.Max(largest, alive[i].Size * alive[i].Grow);
            }
            foreach (var sprite in Sprites)
                reach = Math.Max(reach, sprite.Size.Length() / 2 + 2);
            reach *= largest * Math.Max(1, Shrink) * (1 + 2 * Hinge.Length());
            return new SKRect(low.X - reach, low.Y - reach, high.X + reach, high.Y + reach);
        }
    }

    internal override void Prepare(Painter painter)
    {
        if (count == 0)
            return;
        foreach (var sprite in Sprites)
            painter.Take(sprite, Grain.Y);
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (count == 0 || Sprites.Count == 0 || painter.Alpha * Color.Alpha <= 0)
            return;
        painter.Surface.Scale(1, -1);
        var place = ToNode;
        // The smallest power of two that holds them all.
        var size = BitOperations.Log2((uint)count * 2 - 1);
        Batches[size] ??= new Batch(1 << size);
        var batch = Batches[size]!;
        // All sprites of one texture are drawn in one call. Most often these are all sprites.
        for (var first = 0; first < Sprites.Count; first++)
        {
            var patch = painter.Take(Sprites[first], Grain.Y);
            if (IsDrawn(painter, first, patch.Image))
                continue;
            var used = Collect(painter, patch.Image, place, batch);
            if (used > 0)
                painter.PutMany(patch, batch.From, batch.To, batch.Colors, used, Light ? "add" : "");
        }
    }

    /// <summary>Turns the particles' places into the node's units.</summary>
    private Matrix3x2 ToNode => Trail && Matrix3x2.Invert(Node.ToCanvas, out var back) ? back : Matrix3x2.Identity;

    private bool IsDrawn(Painter painter, int sprite, SKImage image)
    {
        for (var i = 0; i < sprite; i++)
            if (painter.Take(Sprites[i], Grain.Y).Image == image)
                return true;
        return false;
    }

    /// <summary>Puts all that lie in this texture into the batch; tells how many.</summary>
    private int Collect(Painter painter, SKImage image, in Matrix3x2 place, Batch batch)
    {
        var used = 0;
        for (var sprite = 0; sprite < Sprites.Count; sprite++)
        {
            var patch = painter.Take(Sprites[sprite], Grain.Y);
            if (patch.Image != image)
                continue;
            var source = patch.Source;
            if (patch.HasBorder && Tiles == (1, 1))
                source.Inflate(1, 1);
            var tile = new SKSize(source.Width / Tiles.X, source.Height / Tiles.Y);
            var halfX = tile.Width * (0.5f + Hinge.X);
            var halfY = tile.Height * (0.5f - Hinge.Y);
            for (var i = 0; i < count; i++)
            {
                ref var particle = ref alive[i];
                if (particle.Sprite != sprite)
                    continue;
                var share = particle.Age / particle.Life;
                var at = Vector2.Transform(particle.Place, place);
                var scale = particle.Size * particle.Grow * (1 + (Shrink - 1) * share) / patch.Scale.X;
                var (sin, cos) = MathF.SinCos(-particle.Angle * (MathF.PI / 180));
                sin *= scale;
                cos *= scale;
                batch.From[used] = SKRect.Create(
                    source.Left + particle.Tile % Tiles.X * tile.Width,
                    source.Top + particle.Tile / Tiles.X % Tiles.Y * tile.Height,
                    tile.Width,
                    tile.Height
                );
                batch.To[used] = new SKRotationScaleMatrix(
                    cos,
                    sin,
                    at.X - cos * halfX + sin * halfY,
                    -at.Y - sin * halfX - cos * halfY
                );
                batch.Colors[used] = ColorOf(particle, share);
                used++;
            }
        }
        return used;
    }

    private SKColor ColorOf(in Particle particle, float share)
    {
        var alpha = Math.Min(Fade.X > 0 ? share / Fade.X : 1, Fade.Y > 0 ? (1 - share) / Fade.Y : 1);
        return new SKColor(
            Aged(Color.R * particle.Tint.X, EndTint.R, share),
            Aged(Color.G * particle.Tint.Y, EndTint.G, share),
            Aged(Color.B * particle.Tint.Z, EndTint.B, share),
            Aged(Math.Clamp(alpha, 0, 1) * Color.A * particle.Tint.W, EndTint.A, share)
        );
    }

    /// <summary>Adds one that was born this many seconds ago.</summary>
    private void Add(float lead)
    {
        var most = Math.Min(Limit, Most);
        // In a ring it takes the place of the first.
        if (Ring is not null && count > 0 && count >= most)
        {
            count--;
            Array.Copy(alive, 1, alive, 0, count);
        }
        if (count >= most || Sprites.Count == 0)
            return;
        if (count == alive.Length)
            Array.Resize(ref alive, Math.Max(16, count * 2));
        var (sin, cos) = MathF.SinCos(Pick(Angle) * (MathF.PI / 180));
        var speed = new Vector2(cos, sin) * Pick(Speed);
        var place =
            new Vector2(Chance.NextSingle() - 0.5f, Chance.NextSingle() - 0.5f) * Area
            + Offset
            + new Vector2(cos, sin) * Radius
            + speed * lead;
        ref var born = ref alive[count];
        count++;
        born = new Particle
        {
            Place = place,
            Speed = speed,
            Life = Math.Max(0.01f, Pick(Life)),
            Size = Pick(Grain),
            Spin = Pick(Spin),
            Angle =
                Tilt != Vector2.Zero ? Pick(Tilt)
                : Spin == Vector2.Zero ? 0
                : Chance.NextSingle() * 360,
            Sprite = Cycles > 0 ? 0 : Chance.Next(Sprites.Count),
            Grow = 1,
            Tint = Vector4.One,
        };
        Rules?.Born(ref born, age);
        if (Trail)
        {
            born.Place = Vector2.Transform(born.Place, Node.ToCanvas);
            born.Speed = Vector2.TransformNormal(born.Speed, Node.ToCanvas);
        }
    }

    private static byte Aged(float channel, byte tint, float share) => (byte)(channel * (1 + (tint - 255) / 255f * share));

    private float Pick(Vector2 range) => range.X + (range.Y - range.X) * Chance.NextSingle();

    /// <summary>The arrays of one drawing call.</summary>
    private sealed class Batch(int length)
    {
        public readonly SKRect[] From = new SKRect[length];
        public readonly SKRotationScaleMatrix[] To = new SKRotationScaleMatrix[length];
        public readonly SKColor[] Colors = new SKColor[length];
    }
}
