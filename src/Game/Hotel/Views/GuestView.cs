using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

/// <summary>A guest: suitcase, face and order, and what rises when the guest pays, is pleased or gives up.</summary>
public sealed class GuestView : PersonView
{
    private const int OverBubbles = 1250;
    private const float Height = 120;
    private const float RoomToRise = 130;
    private const float HalfWidth = 40;
    private const float HalfCar = 110;
    private const float OnTheSpot = 14;

    // Of a driver, who is drawn smaller: from the feet to the middle of the head.
    private const float DriversHead = 70;
    private const float HeadRadius = 32;

    // From the middle of a guest to what appears at the side, and from the feet to the shoulder.
    private const float AtTheSide = 106;
    private const float ShoulderHeight = 96;
    private const float FoodSize = 42;
    private const float MoneySeconds = 2;
    private const float PopUpSeconds = 1.5f;
    private const float ThanksSeconds = 2.5f;

    // What a guest gives in the same moment as a like appears later than usual.
    private const float DelayWithLike = 0.3f;
    private const float UsualDelay = 0.2f;
    private const float LikeRepeatSeconds = 1.8f;
    private const float HeartsPerSecond = 3;

    // What rises from a guest: its place from the head, and the goal for which it counts. IconOf has the pictures.
    private static readonly Dictionary<HappeningKind, (Vector2 Offset, eConditionType? Goal)> Feelings = new()
    {
        [HappeningKind.Liked] = (new(74, 30), eConditionType.Like),
        [HappeningKind.Smiled] = (new(-74, 30), eConditionType.Satisfaction),
        [HappeningKind.Matched] = (new(-74, 30), eConditionType.MatchRoom),
        [HappeningKind.Rushed] = (new(100, 74), null),
        [HappeningKind.GaveEgg] = (new(-100, 74), null),
        [HappeningKind.GaveBlossom] = (new(-100, 74), null),
    };

    private readonly Guest guest;
    private readonly NeedsIndicator needs;
    private readonly GameObject chosen;
    private readonly GameObject suitcase;
    private readonly Image food;
    private Particles? hearts;
    private HotelItemData? eaten;
    private string accessory = "";
    private double likedAt = -1;

    public GuestView(Guest guest, FloorView floor)
        : base(guest, $"Guest_{guest.ID}", guest.IsVip ? "vip" : guest.AvatarName, floor)
    {
        this.guest = guest;
        needs = new NeedsIndicator(guest, floor.MapUILayer);
        chosen = MapArt.Picture("Chosen", Node, "hotel/marks/hint").Node;
        chosen.Scale = new Vector2(0.7f);
        chosen.Active = false;
        chosen.SiblingIndex = 0;
        suitcase = MapArt.Picture("Suitcase", Node, "hotel-people/props/suitcase").Node;
        suitcase.Pivot = new Vector2(0.5f, 0);
        suitcase.Active = false;
        food = new GameObject("Food", Node)
        {
            Size = new Vector2(FoodSize),
            Pivot = new Vector2(0.5f, 0.1f),
            Active = false,
        }.Add<Image>();
    }

    // A guest with a room leaves the suitcase there, and carries it only on the way.
    private bool HasLuggage =>
        guest is { IsSpecialGuest: false, Ride: null, IsInHotSpring: false } && (guest.Room is null || guest.IsMoveing);

    private bool IsUpstairs => Feet.Y - Height < MapArt.TopOf(guest.Floor.Layout.PlayArea) + RoomToRise;

    private string? Face
    {
        get
        {
            var patience = guest.IsTimeStart ? guest.CurPatience : Guest.MaxPatience;
            var eatsOnFoot = guest.Food is not null && !guest.IsSeated;
            if (eatsOnFoot || guest.Status == GuestServiceState.WatchingShow)
                return "face-happy";
            if (guest.IsSulking || patience == 1)
                return "face-angry";
            return guest.IsHot || patience == 2 ? "face-impatient" : null;
        }
    }

    public static string TokenIcon(bool isBlossom) => isBlossom ? "effects/petal" : "icons/gift";

    /// <summary>Where the bubble stands on the screen.</summary>
    public Vector2 NeedsIndicatorPosition => needs.Node.CanvasPosition;

