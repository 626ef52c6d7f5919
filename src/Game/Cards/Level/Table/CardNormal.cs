using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;

namespace Game.Cards.Level;

/// <summary>
/// One card on the screen. It is told where to rest and what to show, and moves there by itself. A new order replaces the one
/// under way.
/// </summary>
internal sealed class CardNormal : Component
{
    /// <summary>The share of a turn at which the card stands on its edge. From then on its other side is seen.</summary>
    private const float OnEdge = 0.5f;

    private GameObject body = null!;
    private GameObject face = null!;
    private GameObject mark = null!;
    private GameObject shadow = null!;
    private GameObject gold = null!;
    private GameObject alarm = null!;
    private Image picture = null!;
    private Image over = null!;
    private Image light = null!;
    private Image trail = null!;
    private Label count = null!;

    // The flight under way, and the seconds since it began: below 0 it still waits. After a first stop it goes on by another.
    private CardFlight? flight;
    private CardFlight? onward;
    private CardPose from;
    private CardPose stop;
    private CardPose to;
    private float flown;
    private float pace = 1;
    private GameObject? flightParent;

    // How far the card has risen on its arc, from 0 to 1, and how far the mouse has lifted it.
    private float height;
    private float raised;

    // The look of now and the one to come. A card turns over to another side: "turned" is how much of that is done, and below 0
    // it still waits.
    private CardLook shown;
    private CardLook next;
    private float turned;
    private bool isTurning;
    private double faceSince;

    public Card Card { get; private set; } = null!;

    /// <summary>Where the rules had the card when it was arranged last.</summary>
    public CardPlace Place { get; set; }

    /// <summary>Where the card rests, or will rest when it has landed.</summary>
    public CardPose Pose => to;

    /// <summary>The look of the card, or the one that it will have when it has turned.</summary>
    public CardLook Look => next;

    /// <summary>Whether its face is shown already.</summary>
    public bool IsFaceUp => shown.FaceUp;

    /// <summary>Whether its face has been in sight for so many seconds. She sees no faster when the game hurries.</summary>
    public bool IsSeenFor(float seconds) => shown.Face == next.Face && Time.RealNow >= faceSince + seconds;

    public bool IsMoving => flight is not null || isTurning;

    /// <summary>Seconds until it sets out on its flight.</summary>
    public float SetsOutAfter => flight is null ? 0 : Math.Max(-flown, 0);

    /// <summary>Seconds from now at which its next change begins; used up by the next arrangement.</summary>
    public float Cue { get; set; }

    /// <summary>The flight of its next change, if not the usual one for the way.</summary>
    public CardFlight? CueFlight { get; set; }

    /// <summary>
    /// Where the card flies before it disappears, on the canvas, and its scale there; used up by the next arrangement.
    /// </summary>
    public (Vector2 At, float Scale)? CueExit { get; set; }

    // Whether the picture of the card has its shadow on the table. Padlocks hang, the pile lies on a plate, and the fan of the stock
    // has one shadow for all its cards.
    private bool LiesOnTable => !IsMoving && shown.Kind.Use != CardUse.Hangs && Place is not (CardPlace.Pile or CardPlace.Stock);

    // Whether the card has a shadow while it moves. Cards thrown off the table are too high for one, and cards that close up with
    // the fan share its shadow.
    private bool HasShadowBelow =>
        IsMoving
        && shown.Kind.Use != CardUse.Hangs
        && flight is not { IsThrown: true, Touch: "" }
        && !(Place == CardPlace.Stock && flight == LevelFeel.Slide);

    protected override void Awake()
    {
        body = Node.Find("Body")!;
        shadow = Node.Find("Shadow")!;
        face = body.Find("Face")!;
        mark = face.Find("Mark")!;
        gold = face.Find("Gold")!;
        alarm = face.Find("Alarm")!;
        picture = face.Find<Image>("Picture")!;
        light = face.Find<Image>("Light")!;
        trail = Node.Find<Image>("Trail")!;
        over = mark.Find<Image>("Over")!;
        count = mark.Find<Label>("Count")!;
    }

    /// <summary>Forgets the cue, because the change that it was for has begun.</summary>
    public void EndCue()
    {
        Cue = 0;
        CueFlight = null;
        CueExit = null;
    }

