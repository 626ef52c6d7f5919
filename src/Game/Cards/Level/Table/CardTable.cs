using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Cards.Skins;

namespace Game.Cards.Level;

/// <summary>
/// The cards on the screen, one view each. After every action <see cref="Arrange"/> sends each to where the rules have it; a cue
/// given before gives it a later start or another flight.
/// </summary>
internal sealed partial class CardTable
{
    public const string CardPath = "UI/CardPassUI/Prefabs/Card";

    // Dealt cards come from below the middle of the screen, where they lie sideways.
    private static readonly Vector2 DealFrom = new(0, -520);

    private readonly List<CardNormal> views = [];
    private readonly List<CardNormal> moving = [];
    private readonly LevelRopes ropes;
    private readonly LayoutEnds ends;
    private readonly GameObject layout;
    private readonly GameObject layoutCards;
    private readonly GameObject fence;
    private readonly GameObject stock;
    private readonly GameObject fanShadow;
    private readonly GameObject tray;
    private readonly GameObject pile;
    private readonly GameObject leaving;
    private readonly GameObject returning;
    private CardLevel level = null!;
    private int scrolledTo;

    // Where the layout lay since she aimed, if she taps now, with the moment in which it left there. A long one slides.
    private readonly Queue<(double LeftAt, float X)> slide = [];
    private float layoutX;
    private Vector2 sizeSeen;
    private float sameSizeFor;

    public CardTable(GameObject window, LevelEffects effects)
    {
        Node = window.Find("Table")!;
        layout = Node.Find("Layout")!;
        layoutCards = layout.Find("CardList")!;
        fence = layout.Find("PadLockList")!;
        returning = new GameObject("Returning", Node);
        stock = Node.Find("Hand/CardHandList")!;
        fanShadow = Node.Find("Hand/FanShadow")!;
        tray = Node.Find("Hand/StockTray")!;
        pile = Node.Find("Hand/SolitairePoint")!;
        leaving = Node.Find("Hand/SpecialCardList")!;
        ropes = new(window, effects);
        ends = new(window);
        Balloon = new(window, effects);
        aroundHand =
        [
            Node.Find("Hand")!,
            window.Find("BtnList/wildCardBtn")!,
            window.Find("BtnList/addCardBtn")!,
            window.Find("BubblePanel")!,
            window.Find("ContentPanel/RewardSlider")!,
            window.Find("ContentPanel/Streak")!,
            window.Find("Table/Praise")!,
        ];
        placesAroundHand = Array.ConvertAll(aroundHand, static node => node.Anchored);
    }

    public GameObject Node { get; }

    public GiftBalloon Balloon { get; }

    /// <summary>True while no card is on its way.</summary>
    public bool IsStill => moving.Count == 0;

    public void Open(CardLevel played)
    {
        level = played;
        CardSkinModel.Instance.BeforeEnterPass();
        WearSkins();
        Fit();
    }

    public void Clear()
    {
        ropes.Clear();
        foreach (var view in views)
            Pool.Give(view.Node);
        views.Clear();
        moving.Clear();
    }

    public CardNormal ViewOf(Card card) => views[card.Id];

    /// <summary>Whether a card fits, but either it or the open one has not been in sight for so many seconds.</summary>
    public bool HasUnseenFit(float seconds) =>
        level.Open is { } open
        && level.Cards.Any(card => level.CanPlay(card) && !(HasShown(card, seconds) && HasShown(open, seconds)));

    /// <summary>The node of a card; null for a card that has not joined the game yet.</summary>
    public GameObject? NodeOf(Card card) => card.Id < views.Count ? views[card.Id].Node : null;

    /// <summary>Where a card is on the canvas.</summary>
    public Vector2 PlaceOf(Card card) => ViewOf(card).Node.CanvasPosition;

    public void WearSkins()
    {
        var skins = CardSkinModel.Instance;
        var front = skins.WornOn(CardSkinType.Front)?.ResId ?? CardFaces.Front;
        // The back that everybody has gives way to the level's own.
        var back = skins.WornOn(CardSkinType.Back) is { UnlockType: not (int)CardSkinUnlockType.Original } own
            ? own.ResId
            : level.Pass.CardBgName;
        if (front == CardFaces.Front && back == CardFaces.Back)
            return;
        CardFaces.Front = front;
        CardFaces.Back = back;
        foreach (var view in views)
            view.Paint();
    }