    public override void Update(float dt)
    {
        base.Update(dt);
        needs.Update(BubblePlace(), Feet, dt);
        if (IsGone)
            return;
        chosen.Active = guest.Floor.SelectGuest == guest;
        // The suitcase stands beside a guest that neither walks, sits nor holds it.
        suitcase.Active = HasLuggage && guest is { IsMoveing: false, IsSeated: false } && Figure.Clip != "idle-suitcase";
        suitcase.Position = new Vector2(guest.IsFacingRight ? -24 : 24, -2);
        Figure.SetFace(Face);
        if (accessory != guest.Accessory)
        {
            accessory = guest.Accessory;
            Figure.Wear(accessory);
        }
        Figure.SetRobe(guest.IsInHotSpring);
        if (guest.IsHot)
            Figure.SetHotEffect();
        else
            Figure.SetNormalEffect();
        if (guest.IsInLove)
            hearts ??= MapArt.Make("HotelEffects/vfx_GameIn_heart_0", Node, new Vector2(0, -125)).Get<Particles>();
        hearts?.Rate = guest.IsInLove && dt > 0 ? HeartsPerSecond : 0;
        if (!ReferenceEquals(eaten, guest.Food))
        {
            eaten = guest.Food;
            Hold(eaten);
        }
    }

    /// <summary>Whether a tap there is meant for this guest, who waits.</summary>
    /// <param name="onlyInFront">Leaves only what hides the facilities behind: the bubble, and the head of a driver.</param>
    public bool IsWaitingAt(Vector2 place, bool onlyInFront)
    {
        if (IsGone || !needs.ShowsOrder)
            return false;
        var isDriver = guest.Ride is HotelCar;
        var isInFront =
            Vector2.Distance(BubblePlace(), place) < NeedsIndicator.Radius
            || isDriver && Vector2.Distance(Feet - new Vector2(0, DriversHead), place) < HeadRadius;
        if (isInFront || onlyInFront)
            return isInFront;
        var half = isDriver ? HalfCar : HalfWidth;
        // The tip of the bubble over the head belongs to the figure.
        const float ToBubble = BubbleHeight - NeedsIndicator.Radius;
        return MapArt.Holds([guest.Position.X - half, guest.Position.Y - ToBubble, 2 * half, ToBubble], place);
    }

    public void On(Happening happening)
    {
        if (happening.Kind == HappeningKind.Paid)
            ShowMoney(happening.Amount);
        else if (happening.Kind == HappeningKind.Loved)
            ClientMgr.Instance.HotelGameUIController?.FlyLovingHeart(
                Vector2.Transform(MapArt.Up(BubblePlace()), Floor.MapUILayer.ToCanvas)
            );
        if (!Feelings.TryGetValue(happening.Kind, out var feeling))
            return;
        if (happening.Kind == HappeningKind.Liked)
            likedAt = guest.Floor.Clock.Now;
        var icon = IconOf(happening);
        var place = Around(feeling.Offset);
        var comesWithLike = likedAt == guest.Floor.Clock.Now;
        Tweens.Delay(
            comesWithLike ? DelayWithLike : UsualDelay,
            () => ShowFeeling(happening.Kind, icon, place, feeling.Goal),
            Floor.MapUILayer
        );
    }

    public override void Destroy()
    {
        base.Destroy();
        needs.Node.Destroy();
    }

    protected override string ClipOf(string clip) =>
        clip switch
        {
            "eat" when !guest.IsSeated => "carry-one",
            "idle" or "walk" when HasLuggage => clip == "idle" ? "idle-suitcase" : "walk-suitcase",
            _ => clip,
        };

    private string IconOf(Happening happening)
    {
        var level = guest.Floor.LevelCollection;
        return happening.Kind switch
        {
            HappeningKind.Liked => level.IsOnValentineActivity ? "hotel/marks/heart-full" : "hotel/marks/like",
            HappeningKind.Smiled => "hotel/marks/smile",
            HappeningKind.Matched => "icons/key",
            HappeningKind.Rushed => level.LevelRushSprite,
            HappeningKind.GaveEgg => TokenIcon(isBlossom: false),
            _ => TokenIcon(isBlossom: true),
        };
    }