    /// <summary>Sets the view up for a card that lies somewhere already.</summary>
    public void Take(Card card, CardPose pose, in CardLook look)
    {
        Card = card;
        Place = card.Place;
        EndCue();
        EndFading();
        flight = null;
        isTurning = false;
        shown = look;
        next = look;
        faceSince = Time.RealNow;
        to = pose;
        body.Active = true;
        body.Scale = Vector2.One;
        body.Position = Vector2.Zero;
        body.Rotation = 0;
        count.Node.Scale = Vector2.One;
        face.KillTweens();
        picture.Node.KillTweens();
        SetAlpha(look.Dim ? LevelFeel.Faint : 1);
        Raise(0);
        IsEdgeOnly = false;
        mark.Scale = Vector2.One;
        Rest(pose);
        Paint();
    }

    /// <summary>Lies at a place at once.</summary>
    public void Put(CardPose pose)
    {
        flight = null;
        to = pose;
        Rest(pose);
    }

    /// <summary>Its place has moved: lies there at once, or goes on flying there.</summary>
    public void Shift(CardPose pose)
    {
        if (stop == to)
            stop = pose;
        to = pose;
        if (flight is null)
            Rest(pose);
    }

    /// <summary>
    /// Flies to a place; it starts from wherever it is by then, and a new card cannot be seen before. The place can be below
    /// another node, which takes the card over when it starts.
    /// </summary>
    public void FlyTo(CardPose pose, CardFlight how, float delay, bool isNew, GameObject? over)
    {
        flightParent = over;
        body.Active = !isNew || delay <= 0;
        IsEdgeOnly = false;
        EndFading();
        var wasLying = !IsMoving;
        to = pose;
        var parent = over ?? Node.Parent!;
        var scale = Node.CanvasScale.X / parent.CanvasScale.X;
        stop = how.Via is { } via ? new CardPose(parent.FromCanvas(via.At), pose.Angle, scale) : pose;
        flight = how.Via?.How ?? how;
        onward = how.Via is null ? null : how;
        flown = -delay;
        pace = 1;
        // The picture of a lying card has its shadow in it, that of a moving one has not.
        if (wasLying)
            Paint();
    }

    /// <summary>The player goes on playing: a struck card that still burns over the table does so faster.</summary>
    public void HurryOn()
    {
        if (flight is { Fades: true } && flown > 0)
            pace = LevelFeel.Hurry;
    }

    /// <summary>Shows another look: the card turns over when the side changes, else the picture is replaced.</summary>
    public void Show(in CardLook look, float delay)
    {
        if (look == next)
            return;
        var waitsToLieFree = isTurning && !shown.FaceUp && next.FaceUp && look.FaceUp && Card.Place == CardPlace.Layout;
        next = look;
        if (!IsOtherSide(look) && !isTurning && delay <= 0)
        {
            ShowNext();
            return;
        }
        // The turn under way takes the new look along, and so does one that waits until the card lies free.
        if (isTurning && (turned > 0 || waitsToLieFree))
            return;
        var wasLying = !IsMoving;
        isTurning = true;
        turned = -delay / LevelFeel.TurnOver;
        if (wasLying)
            Paint();
    }

    /// <summary>Turns over at once if it was to do so later.</summary>
    public void TurnNow()
    {
        if (isTurning)
            turned = Math.Max(turned, 0);
    }

    /// <summary>Shows a zero until its next look is due.</summary>
    public void RunOut()
    {
        if (!isTurning)
            return;
        shown = shown with { Count = 0 };
        Paint();
    }

    /// <summary>Its countdown goes on: shows at once the number that was to come a little later.</summary>
    public void CatchUp()
    {
        // After a stroke it begins anew, and that waits for the storm.
        if (!isTurning || turned >= 0 || next.Count >= Card.Data.CardParam)
            return;
        shown = shown with { Count = next.Count };
        Paint();
    }

    /// <summary>Draws only the edge that looks out from under the next card of the fan.</summary>
    public bool IsEdgeOnly
    {
        set
        {
            picture.Mode = value ? ImageMode.Filled : ImageMode.Auto;
            picture.Fill = value ? 0.27f : 1;
        }
    }

    /// <summary>Draws the player's attention to the card's mark.</summary>
    public void Pulse()
    {
        if (!over.Node.Active || count.Node.HasTweens())
            return;
        if (!alarm.Active)
            mark.PunchScale(0.22f, 0.3f, 2);
        count.Node.PunchScale(0.3f, 0.3f, 2);
    }

    /// <summary>Lifts and lights the card under the mouse, or lays it down again.</summary>
    public void Hover(bool on)
    {
        face.KillTweens();
        Tweens.Number(raised, on ? 1 : 0, LevelFeel.HoverFor, Raise, face);
    }

