using Engine;
using Game.Cards.Rules;
using Game.Cards.Skins;

namespace Game.Cards.Level;

// The cards on the screen: one view each, arranged after every action as the rules have them.
public sealed partial class CardPassWindows
{
    private const string CardPath = "UI/CardPassUI/Prefabs/Card";

    private readonly List<CardNormal> views = [];
    private readonly List<CardNormal> moving = [];
    private GameObject table = null!;
    private GameObject layout = null!;
    private GameObject cardList = null!;
    private GameObject padLockList = null!;
    private GameObject cardHandList = null!;
    private GameObject solitairePoint = null!;
    private GameObject leaving = null!;
    private GameObject returning = null!;
    private Vector2 sizeSeen;
    private float sameSizeFor;

    /// <summary>True while no card is on its way.</summary>
    public bool IsStill => moving.Count == 0;

    /// <summary>What a card is shown as.</summary>
    internal CardNormal ViewOf(Card card) => views[card.Id];

    private void AwakeCards()
    {
        table = GetItem("Table");
        layout = GetItem("Table/Layout");
        cardList = GetItem("Table/Layout/CardList");
        padLockList = GetItem("Table/Layout/PadLockList");
        returning = new GameObject("Returning", table);
        cardHandList = GetItem("Table/Hand/CardHandList");
        solitairePoint = GetItem("Table/Hand/SolitairePoint");
        leaving = GetItem("Table/Hand/SpecialCardList");
        effectRoot = GetItem("JackPotFlyParent");
        AwakeRoom();
        AwakeAreas();
        AwakeRopes();
        AwakeBubble();
        AwakeBoosters();
        AwakeTaps();
        AddEvent(Frame.EventEnum.OnCardSkinUpdate, _ => WearSkins());
    }

    private void OpenCards()
    {
        CardSkinModel.Instance.BeforeEnterPass();
        WearSkins();
        FitTable();
    }

    private void WearSkins()
    {
        var worn = CardSkinModel.Instance.GetCurrentSkinConfigs();
        var skins = (worn[0]?.ResId ?? CardFaces.Front, worn[1]?.ResId ?? Pass.CardBgName);
        if (skins == (CardFaces.Front, CardFaces.Back))
            return;
        (CardFaces.Front, CardFaces.Back) = skins;
        foreach (var view in views)
            view.Paint();
    }

    private void CloseCards()
    {
        CloseRopes();
        foreach (var view in views)
            Pool.Give(view.Node);
        views.Clear();
        moving.Clear();
    }

    private void MoveCards(float dt)
    {
        if (fittedTo != Engine.Screen.Canvas)
            FitTable();
        if (CardFaces.AreStale && HasItsSize(dt))
        {
            CardFaces.Renew();
            foreach (var view in views)
                view.Paint();
        }
        if (moving.Count == 0)
            return;
        for (var i = moving.Count - 1; i >= 0; i--)
        {
            var view = moving[i];
            if (view.Tick(dt))
                continue;
            moving.RemoveAt(i);
            if (view.Node.Parent == returning)
            {
                view.Node.SetParent(cardList);
                Sort(view, view.Card);
            }
            if (view.Place is CardPlace.Gone or CardPlace.None)
                view.Node.Active = false;
        }
        if (moving.Count == 0 && level.State != LevelState.Won)
            HideBuried();
    }

    /// <summary>
    /// False while somebody still draws the window larger or smaller: all faces anew in each frame would make it jerk.
    /// </summary>
    private bool HasItsSize(float dt)
    {
        sameSizeFor = sizeSeen == Engine.Screen.Size ? sameSizeFor + dt : 0;
        sizeSeen = Engine.Screen.Size;
        return sameSizeFor > 0.15f;
    }