    private void ShowFeeling(HappeningKind kind, string icon, Vector2 place, eConditionType? goal)
    {
        var popUp = PopUp(icon, place, kind == HappeningKind.Matched ? ThanksSeconds : PopUpSeconds);
        TryFlyObjectIcon(goal, popUp);
        if (kind is HappeningKind.Liked or HappeningKind.Smiled)
            AudioManager.Instance.PlaySound("sfx_Level_Like");
        if (kind == HappeningKind.Liked)
            Tweens.Delay(PopUpSeconds, () => RepeatLike(icon, place), Floor.MapUILayer);
    }

    // Where the layout has a place for this guest's bubble, because it hides nothing there; else over the head.
    private Vector2 BubblePlace()
    {
        if (guest is { Wish: not null, IsMoveing: false })
            foreach (var facility in guest.Floor.Layout.Facilities)
                if (facility is { Guest: { } spot, Bubble: { } bubble } && Vector2.Distance(spot, guest.Position) < OnTheSpot)
                    return bubble;
        return Feet with { Y = Feet.Y - BubbleHeight };
    }

    // A place relative to the top of the head. Upstairs it would be behind the level's counters, so there it is beside the guest.
    private Vector2 Around(Vector2 offset)
    {
        if (!IsUpstairs)
            return Feet + new Vector2(offset.X, offset.Y - Height);
        // Everything goes to the left. Things from the left of the head stand further out than those from the right, and lower things
        // further out than higher ones, so that none hides another.
        var toTheLeft = AtTheSide - offset.X / 4 + Math.Max(0, offset.Y);
        return Feet + new Vector2(-toTheLeft, offset.Y - ShoulderHeight);
    }

    private void Hold(HotelItemData? item)
    {
        food.Node.Active = item is not null;
        if (item is null)
            return;
        food.Sprite = item.GetSprite(isForUI: false);
        if (guest.IsSeated)
            Figure.SyncPos(food.Node, "Body", new Vector2(24, -6));
        else
            Figure.SyncPos(food.Node, "LoadFar");
    }

    private void ShowMoney(int money)
    {
        // Beside the face, which is smiling now, and beside the order of the next guest in line.
        var offset = guest.IsSeated || IsUpstairs ? new Vector2(0, -22) : new Vector2(100, -34);
        var label = Rise("HotelUI/CommonText", Around(offset), MoneySeconds);
        label.Find<Label>("Root/Amount")!.Text = $"+{money}";
        var coin = label.Find<Image>("Root/GoldCoinImage")!;
        coin.Sprite =
            guest.Floor.LevelCollection.ExtraMoney > 1
                ? HotelUtils.GetCurGameCoinDoubleSprite()
                : HotelUtils.GetCurGameCoinSprite();
        TryFlyObjectIcon(eConditionType.Money, coin.Node);
    }

    private GameObject PopUp(string icon, Vector2 place, float seconds = PopUpSeconds)
    {
        var popUp = Rise("HotelUI/GuestFeeling", place, seconds);
        popUp.Find<Image>("Icon")!.Show(icon);
        if (seconds > PopUpSeconds)
            popUp.Get<Animator>()!.Play("stay");
        return popUp;
    }

    private GameObject Rise(string tree, Vector2 place, float seconds)
    {
        var node = MapArt.Make(tree, Floor.MapUILayer, place);
        MapArt.SetLayer(node, OverBubbles);
        Tweens.Delay(seconds, node.Destroy, node);
        return node;
    }

    // Repeated while the lesson is explaining the like.
    private void RepeatLike(string icon, Vector2 place)
    {
        if (guest.Floor.LevelCollection is not { IsInGuide: true, NeedShowRepeatLike: true })
            return;
        PopUp(icon, place);
        Tweens.Delay(LikeRepeatSeconds, () => RepeatLike(icon, place), Floor.MapUILayer);
    }

    private void TryFlyObjectIcon(eConditionType? type, GameObject from)
    {
        if (type != guest.Floor.LevelCollection.CompleteCondition)
            return;
        var goal = ClientMgr.Instance.HotelGameUIController?.ObjectiveIcon;
        if (goal?.Sprite is not { } sprite)
            return;
        EffectManager.Instance.Fly(
            new Flight(sprite.Name, from.CanvasPosition, goal.Node.CanvasMiddle)
            {
                Target = goal.Node,
                Seconds = 0.8f,
                Size = new Vector2(44),
                EndScale = 1,
                Stay = 0,
                StartSound = "",
                LandSound = "",
            }
        );
    }
}