    /// <summary>Shakes the card: it does not fit.</summary>
    public void Refuse()
    {
        if (body.HasTweens())
            return;
        Tweens
            .Number(
                0,
                1,
                LevelFeel.ShakeFor,
                share =>
                {
                    var swing = share >= 1 ? 0 : MathF.Sin(share * MathF.PI * 10) * (1 - share);
                    body.Position = new Vector2(LevelFeel.ShakeBy * swing, 0);
                    body.Scale = new Vector2(1 + LevelFeel.ShakeGrow * swing);
                },
                body
            )
            .SetEase(Ease.Linear);
    }

    /// <summary>Swells and trembles once, to say that the card could have been played.</summary>
    public void Beckon()
    {
        if (body.HasTweens())
            return;
        Tweens
            .Number(
                0,
                1,
                0.9f,
                share =>
                {
                    var swing = share >= 1 ? 0 : MathF.Sin(share * MathF.PI);
                    body.Scale = new Vector2(1 + 0.07f * swing);
                    body.Rotation = MathF.Sin(share * MathF.PI * 6) * 3.5f * swing;
                },
                body
            )
            .SetEase(Ease.Linear);
    }

    /// <summary>Goes on with what is under way; false once it rests.</summary>
    public bool Tick(float dt)
    {
        if (flight is not null)
            Fly(dt);
        if (isTurning)
            TurnOver(dt);
        if (!IsMoving)
            Paint();
        return IsMoving;
    }

    /// <summary>Paints again, as after a change of the window's size.</summary>
    public void Paint()
    {
        shadow.Active = HasShadowBelow;
        picture.Sprite = LiesOnTable ? CardFaces.Lying(shown) : CardFaces.Of(shown);
        picture.SetNativeSize();
        picture.Node.Position = LiesOnTable ? CardFaces.LyingAt : Vector2.Zero;
        over.Sprite = CardFaces.MarkOf(shown);
        over.Node.Active = over.Sprite is not null;
        var number = CardFaces.NumberOf(shown);
        count.Node.Active = number is not null;
        if (number is { } written)
        {
            count.Text = written.Text;
            count.FontSize = shown.Count < 10 ? 48 : 40;
            count.Node.Anchored = written.At;
        }
        gold.Active = shown is { Type: CardType.JackPotCard, Marked: true };
        // The alarm makes the mark beat, and can end in the middle of a beat.
        if (alarm.Active && !shown.IsDue)
            mark.Scale = Vector2.One;
        alarm.Active = shown.IsDue;
    }

    private void Fly(float dt)
    {
        var before = flown;
        flown += dt * pace;
        if (flown <= 0)
            return;
        body.Active = true;
        if (flightParent is { } over)
            Node.SetParent(over, keepPlace: true);
        flightParent = null;
        if (before <= 0)
            from = new CardPose(Node.Position, Node.Rotation, Node.Scale.X);
        var how = flight!;
        var share = flown / how.Seconds;
        var touches = how.IsThrown ? 1 : LevelFeel.Touches;
        if (how.Touch.Length > 0 && share >= touches && before / how.Seconds < touches)
            AudioManager.Instance.PlaySound(how.Touch);
        if (share >= 1 && onward is not null)
        {
            Rest(stop);
            stop = to;
            flight = onward;
            onward = null;
            flown = 0;
            return;
        }
        // Only a card that grew on the way settles after it.
        var settles = how.Grow > 0 ? LevelFeel.Settle : 0;
        if (flown >= how.Seconds + settles)
        {
            EndFading();
            flight = null;
            Rest(to);
            return;
        }
        if (share >= 1)
        {
            // The card sinks a little as it lands.
            var give = MathF.Sin((flown - how.Seconds) / LevelFeel.Settle * MathF.PI);
            Rest(to);
            Node.Scale = new Vector2(to.Scale * (1 - LevelFeel.SettleBy * give));
            return;
        }
        var eased = how.IsThrown ? share : 1 - MathF.Pow(1 - share, 2.3f);
        height = 4 * eased * (1 - eased);
        var way = stop.At - from.At;
        var lean = how.Lean * (way.X > 0 ? -1 : 1);
        Node.Position = from.At + way * eased + new Vector2(0, how.Lift * height);
        Node.Rotation = from.Angle + (ShortWay(stop.Angle - from.Angle) - Spin(how)) * eased + lean * height;
        Node.Scale = new Vector2((from.Scale + (stop.Scale - from.Scale) * eased) * (1 + how.Grow * height));
        if (how.Fades)
            Node.GetOrAdd<Group>().Alpha = Math.Min(1, 1.3f * (1 - share));
        CastShadow();
        DrawTrail(how, way + new Vector2(0, how.Lift * (4 - 8 * eased)), eased);
    }

