namespace Engine.Input;

/// <summary>Turns what the window reports about mouse and fingers into events for nodes.</summary>
/// <remarks>
/// The front-most node that catches pointers is asked first, then the nodes above it in the tree, up to the first that
/// handles the kind of event. If that one passes it on, the next node behind is asked in the same way.
/// </remarks>
public static class Pointer
{
    /// <summary>Canvas units that a pressed pointer moves before it drags.</summary>
    public const float DragThreshold = 12;

    /// <summary>Seconds of holding still that make a long press.</summary>
    public const float LongPressTime = 0.5f;

    // Canvas units that a press may slide and still click what it began on. To cancel a press, slide further.
    internal const float Slip = 80;

    private static readonly Press[] Fingers = [.. Enumerable.Range(0, 10).Select(static _ => new Press())];
    private static readonly PointerEvent Event = new();

    // Which nodes were asked about the present event: several that lie here can have the same parent, which is asked only once.
    private static readonly List<GameObject> Asked = [];
    private static readonly List<PointerHit> UnderWheel = [];
    private static readonly List<PointerReport> Reports = [];
    private static double usedAt;

    // The tree's version when it was last asked what lies under the mouse.
    private static long hoverVersion;
    private static PointerListener? lifted;

    /// <summary>Raised by any press, even when no node catches it, before the press reaches a node.</summary>
    public static event Action<PointerEvent>? WentDown;

    /// <summary>Raised by any turn of the wheel, in the same way.</summary>
    public static event Action<PointerEvent>? WheelTurned;

    /// <summary>Place of the first finger or mouse in pixels from the lower left.</summary>
    public static Vector2 ScreenPosition => Fingers[0].Pixel;

    /// <summary>Where that went down last. A finger that has been lifted since has no other place.</summary>
    public static Vector2 PressedPosition => Fingers[0].Start;

    /// <summary>False ignores a finger that goes down while another one is.</summary>
    public static bool MultiTouch { get; set; } = true;

    /// <summary>Where the fingers are, in pixels, while exactly two are down.</summary>
    public static (Vector2 First, Vector2 Second)? TwoFingers
    {
        get
        {
            var count = 0;
            var first = Vector2.Zero;
            var second = Vector2.Zero;
            foreach (var press in Fingers)
                if (press.IsDown)
                {
                    count++;
                    first = second;
                    second = press.Pixel;
                }
            return count == 2 ? (first, second) : null;
        }
    }

    /// <summary>How many presses there were so far, to tell whether two things came from the same one.</summary>
    public static int Presses { get; private set; }

    /// <summary>True while the first finger or the left button is down.</summary>
    public static bool IsDown => Fingers[0].IsDown;

    /// <summary>Seconds since the player last touched anything: mouse, finger, wheel or key.</summary>
    public static double Idle => IsDown ? 0 : Time.RealNow - usedAt;

    /// <summary>True while the mouse is over something that can be clicked: the window shows a hand.</summary>
    public static bool IsInvited { get; private set; }

    /// <summary>The node's listener, added when missing.</summary>
    public static PointerListener Listen(this GameObject node) => node.GetOrAdd<PointerListener>();

    /// <summary>
    /// Reported by the window, tools and tests: a finger goes down, moves or leaves, in pixels from the lower left.
    /// </summary>
    /// <param name="pixel">Where.</param>
    /// <param name="finger">Which one; the mouse is the first.</param>
    /// <param name="age">Seconds that have passed since.</param>
    public static void Down(Vector2 pixel, int finger = 0, float age = 0) =>
        Report(new(PointerReport.What.Down, pixel, Finger: finger, Age: age));

    /// <summary>The finger or mouse moved.</summary>
    public static void Move(Vector2 pixel, int finger = 0) => Report(new(PointerReport.What.Move, pixel, Finger: finger));

    /// <summary>The mouse left the window, or a lifted finger the glass.</summary>
    public static void Leave(int finger = 0) => Move(Press.Outside, finger);

    /// <summary>The finger left.</summary>
    public static void Up(Vector2 pixel, int finger = 0) => Report(new(PointerReport.What.Up, pixel, Finger: finger));

