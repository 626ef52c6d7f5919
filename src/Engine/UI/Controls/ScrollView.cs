using Engine.Input;

namespace Engine.UI;

/// <summary>Moves a content larger than its own rectangle: by drag, flick and wheel.</summary>
/// <remarks>A content smaller than the rectangle lies at its upper left.</remarks>
public sealed class ScrollView : Component
{
    // A drag beyond the end moves the content by this share of the finger's way.
    private const float Stretch = 0.4f;

    // Share of a flick's speed that is left after one second.
    private const float Glide = 0.06f;

    // The same for a content that has glided beyond its end, and how strongly it is drawn back from there.
    private const float GlideBeyond = 1e-6f;
    private const float PullBack = 12;

    // Units a second below which it stands still.
    private const float Slowest = 10;

    private const float WheelStep = 90;
    private const float WheelTime = 0.18f;
    private const float LongestPull = 120;

    private Vector2 speed;
    private Vector2 dragged;
    private Vector2 lastTold;
    private Vector2 from;
    private Vector2 to;
    private Vector2 lastRoom;

    // Where the content would be if it followed the finger beyond its ends too.
    private Vector2 finger;

    // The part of a pixel from where the content is drawn to its exact place.
    private Vector2 beside;
    private float motionTime;
    private float motionLength;
    private bool dragging;
    private Vector2 begun;

    /// <summary>Raised when the content has moved, also by code; once a frame.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>The node that is moved.</summary>
    public GameObject? Content { get; set; }

    /// <summary>Scrolls sideways.</summary>
    public bool Horizontal { get; set; }

    /// <summary>Scrolls up and down.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>Goes on for a while after a flick.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Moves a little further when it is dragged beyond its ends.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>When above 0, a list of rows of this length comes to rest only where no row is cut off.</summary>
    public float Step { get; set; }

    /// <summary>Reacts to the player.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>True while a finger moves the content or it still moves by itself.</summary>
    public bool IsMoving => dragging || motionLength > 0 || speed != Vector2.Zero;

    /// <summary>Whether the latest drag has moved the content. Else the finger has slid across, and may still mean a button.</summary>
    internal bool HasScrolled { get; private set; }

    /// <summary>Place as shares: x from the left, y from the foot (1 is the top).</summary>
    public Vector2 Normalised
    {
        get
        {
            if (!Content)
                return new Vector2(0, 1);
            var low = Low;
            var more = Room;
            return new Vector2(more.X > 0 ? -low.X / more.X : 0, more.Y > 0 ? -low.Y / more.Y : 1);
        }
        set
        {
            if (!Content)
                return;
            Halt();
            Low = -value * Vector2.Max(Room, Vector2.Zero);
        }
    }

    /// <summary>How much of the content lies beyond the left, top, right and lower edge.</summary>
    internal Vector4 Hidden
    {
        get
        {
            if (!Content)
                return Vector4.Zero;
            var low = Low;
            var more = Room;
            return Vector4.Max(new Vector4(-low.X, more.Y + low.Y, more.X + low.X, -low.Y), Vector4.Zero);
        }
    }

    /// <summary>Ends a running motion.</summary>
    public void Halt()
    {
        speed = Vector2.Zero;
        motionLength = 0;
    }

    /// <summary>Moves softly until the node is in the middle, as far as the content allows.</summary>
    public void ShowNode(GameObject node, float seconds = 0.3f)
    {
        if (!Content)
            return;
        var middle = Node.FromCanvas(node.CanvasMiddle);
        MoveTo(Low + Allowed(Node.RectMin + Node.Size / 2 - middle), seconds);
    }