    /// <summary>
    /// Begins a level: lets all cards fly in face down, though the rules have turned some already; a long layout slides in as a
    /// whole. Returns when the hand begins to come.
    /// </summary>
    public float Deal()
    {
        var next = 0f;
        scrolledTo = level.LayoutScroll;
        layout.Position = LayoutPlace;
        if (level.Pass.Layout.IsLong)
        {
            next = LevelFeel.SlideInAfter + LevelFeel.SlideBeforeHand;
            layout.Position += new Vector2(Screen.Canvas.X, 0);
            layout.MoveTo(LayoutPlace, LevelFeel.SlideIn).SetEase(Ease.OutQuad).SetDelay(LevelFeel.SlideInAfter);
        }
        ends.ShowBars(level);
        ends.PlaceSign(level);
        ends.ShowArrow(level);
        var cards = level.Cards;
        var handAfter = next;
        foreach (var card in cards)
        {
            AddView(card);
            if (card.Place is CardPlace.None or CardPlace.Gone)
                continue;
            if (DealCard(card, next))
                next += LevelFeel.DealEach;
            if (card.Place is not (CardPlace.Stock or CardPlace.Pile))
                handAfter = next;
        }
        return handAfter;
    }

    /// <summary>Ties the ropes, once all cards lie and the first have turned.</summary>
    public bool TieRopes()
    {
        foreach (var card in level.Cards)
            if (level.RopePartner(card) is { } partner && partner.Id > card.Id)
                ropes.Tie(ViewOf(card), ViewOf(partner));
        ropes.Show(level);
        return ropes.Any;
    }

    /// <summary>Lets a card fly in; false for one that is in its place already, or comes later.</summary>
    private bool DealCard(Card card, float delay)
    {
        var view = ViewOf(card);
        var look = CardLook.Of(level, card);
        // The open card comes with the stock, and turns afterwards.
        var isOpen = card.Place == CardPlace.Pile;
        var place = isOpen ? CardPlace.Stock : card.Place;
        var holder = isOpen ? stock : HolderOf(card);
        var pose = isOpen ? new CardPose(Vector2.Zero) : PoseOf(card);
        view.Node.SetParent(holder);
        view.Node.Active = true;
        // Padlocks hang in their place from the start, and say what opens them.
        if (place == CardPlace.Fence || level.Pass.Layout.IsLong && place != CardPlace.Stock)
        {
            view.Take(card, pose, look);
            return false;
        }
        look = look with { FaceUp = false, Code = -1 };
        view.Take(card, new CardPose(holder.FromCanvas(DealFrom), place == CardPlace.Stock ? -90 : 90), look);
        view.Place = place;
        if (card.Type == CardType.JackPotCard)
        {
            view.Node.Active = false;
            return false;
        }
        Send(view, pose, place == CardPlace.Stock ? LevelFeel.DealHand : LevelFeel.Deal, delay);
        return true;
    }

    /// <summary>
    /// Lets a card's next change begin later, by another flight, or lead off the table to a place on the canvas.
    /// </summary>
    public void Cue(Card card, float delay, CardFlight? how = null, (Vector2 At, float Scale)? exit = null)
    {
        var view = ViewOf(card);
        view.Cue = delay;
        view.CueFlight = how ?? view.CueFlight;
        view.CueExit = exit ?? view.CueExit;
    }

    /// <summary>
    /// Begins an action: cards that joined the game get their views, and buried cards that it may uncover are shown.
    /// </summary>
    public void Begin()
    {
        foreach (var view in moving)
            view.HurryOn();
        var cards = level.Cards;
        for (var i = 0; i < cards.Count; i++)
        {
            if (i == views.Count)
                AddView(cards[i]);
            // After an undo another card can have got this place in the list.
            else if (views[i].Card != cards[i])
                TakeView(views[i], cards[i]);
        }
        ShowBuried();
    }

    /// <summary>Lets a card that is new in the game come from a place on the canvas.</summary>
    public void ComeFrom(Card card, Vector2 at)
    {
        var view = ViewOf(card);
        view.Node.SetParent(leaving);
        view.Put(new CardPose(leaving.FromCanvas(at), 0, 0.4f));
    }

    /// <summary>Lets a new card of the stock come as the hand was dealt.</summary>
    public void ComeDealt(Card card)
    {
        var view = ViewOf(card);
        view.Node.SetParent(stock);
        view.Put(new CardPose(stock.FromCanvas(DealFrom), -90));
    }