    /// <summary>Called when the window has lost its pointers: presses end without a click.</summary>
    public static void Cancel() => Report(new(PointerReport.What.Cancel, default));

    /// <summary>The wheel turned.</summary>
    public static void Wheel(Vector2 pixel, Vector2 steps) => Report(new(PointerReport.What.Wheel, pixel, steps));

    /// <summary>
    /// Where she has just tapped, the next tap does something else: turns another page, pays another time, closes what this one has
    /// opened. No tap so far was meant for that.
    /// </summary>
    public static void Guard() => Tapping.Forget();

    /// <summary>Whether a tap there would count now, and not be left over from something else.</summary>
    public static bool TakesTap(Vector2 pixel) => !Tapping.IsLeftOver(pixel, Time.Wall);

    /// <summary>The node that would handle an event of that kind at a place; null when none would.</summary>
    public static GameObject? NodeAt(Vector2 pixel, PointerKind kind = PointerKind.Click) =>
        HandlerOf(HitTest.First(pixel).Node, kind)?.Node;

    /// <summary>All nodes that catch pointers at a place, front to back.</summary>
    public static List<GameObject> NodesAt(Vector2 pixel)
    {
        var hits = new List<PointerHit>();
        HitTest.All(pixel, hits);
        return [.. hits.Select(static hit => hit.Node!).Distinct()];
    }

    internal static void Report(in PointerReport report) => Reports.Add(report);

    /// <summary>The input step of a frame.</summary>
    internal static void RunEvents()
    {
        // Reports that a handler adds wait for the next frame.
        var count = Reports.Count;
        for (var i = 0; i < count; i++)
            Take(Reports[i]);
        Reports.RemoveRange(0, count);

        for (var i = 0; i < Fingers.Length; i++)
        {
            var press = Fingers[i];
            if (!press.IsDown || press.IsLeftOver || press.Moved || press.Held || Time.RealNow - press.HeldSince < LongPressTime)
                continue;
            press.Held = true;
            var taker = Ask(PointerKind.LongPress, i, press.Under);
            press.LongPressed = taker.Node is not null;
            press.Taken |= press.LongPressed;
        }
        if (count > 0)
            usedAt = Time.RealNow;
        if (count > 0 || hoverVersion != Root.Version)
            Hover();
    }

    private static void Take(in PointerReport report)
    {
        if (report.Finger >= Fingers.Length)
            return;
        var press = Fingers[report.Finger];
        switch (report.Kind)
        {
            case PointerReport.What.Down:
                Begin(press, report);
                break;
            case PointerReport.What.Move:
                Follow(press, report);
                break;
            case PointerReport.What.Up:
                End(press, report, click: true);
                break;
            case PointerReport.What.Cancel:
                for (var i = 0; i < Fingers.Length; i++)
                    End(Fingers[i], new(report.Kind, Fingers[i].Pixel, Finger: i), click: false);
                break;
            case PointerReport.What.Wheel:
                press.Pixel = report.Pixel;
                HitTest.All(report.Pixel, UnderWheel);
                Fill(PointerKind.Wheel, report.Finger, UnderWheel.Count > 0 ? UnderWheel[0] : default, report.Steps);
                WheelTurned.Run(Event);
                Ask(PointerKind.Wheel, report.Finger, UnderWheel, report.Steps);
                break;
            case PointerReport.What.Key:
                Keys.TellPressed(report.Text);
                break;
            case PointerReport.What.Text:
                Keys.TellTyped(report.Text);
                break;
        }
    }

    private static void Begin(Press press, in PointerReport report)
    {
        if (press.IsDown)
            End(press, report, click: false);
        if (!MultiTouch && Array.Exists(Fingers, static other => other.IsDown))
            return;
        press.Pixel = report.Pixel;
        press.Start = report.Pixel;
        press.HeldSince = Time.RealNow;
        press.DownAt = Time.Wall - report.Age;
        press.IsDown = true;
        press.Moved = false;
        press.Held = false;
        press.LongPressed = false;
        press.Taken = false;
        press.Released = false;
        press.Dragged = default;
        Presses++;
        Hover();
        HitTest.All(report.Pixel, press.Under);
        press.IsLeftOver = Tapping.Note(press.Pixel, press.DownAt);
        Fill(PointerKind.Down, report.Finger, press.Under.Count > 0 ? press.Under[0] : default, default);
        WentDown.Run(Event);
        Ask(PointerKind.Down, report.Finger, press.Under);
    }