    // The trail points back along the way, and gets longer with it.
    private void DrawTrail(CardFlight how, Vector2 heading, float share)
    {
        trail.Node.Active = how.Trail.Length > 0;
        if (!trail.Node.Active)
            return;
        trail.Show(how.Trail);
        var back = heading + 2 * (Node.Position - from.At);
        trail.Node.Rotation = MathF.Atan2(back.Y, back.X) * 180 / MathF.PI - 90 - Node.Rotation;
        trail.Node.Scale = new Vector2(
            1.1f,
            Math.Min(how.TrailLength, Vector2.Distance(Node.Position, from.At) * 1.5f / trail.Node.Size.Y)
        );
        trail.Alpha = Math.Min(1, (1 - share) * 9);
    }

    private void Raise(float share)
    {
        raised = share;
        face.Position = new Vector2(0, LevelFeel.HoverBy * share);
        face.Scale = new Vector2(1 + LevelFeel.HoverGrow * share);
        light.Node.Active = share > 0;
        light.Alpha = share;
    }

    private void TurnOver(float dt)
    {
        var wasRising = turned < OnEdge;
        turned += dt / LevelFeel.TurnOver;
        if (turned <= 0)
            return;
        // While it turned, it may have been given a new look of the side that is seen.
        var hasRightSide = !IsOtherSide(next);
        var passesEdge = wasRising && turned >= OnEdge;
        if (hasRightSide || passesEdge)
            ShowNext();
        if (turned >= 1 || wasRising && hasRightSide)
            EndTurn();
        else
            DrawTurn();
    }

    private void EndTurn()
    {
        body.Scale = Vector2.One;
        body.Position = Vector2.Zero;
        turned = 0;
        // Told to show the other side when it was past its edge, it turns once more.
        isTurning = next != shown;
    }

    private void DrawTurn()
    {
        var edge = MathF.Abs(MathF.Cos(turned * MathF.PI));
        var lift = MathF.Sin(turned * MathF.PI);
        body.Scale = new Vector2(Math.Max(edge, 0.02f), 1 + 0.07f * lift);
        body.Position = new Vector2(0, 9 * lift);
        shadow.Scale = new Vector2(Math.Max(edge, 0.1f), 1);
    }

    private void ShowNext()
    {
        if (shown == next)
            return;
        if (shown.Dim != next.Dim)
            Fade(next.Dim);
        if (shown.Face != next.Face)
            faceSince = Time.RealNow;
        shown = next;
        Paint();
    }

    /// <summary>A card that cannot be reached is faint at once, and comes back slowly.</summary>
    private void Fade(bool isFaint)
    {
        picture.Node.KillTweens();
        if (isFaint)
            SetAlpha(LevelFeel.Faint);
        else
            Tweens.Number(picture.Alpha, 1, LevelFeel.ComesBack, SetAlpha, picture.Node);
    }

    private void SetAlpha(float alpha)
    {
        picture.Alpha = alpha;
        over.Alpha = alpha;
    }

    private void EndFading()
    {
        if (flight is { Fades: true })
            Node.GetOrAdd<Group>().Alpha = 1;
    }

    private void Rest(CardPose pose)
    {
        Node.Position = pose.At;
        Node.Rotation = pose.Angle;
        Node.Scale = new Vector2(pose.Scale);
        height = 0;
        trail.Node.Active = false;
        CastShadow();
    }

    // The higher the card, the further away and softer its shadow.
    private void CastShadow()
    {
        shadow.Position = new Vector2(6, -2 - 26 * height);
        shadow.Scale = new Vector2(1 + 0.08f * height);
    }

    // A card also turns when its value changes, so that the player notices it.
    private bool IsOtherSide(in CardLook look) => look.FaceUp != shown.FaceUp || look.FaceUp && look.Code != shown.Code;

    private static float ShortWay(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    // A card that leant to the left turns once more.
    private float Spin(CardFlight how) => 360 * (how.Turns + (from.Angle > 0 ? Math.Sign(how.Turns) : 0));
}