    /// <summary>
    /// Sends every card to where the rules have it now, in the way its cue asks for or else as usual between the two places.
    /// </summary>
    /// <param name="after">When the last cards of the action begin to move.</param>
    /// <param name="isUndo">The action was taken back.</param>
    public void Arrange(float after, bool isUndo)
    {
        var cards = level.Cards;
        for (var i = 0; i < cards.Count; i++)
            Refresh(views[i], cards[i]);
        if (level.Stock.Count == 0 || level.State == LevelState.Won)
            fanShadow.Active = false;
        FitTray();
        // The shadow closes up with the fan, also while she plays on without a pause, and widens when new cards have landed.
        fanShadow.Scale = Vector2.Min(fanShadow.Scale, FanShade);
        if (isUndo)
            ShowBars();
        ends.PlaceSign(level);
        Scroll(after, isUndo);
        ropes.Show(level);
        Balloon.Show(level, isUndo);
    }

    /// <summary>Sends one card ahead of the others to where the rules have it.</summary>
    public void Turn(Card? card)
    {
        if (card is not null)
            Refresh(ViewOf(card), card);
    }

    private void Refresh(CardNormal view, Card card)
    {
        var isInGame = card.Place is not (CardPlace.Gone or CardPlace.None);
        if (card.Place != view.Place)
            Move(view, card);
        else if (isInGame && PoseOf(card) != view.Pose)
            Send(view, PoseOf(card), LevelFeel.Slide, view.Cue);
        var look = CardLook.Of(level, card);
        if (isInGame && look != view.Look)
        {
            view.Show(look, view.Cue);
            if (view.IsMoving && !moving.Contains(view))
                moving.Add(view);
        }
        view.EndCue();
    }

    /// <summary>Lets a card fly, whatever it did before.</summary>
    public void Send(CardNormal view, CardPose pose, CardFlight how, float delay, bool isNew = false, GameObject? over = null)
    {
        view.FlyTo(pose, how, delay, isNew, over);
        if (!moving.Contains(view))
            moving.Add(view);
    }

    /// <summary>Lets a card that was shown over the table slip in where it lies in the layout.</summary>
    public void SlipIn(Card card, CardFlight how)
    {
        var view = ViewOf(card);
        view.Node.SetParent(layoutCards, keepPlace: true);
        Sort(view, card);
        Send(view, PoseOf(card), how, 0);
    }

    /// <summary>Lets the remaining cards of the layout turn up and sink off the table, and all that are still on their way.</summary>
    public void Drop()
    {
        foreach (var card in level.Cards)
        {
            var view = ViewOf(card);
            if (card.Place != CardPlace.Layout && !view.IsMoving)
                continue;
            var delay = Host.Random.NextSingle();
            Send(view, view.Pose with { At = view.Pose.At + new Vector2(0, -700) }, LevelFeel.Drop, delay);
            view.Show(CardLook.Of(level, card), delay);
        }
    }

    /// <summary>Puts the bars of the padlocks where the rules have them now.</summary>
    public void ShowBars() => ends.ShowBars(level);

    /// <summary>A rope twangs when one of its cards turns up.</summary>
    public void PluckRope(Card turned) => ropes.Pluck(turned);

    public void Tick(float dt)
    {
        if (fittedTo != Screen.Canvas)
            Fit();
        if (CardFaces.AreStale && HasItsSize(dt))
        {
            CardFaces.Renew();
            foreach (var view in views)
                view.Paint();
        }
        NoteSlide();
        if (moving.Count == 0)
            return;
        // An undo may scroll the layout back under the cards that return to it.
        if (returning.Children.Count > 0)
            CoverLayout(returning);
        var before = moving.Count;
        for (var i = before - 1; i >= 0; i--)
        {
            var view = moving[i];
            if (view.Tick(dt))
                continue;
            moving.RemoveAt(i);
            if (view.Node.Parent == returning)
            {
                view.Node.SetParent(layoutCards);
                Sort(view, view.Card);
            }
            if (view.Place is CardPlace.Gone or CardPlace.None)
                view.Node.Active = false;
        }
        if (moving.Count < before)
            ropes.HideLoose(level);
        if (level.State == LevelState.Won)
            return;
        if (moving.Count < before)
            HidePile();
        if (moving.Count == 0)
            HideFan();
    }

    /// <summary>False while the window is being resized: making all faces anew in each frame would be slow.</summary>
    private bool HasItsSize(float dt)
    {
        sameSizeFor = sizeSeen == Screen.Size ? sameSizeFor + dt : 0;
        sizeSeen = Screen.Size;
        return sameSizeFor > 0.15f;
    }