    private static void Follow(Press press, in PointerReport report)
    {
        var way = report.Pixel - press.Pixel;
        if (way == Vector2.Zero)
            return;
        press.Pixel = report.Pixel;
        if (!press.IsDown)
            return;
        if (!press.Moved)
        {
            way = report.Pixel - press.Start;
            if (way.Length() < DragThreshold * Screen.PixelsPerUnit)
                return;
            press.Moved = true;
            // The first drag event has the whole way since the press, so that a dragged node stays under the finger.
            press.Dragged = Ask(PointerKind.BeginDrag, report.Finger, press.Under, way);
            if (press.Dragged.Node is not null)
            {
                press.Taken = true;
                if (HandlerOf(press.Under[0].Node, PointerKind.Up)?.Node != press.Dragged.Node)
                    Release(press, report.Finger);
            }
        }
        Tell(PointerKind.Drag, report.Finger, press.Dragged, way);
    }

    private static void End(Press press, in PointerReport report, bool click)
    {
        if (!press.IsDown)
            return;
        if (click)
            Follow(press, report);
        press.IsDown = false;
        Release(press, report.Finger);
        if (click && !press.IsLeftOver && (!press.Taken || HasSlidAcross(press)) && StillOver(press))
            Ask(PointerKind.Click, report.Finger, press.Under);
        Tell(PointerKind.EndDrag, report.Finger, press.Dragged, default);
        press.Dragged = default;
        press.IsLeftOver = false;
        press.Under.Clear();
    }

    /// <summary>
    /// Whether a list took the press as a drag but could not scroll that way: the player may still mean a button in it.
    /// </summary>
    private static bool HasSlidAcross(Press press) =>
        !press.LongPressed && press.Dragged.Node?.Get<UI.ScrollView>() is { HasScrolled: false } && IsSlip(press);

    private static bool IsSlip(Press press) => Vector2.Distance(press.Pixel, press.Start) < Slip * Screen.PixelsPerUnit;

    /// <summary>Sent once: at the end, or when a list takes the press away from the button in it.</summary>
    private static void Release(Press press, int finger)
    {
        if (press.Released)
            return;
        press.Released = true;
        Ask(PointerKind.Up, finger, press.Under);
    }

    /// <summary>A button that sinks under the finger still clicks; a button that a new node covers does not.</summary>
    private static bool StillOver(Press press)
    {
        if (press.Under.Count == 0)
            return false;
        var front = HitTest.First(press.Pixel).Node;
        if (!press.Moved && (front is null || WasUnder(press, front)))
            return true;
        var pressed = HandlerOf(press.Under[0].Node, PointerKind.Click);
        if (pressed is null)
            return false;
        var now = HandlerOf(front, PointerKind.Click);
        if (now == pressed)
            return true;
        // The press has slipped over the button's edge. It still counts, unless the button is careful or has moved, or another one
        // lies here.
        return now?.Node.Get<UI.Button>() is null
            && pressed.Node.Get<UI.Button>() is not { Careful: true }
            && IsSlip(press)
            && HandlerOf(HitTest.First(press.Start).Node, PointerKind.Click) == pressed;
    }

    private static bool WasUnder(Press press, GameObject node)
    {
        foreach (var hit in press.Under)
            if (hit.Node == node)
                return true;
        return false;
    }

    /// <summary>Follows the mouse, also when it rests and a node moves under it.</summary>
    private static void Hover()
    {
        var press = Fingers[0];
        var front = press.Pixel == Press.Outside ? default : HitTest.First(press.Pixel);
        var now = new PointerHit(HandlerOf(front.Node, PointerKind.Enter)?.Node, front.Camera);
        var before = press.Hovered;
        if (now.Node != before.Node)
        {
            press.Hovered = now;
            Tell(PointerKind.Exit, 0, before, default);
            Tell(PointerKind.Enter, 0, now, default);
        }
        Invite(front, press);
        hoverVersion = Root.Version;
    }