    /// <inheritdoc/>
    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.BeginDrag, Begin)
            .On(PointerKind.Drag, Drag)
            .On(PointerKind.EndDrag, End)
            .On(PointerKind.Wheel, Wheel);

    /// <inheritdoc/>
    protected override void OnEnable() => Pointer.WentDown += Stop;

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        Pointer.WentDown -= Stop;
        dragging = false;
        Halt();
    }

    /// <inheritdoc/>
    protected override void Start() => lastTold = Normalised;

    /// <inheritdoc/>
    protected internal override void Update(float dt)
    {
        // Scrolling does not depend on the game's speed.
        dt = Time.RealDelta;
        if (!Content || dt <= 0)
            return;
        if (dragging)
        {
            speed = Vector2.Lerp(speed, dragged / dt, 0.4f);
            dragged = Vector2.Zero;
        }
        else if (motionLength > 0)
        {
            motionTime += dt;
            var left = 1 - Math.Min(1, motionTime / motionLength);
            if (left == 0)
                motionLength = 0;
            Low = Vector2.Lerp(to, from, left * left);
        }
        else
            GlideOn(dt);
    }

    /// <summary>Moves on after a flick, and back from beyond the ends.</summary>
    private void GlideOn(float dt)
    {
        var low = Low;
        var back = (speed == Vector2.Zero ? Resting(low) : Clamped(low)) - low;
        if (lastRoom != Room)
        {
            // The content has changed its size by itself, so it does not glide.
            lastRoom = Room;
            low += back;
            Low = low;
            back = Vector2.Zero;
        }
        if (speed == Vector2.Zero && back == Vector2.Zero)
            return;
        for (var axis = 0; axis < 2; axis++)
        {
            if (back[axis] == 0)
            {
                speed[axis] *= MathF.Pow(Glide, dt);
                continue;
            }
            // Beyond the end the content slows down quickly and comes back.
            speed[axis] *= MathF.Pow(GlideBeyond, dt);
            low[axis] += back[axis] * (1 - MathF.Exp(-PullBack * dt));
            if (Math.Abs(back[axis]) < 0.3f)
            {
                low[axis] += back[axis];
                speed[axis] = 0;
            }
        }
        if (speed.LengthSquared() < Slowest * Slowest)
            speed = Vector2.Zero;
        low += speed * dt;
        Low = Elastic ? low : Clamped(low);
    }

    /// <inheritdoc/>
    protected internal override void LateUpdate(float dt)
    {
        var now = Normalised;
        if (now == lastTold)
            return;
        lastTold = now;
        Changed.Run(now);
    }

    /// <summary>Lower left corner of the content, counted from the view's: its exact place, however it is drawn.</summary>
    private Vector2 Low
    {
        get => DrawnLow + beside;
        set
        {
            if (Vector2.DistanceSquared(value, Low) < 1e-6f)
                return;
            var drawn = OnPixels(value);
            beside = value - drawn;
            Content!.Position += (drawn - DrawnLow) / InView.M11;
        }
    }

    private Vector2 DrawnLow => Vector2.Transform(Content!.RectMin * Content.Scale + Content.Position, InView) - Node.RectMin;

    /// <summary>
    /// Where the content is drawn for a place: on whole pixels, which is sharper and costs less. Only its ends are met exactly.
    /// </summary>
    private Vector2 OnPixels(Vector2 low)
    {
        var pixel = Vector2.One / (Node.CanvasScale * Screen.PixelsPerUnit);
        var lowest = -Room;
        var drawn = low;
        for (var axis = 0; axis < 2; axis++)
        {
            var whole = MathF.Round(low[axis] / pixel[axis]) * pixel[axis];
            var isBetweenEnds = low[axis] < -pixel[axis] && Math.Min(whole, low[axis]) > lowest[axis] + 0.01f;
            if (isBetweenEnds)
                drawn[axis] = whole;
        }
        return low + Allowed(drawn - low);
    }

    /// <summary>
    /// From the content's parent to the view: they are the same node, or one between them only moves or scales.
    /// </summary>
    private Matrix3x2 InView => Content!.Parent!.ToAbove(Node);

    /// <summary>By how much the content is larger than the view.</summary>
    private Vector2 Room => Content!.Size * Content.Scale - Node.Size;

    /// <summary>The nearest place with no gap at the ends; a smaller content lies at the left and at the top.</summary>
    private Vector2 Clamped(Vector2 low)
    {
        var more = Room;
        if (Horizontal)
            low.X = more.X > 0 ? Math.Clamp(low.X, -more.X, 0) : 0;
        if (Vertical)
            low.Y = more.Y > 0 ? Math.Clamp(low.Y, -more.Y, 0) : -more.Y;
        return low;
    }

    // Rows are counted from the beginning, which is at the left and at the top.
    private Vector2 Resting(Vector2 low)
    {
        var kept = Clamped(low);
        if (Step <= 0)
            return kept;
        var top = -Room.Y;
        return Clamped(
            new Vector2(
                Horizontal ? MathF.Round(kept.X / Step) * Step : kept.X,
                Vertical ? top + MathF.Round((kept.Y - top) / Step) * Step : kept.Y
            )
        );
    }

    /// <summary>The part of a way that leads where there is something to scroll to.</summary>
    private Vector2 Allowed(Vector2 way) => new(Horizontal && Room.X > 0 ? way.X : 0, Vertical && Room.Y > 0 ? way.Y : 0);

    private void MoveTo(Vector2 low, float seconds)
    {
        speed = Vector2.Zero;
        from = Low;
        to = Resting(low);
        motionTime = 0;
        motionLength = Math.Max(seconds, 0);
        if (seconds <= 0)
            Low = to;
    }

    /// <summary>
    /// Takes only drags in its own direction: a list inside another list leaves the other direction to the outer one.
    /// </summary>
    private bool IsMine(Vector2 way)
    {
        if (!Interactable || !Content)
            return false;
        var sideways = Math.Abs(way.X) > Math.Abs(way.Y);
        var canMove = sideways ? Horizontal && Room.X > 0 : Vertical && Room.Y > 0;
        if (canMove)
            return true;
        // What no outer list wants either is taken all the same: the finger may yet turn this way.
        var outer = Node.Parent?.GetAbove<ScrollView>();
        var isForOuter = outer is not null && (sideways ? outer.Horizontal : outer.Vertical);
        return !isForOuter;
    }

    private void Begin(PointerEvent press)
    {
        if (!IsMine(press.Delta))
        {
            press.PassOn();
            return;
        }
        Halt();
        dragging = true;
        dragged = Vector2.Zero;
        finger = Low;
        begun = Low;
        HasScrolled = false;
    }

    private void Drag(PointerEvent press)
    {
        if (!dragging || !Content)
            return;
        var before = Low;
        finger += Allowed(press.Delta / Node.CanvasScale);
        var kept = Clamped(finger);
        var pull = Elastic ? finger - kept : Vector2.Zero;
        // The further the content is pulled beyond the end, the less it moves.
        Low = kept + pull / (Vector2.One / Stretch + Vector2.Abs(pull) / LongestPull);
        dragged += Low - before;
        HasScrolled |= Vector2.Distance(Low, begun) >= Pointer.DragThreshold;
    }

    private void End(PointerEvent press)
    {
        dragging = false;
        if (!Inertia)
            speed = Vector2.Zero;
    }

    private void Wheel(PointerEvent press)
    {
        // An ordinary wheel also moves a list that only scrolls sideways: turned up, it leads to the beginning here too.
        var way =
            Horizontal && !Vertical && press.Delta.X == 0
                ? new Vector2(press.Delta.Y, 0)
                : new Vector2(-press.Delta.X, -press.Delta.Y);
        way = Interactable && Content ? Allowed(way) : Vector2.Zero;
        if (way == Vector2.Zero)
        {
            press.PassOn();
            return;
        }
        MoveTo((motionLength > 0 ? to : Low) + way * WheelStep, WheelTime);
    }

    private void Stop(PointerEvent press)
    {
        // The second tap of two does not stop the way on which the first has sent the content.
        if (press.IsLeftOver && motionLength > 0)
            return;
        if (press.Target is { } target && (target == Node || target.IsBelow(Node)))
            Halt();
    }
}