    /// <summary>
    /// Sends every card to where the rules have it now, in the way its cue asks for or else as usual between the two places.
    /// </summary>
    private void Arrange()
    {
        var cards = level.Cards;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            var view = views[i];
            // Cards left over at a win turn into coins.
            if (level.State == LevelState.Won && card.Place == CardPlace.Stock)
                continue;
            var look = CardLook.Of(level, card);
            if (card.Place != view.Place)
                Move(view, card);
            else if (card.Place is not (CardPlace.Gone or CardPlace.None) && PoseOf(card) is var pose && pose != view.Pose)
                Start(view, pose, LevelFeel.Slide, view.Cue);
            if (look != view.Look && card.Place is not (CardPlace.Gone or CardPlace.None))
            {
                view.Show(look, view.Cue);
                if (view.IsMoving && !moving.Contains(view))
                    moving.Add(view);
            }
            (view.Cue, view.CueFlight, view.CueExit) = (0, null, null);
        }
        ArrangeAreas();
        ShowRopes();
        ShowBubble();
    }

    private void Move(CardNormal view, Card card)
    {
        var (was, node) = (view.Place, view.Node);
        view.Place = card.Place;
        if (card.Place is CardPlace.Gone or CardPlace.None)
        {
            if (!node.Active)
                return;
            node.SetParent(leaving, keepPlace: true);
            // What still lies there stays below what flies.
            if (view.Cue > 0)
                node.SetFirst();
            var (at, scale) = view.CueExit is { } exit ? (leaving.FromCanvas(exit.At), exit.Scale) : (node.Position, 0);
            Start(view, new CardPose(at, node.Rotation, scale), view.CueFlight ?? LevelFeel.Leave, view.Cue);
            return;
        }
        var pose = PoseOf(card);
        node.Active = true;
        // Nothing lies on a card that could be played: it comes back over all others, hand included.
        var comesBack = (was, card.Place) == (CardPlace.Pile, CardPlace.Layout);
        if (comesBack)
            CoverLayout(returning);
        node.SetParent(comesBack ? returning : HolderOf(card), keepPlace: true);
        if (node.Scale.X < 0.02f)
            node.Scale = new Vector2(0.02f);
        if (!comesBack)
            Sort(view, card);
        Start(view, pose, view.CueFlight ?? FlightBetween(was, card.Place), view.Cue, isNew: was == CardPlace.None);
    }

    private void Start(CardNormal view, CardPose pose, CardFlight how, float delay, bool isNew = false)
    {
        view.FlyTo(pose, how, delay, isNew);
        if (!moving.Contains(view))
            moving.Add(view);
    }

    /// <summary>Lays a node over the table that counts places as the layout does.</summary>
    private void CoverLayout(GameObject node)
    {
        node.SetParent(cardList);
        (node.Position, node.Rotation, node.Scale) = (Vector2.Zero, 0, Vector2.One);
        node.SetParent(table, keepPlace: true);
    }

    private static CardFlight FlightBetween(CardPlace from, CardPlace to) =>
        (from, to) switch
        {
            (CardPlace.Layout or CardPlace.Bubble, CardPlace.Pile) => LevelFeel.Play,
            (CardPlace.Stock, CardPlace.Pile) => LevelFeel.Turn,
            (CardPlace.None, CardPlace.Stock) => LevelFeel.Gift,
            _ => LevelFeel.Back,
        };

    private GameObject HolderOf(Card card) =>
        card.Place switch
        {
            CardPlace.Fence => padLockList,
            CardPlace.Stock => cardHandList,
            CardPlace.Pile => solitairePoint,
            CardPlace.Bubble => BubbleOf(card),
            _ => cardList,
        };

    private CardPose PoseOf(Card card)
    {
        switch (card.Place)
        {
            case CardPlace.Stock:
                return new CardPose(new Vector2(-FanAt(level.Stock.Count - 1 - IndexIn(level.Stock, card)), 0));
            case CardPlace.Pile:
                // Every card keeps its own little turn.
                var askew = (card.Id * 37 % 11 - 5) / 5f;
                return new CardPose(new Vector2(askew * 1.5f, card.Id * 53 % 7 - 3) * 0.6f, askew * LevelFeel.PileAskew);
            case CardPlace.Bubble:
                return new CardPose(Vector2.Zero, 0, BubbleScale);
            default:
                var data = card.Data;
                return new CardPose(new Vector2(data.LocalPos.X, data.LocalPos.Y), data.LocalEuler.Z, card.Kind.Scale);
        }
    }

    // Whatever lies deeper in the stock is a pile under the fan's last card.
    private static float FanAt(int below) => Math.Min(LevelFeel.FanEach * below, LevelFeel.FanMost);

    private static int IndexIn(IReadOnlyList<Card> cards, Card card)
    {
        for (var i = cards.Count - 1; i >= 0; i--)
            if (cards[i] == card)
                return i;
        return 0;
    }

    /// <summary>Puts a card between those that lie below and above it.</summary>
    private void Sort(CardNormal view, Card card)
    {
        var siblings = view.Node.Parent!.Children;
        var rank = Rank(card);
        var place = 0;
        foreach (var sibling in siblings)
            if (sibling != view.Node && sibling.Get<CardNormal>() is { } other && Rank(other.Card) < rank)
                place++;
        view.Node.SiblingIndex = place;

        int Rank(Card each) =>
            each.Place switch
            {
                CardPlace.Stock => IndexIn(level.Stock, each),
                CardPlace.Pile => IndexIn(level.Pile, each),
                _ => each.Id,
            };
    }

    /// <summary>Cards deep in the pile and most of the fan cannot be seen; drawing them would be for nothing.</summary>
    private void HideBuried()
    {
        var stock = level.Stock;
        for (var i = 0; i < stock.Count; i++)
        {
            var view = views[stock[i].Id];
            view.IsEdgeOnly = i < stock.Count - 1;
            view.Node.Active = i >= stock.Count - LevelFeel.FanShown;
        }
        var pile = level.Pile;
        for (var i = 0; i < pile.Count; i++)
            views[pile[i].Id].Node.Active = i >= pile.Count - LevelFeel.PileShown;
    }

    private void ShowBuried()
    {
        var stock = level.Stock;
        for (var i = Math.Max(0, stock.Count - 4); i < stock.Count; i++)
            views[stock[i].Id].IsEdgeOnly = false;
        for (var i = Math.Max(0, stock.Count - LevelFeel.FanShown - 2); i < stock.Count; i++)
            views[stock[i].Id].Node.Active = true;
        var pile = level.Pile;
        for (var i = Math.Max(0, pile.Count - LevelFeel.PileShown - 2); i < pile.Count; i++)
            views[pile[i].Id].Node.Active = true;
    }

    /// <summary>Cards that joined the game get their views; an earlier one may have left its place to another.</summary>
    private void GreetNewCards()
    {
        var cards = level.Cards;
        for (var i = 0; i < cards.Count; i++)
        {
            if (i == views.Count)
                AddView(cards[i]);
            else if (views[i].Card != cards[i])
                TakeView(views[i], cards[i]);
        }
    }

    /// <summary>Lets a card that is new in the game come from a place on the canvas.</summary>
    private void ComeFrom(Card card, Vector2 at)
    {
        var view = views[card.Id];
        view.Node.SetParent(leaving);
        view.Put(new CardPose(leaving.FromCanvas(at), 0, 0.4f));
    }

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