    /// <summary>Shows on the node under the mouse that it can be clicked.</summary>
    private static void Invite(in PointerHit front, Press press)
    {
        var next = press is { IsDown: true, Taken: true } ? null : HandlerOf(front.Node, PointerKind.Click);
        if (next is not null && (!next.LooksClickable || IsFrozen(next.Node)))
            next = null;
        var invites = front.Node?.Get<PointerListener>()?.Invites;
        IsInvited = invites is null
            ? next is not null
            : !IsFrozen(front.Node!) && invites(front.Camera!.ScreenToCanvas(press.Pixel));
        if (next == lifted)
            return;
        lifted?.Lift(false);
        lifted = next;
        next?.Lift(true);
    }

    /// <summary>
    /// Offers the event to the nodes at this place, front to back, until one handles it without passing it on; returns that one.
    /// </summary>
    private static PointerHit Ask(PointerKind kind, int finger, List<PointerHit> under, Vector2 way = default)
    {
        Asked.Clear();
        for (var i = 0; i < under.Count; i++)
        {
            var handler = HandlerOf(under[i].Node, kind, Asked, out var wasAsked);
            // A node without a listener for this keeps the event from those behind. One whose listeners have passed it on doesn't.
            if (handler is null)
            {
                if (wasAsked)
                    continue;
                return default;
            }
            Asked.Add(handler.Node);
            if (IsFrozen(handler.Node))
                return default;
            Fill(kind, finger, under[i], way);
            handler.For(kind).Run(Event);
            if (!Event.IsPassedOn)
                return new PointerHit(handler.Node, under[i].Camera);
        }
        return default;
    }

    private static void Tell(PointerKind kind, int finger, in PointerHit hit, Vector2 way)
    {
        if (!hit.Node || hit.Node.Get<PointerListener>() is not { IsRunning: true } listener)
            return;
        Fill(kind, finger, hit, way);
        listener.For(kind).Run(Event);
    }

    /// <summary>The nearest listener for a kind on the node or above it.</summary>
    private static PointerListener? HandlerOf(GameObject? node, PointerKind kind) => HandlerOf(node, kind, null, out _);

    /// <summary>The nearest listener for a kind on the node or above it that was not asked yet.</summary>
    private static PointerListener? HandlerOf(GameObject? node, PointerKind kind, List<GameObject>? asked, out bool wasAsked)
    {
        wasAsked = false;
        for (; node; node = node.Parent)
        {
            if (node.Get<PointerListener>() is not { IsRunning: true } listener || !listener.Handles(kind))
                continue;
            if (asked is null || !asked.Contains(node))
                return listener;
            wasAsked = true;
        }
        return null;
    }

    internal static bool IsFrozen(GameObject node)
    {
        for (var above = node; above is not null; above = above.Parent)
            if (above.Get<UI.Group>() is { Interactable: false, IsRunning: true })
                return true;
        return false;
    }

    private static void Fill(PointerKind kind, int finger, in PointerHit hit, Vector2 way)
    {
        var press = Fingers[finger];
        var camera = hit.Camera ?? Camera.Interface;
        Event.Renew();
        Event.Kind = kind;
        Event.Target = hit.Node;
        Event.Finger = finger;
        Event.ScreenPosition = press.Pixel;
        Event.Position = camera.ScreenToCanvas(press.Pixel);
        Event.PressPosition = camera.ScreenToCanvas(press.Start);
        Event.PressedPixel = press.Start;
        Event.IsLeftOver = press.IsLeftOver;
        Event.PressTime = (float)(Time.RealNow - press.HeldSince);
        Event.Delta = kind == PointerKind.Wheel ? way : way / (camera.Zoom * Screen.PixelsPerUnit);
    }

    internal static void Reset()
    {
        foreach (var press in Fingers)
        {
            press.Under.Clear();
            press.IsDown = false;
            press.Pixel = Press.Outside;
            press.Dragged = default;
            press.Hovered = default;
        }
        Reports.Clear();
        usedAt = 0;
        MultiTouch = true;
        WentDown = null;
        WheelTurned = null;
        lifted = null;
        IsInvited = false;
        Tapping.Reset();
        Keys.Reset();
    }
}