    private bool HasShown(Card card, float seconds) =>
        ViewOf(card).IsSeenFor(seconds) && !(card.Place == CardPlace.Bubble && Balloon.IsOnItsWay);

    private void NoteSlide()
    {
        if (layoutX != layout.Position.X)
            slide.Enqueue((Time.RealNow, layoutX));
        layoutX = layout.Position.X;
        while (slide.TryPeek(out var first) && first.LeftAt < Time.RealNow - LevelFeel.AimFor)
            slide.Dequeue();
    }

    private void Scroll(float after, bool isUndo)
    {
        if (scrolledTo == level.LayoutScroll)
        {
            // A shovel can bring the end nearer.
            if (!layout.HasTweens())
                ends.ShowArrow(level);
            return;
        }
        var seconds = Math.Abs(level.LayoutScroll - scrolledTo) / LevelFeel.ScrollSpeed / (isUndo ? 2 : 1);
        scrolledTo = level.LayoutScroll;
        layout.KillTweens();
        layout.MoveTo(LayoutPlace, seconds).SetDelay(isUndo ? 0 : after).OnComplete(() => ends.ShowArrow(level));
    }

    private void Move(CardNormal view, Card card)
    {
        var was = view.Place;
        var node = view.Node;
        view.Place = card.Place;
        if (card.Place is CardPlace.Gone or CardPlace.None)
        {
            if (!node.Active)
                return;
            // The gift balloon takes its cards down with it.
            if (was == CardPlace.Bubble)
            {
                Send(view, view.Pose, LevelFeel.Sink, 0);
                return;
            }
            var (at, scale) = view.CueExit is { } exit
                ? (leaving.FromCanvas(exit.At), exit.Scale)
                : (leaving.FromCanvas(node.CanvasPosition), 0);
            // Until it leaves it lies between the others, and its rope can be seen.
            if (was is not (CardPlace.Layout or CardPlace.Fence))
            {
                node.SetParent(leaving, keepPlace: true);
                if (view.Cue > 0)
                    node.SetFirst();
            }
            Send(view, new CardPose(at, node.Rotation, scale), view.CueFlight ?? LevelFeel.Leave, view.Cue, over: leaving);
            return;
        }
        var pose = PoseOf(card);
        node.Active = true;
        // It also brings them up.
        if (was == CardPlace.None && card.Place == CardPlace.Bubble)
        {
            node.SetParent(HolderOf(card));
            view.Put(pose);
            return;
        }
        // A card that returns from the pile to the layout flies over all others, because a playable card has none on it.
        var comesBack = was == CardPlace.Pile && card.Place == CardPlace.Layout;
        if (comesBack)
            CoverLayout(returning);
        node.SetParent(comesBack ? returning : HolderOf(card), keepPlace: true);
        // A card that had shrunk to nothing grows again from a trace of itself.
        if (node.Scale.X < 0.02f)
            node.Scale = new Vector2(0.02f);
        if (!comesBack)
            Sort(view, card);
        Send(view, pose, view.CueFlight ?? FlightBetween(was, card.Place), view.Cue, isNew: was == CardPlace.None);
    }

    /// <summary>Lays a node over the table that counts places as the layout does.</summary>
    private void CoverLayout(GameObject node)
    {
        node.SetParent(layoutCards);
        node.Position = Vector2.Zero;
        node.Rotation = 0;
        node.Scale = Vector2.One;
        node.SetParent(Node, keepPlace: true);
    }

    private static CardFlight FlightBetween(CardPlace from, CardPlace to) =>
        (from, to) switch
        {
            (CardPlace.Layout or CardPlace.Bubble, CardPlace.Pile) => LevelFeel.Play,
            (CardPlace.Stock, CardPlace.Pile) => LevelFeel.Turn,
            _ => LevelFeel.Back,
        };

    private void AddView(Card card)
    {
        var node = Pool.Take(CardPath, leaving)!;
        var view = node.GetOrAdd<CardNormal>();
        views.Add(view);
        TakeView(view, card);
    }

    private void TakeView(CardNormal view, Card card)
    {
        view.Node.Name = $"Card{card.Id}";
        view.Take(card, new CardPose(Vector2.Zero), CardLook.Of(level, card));
        view.Place = CardPlace.None;
        view.Node.Active = false;
    }
}
