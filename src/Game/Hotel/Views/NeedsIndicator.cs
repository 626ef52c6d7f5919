using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The bubble of a guest who waits: what for, how long still, and what is to be gained.</summary>
public sealed class NeedsIndicator
{
    public const float Radius = 44;

    private const string Marks = "hotel/marks/";
    private const float Beside = 50;
    private const float BlinkSeconds = 0.1f;
    private const float GreySeconds = 0.7f;
    private const float LeaveSeconds = 0.2f;

    // The rings, by the patience that is left.
    private static readonly string[] Rings =
    [
        Marks + "ring-grey",
        Marks + "ring-red",
        Marks + "ring-yellow",
        Marks + "ring-green",
    ];
    private static readonly string[] Hearts =
    [
        Marks + "heart-broken",
        Marks + "heart-empty",
        Marks + "heart-half",
        Marks + "heart-full",
    ];

    private readonly Guest guest;
    private readonly GameObject timer;
    private readonly GameObject mini;
    private readonly GameObject smile;
    private readonly GameObject love;
    private readonly GameObject moreCoin;
    private readonly GameObject glitter;
    private readonly Image bubble;
    private readonly Image track;
    private readonly Image ring;
    private readonly Image item;
    private readonly Image rush;
    private readonly Image token;
    private readonly Image miniRing;
    private readonly Image heart;
    private readonly Animator motion;
    private GuestWish? wish;

    // The wish whose bubble disappears, or disappeared last.
    private GuestWish? thanked;
    private (int Patience, bool Blinks) mood;
    private bool hasGivenUp;

    // Seconds until a bubble has disappeared whose guest was served or has given up.
    private float leaving;

    public NeedsIndicator(Guest guest, GameObject uiLayer)
    {
        this.guest = guest;
        Node = MapArt.Make("HotelUI/NeedsIndicator", uiLayer);
        Node.Name = $"Guest_{guest.ID}_UI";
        timer = Node.Find("Timer")!;
        mini = Node.Find("TimerMini")!;
        glitter = Node.Find("Timer/Pop/Glitter")!;
        bubble = Of("Background");
        track = Of("Track");
        ring = Of("FillArea");
        item = Of("ItemImage");
        rush = Of("LevelRush");
        token = Of("CollectShow");
        smile = Of("Happy").Node;
        love = Of("Love").Node;
        moreCoin = Of("MoreCoin").Node;
        miniRing = mini.Find<Image>("FillArea")!;
        heart = mini.Find<Image>("Heart")!;
        motion = timer.Get<Animator>()!;

        Image Of(string name) => timer.Find<Image>($"Pop/{name}")!;
    }

    public GameObject Node { get; }

    /// <summary>False for the small one of those further back in a line.</summary>
    public bool ShowsOrder => timer.Active && leaving <= 0;

    private bool IsCooling => guest.RemainCoolingTime > 0;

    // Near the end the ring changes between red and grey.
    private int Colour
    {
        get
        {
            var isOddBlink = (int)(guest.Floor.Clock.Now / BlinkSeconds) % 2 == 1;
            return guest.IsBlinking && isOddBlink ? 0 : guest.CurPatience;
        }
    }

    /// <summary>The bubble lies at a place of the map, and points at the guest's feet or, from aside, at the head.</summary>
    public void Update(Vector2 place, Vector2 feet, float dt)
    {
        if (guest.IsSulking && !hasGivenUp)
            TurnGrey();
        hasGivenUp = guest.IsSulking;
        leaving -= dt;
        if (leaving > 0)
            return;
        if (!ReferenceEquals(wish, guest.Wish))
        {
            var isServed = timer.Active && guest is { Wish: null, IsSulking: false };
            if (isServed && !ReferenceEquals(thanked, wish))
            {
                thanked = wish;
                leaving = LeaveSeconds;
                motion.Play("served");
                return;
            }
            TakeWish();
        }
        Switch(IsCooling || guest.StageRequest is not null || guest is { Wish: not null, UseMiniTimer: false });
        Node.Position = MapArt.Up(place);
        if (timer.Active)
            ShowLarge(feet.X - place.X);
        else if (mini.Active)
            ShowSmall();
    }

    // The large bubble, or the small one for a guest who only waits in line, or none.
    private void Switch(bool isLarge)
    {
        if (isLarge && !timer.Active)
            Node.SetLast();
        timer.Active = isLarge;
        mini.Active = !isLarge && wish is not null;
    }

    private void ShowSmall()
    {
        ShowPatience(miniRing);
        heart.Show(Hearts[guest.CurPatience]);
    }

    private void ShowLarge(float toGuest)
    {
        ShowBubble(toGuest);
        track.Node.Active = !IsCooling && guest is { StageRequest: null, IsGoldOederNow: false };
        if (IsCooling)
            ShowHeat();
        else if (guest.StageRequest is { } act)
            ShowRequest(act);
        else
            ShowWish();
    }

    private void TakeWish()
    {
        wish = guest.Wish;
        // Hidden, so that the bubble pops up again for each new wish.
        timer.Active = false;
        mood = (guest.CurPatience, false);
        if (wish is not null)
            item.Sprite = wish.GetSprite();
    }

    // Shows for a moment that the guest has given up; then the bubble disappears.
    private void TurnGrey()
    {
        if (!timer.Active && !mini.Active)
            return;
        leaving = GreySeconds;
        foreach (var image in (Image[])[ring, miniRing])
        {
            image.Show(Rings[0]);
            image.Fill = 1;
        }
        heart.Show(Hearts[0]);
        item.Show(Marks + "angry");
        foreach (var mark in (GameObject[])[track.Node, smile, love, moreCoin, rush.Node, token.Node])
            mark.Active = false;
        if (timer.Active)
            motion.Play("give-up");
    }

    private void ShowBubble(float toGuest)
    {
        var isBeside = Math.Abs(toGuest) > Beside;
        if (guest.IsGoldOederNow)
            bubble.Show(isBeside ? Marks + "bubble-gold-side" : Marks + "bubble-gold");
        else
            bubble.Show(isBeside ? Marks + "bubble-side" : Marks + "bubble");
        bubble.SetNativeSize();
        glitter.Active = guest.IsGoldOederNow;
        bubble.Node.Scale = new Vector2(isBeside && toGuest < 0 ? -1 : 1, 1);
    }

    private void ShowHeat()
    {
        item.Show("hotel/icons/too-hot");
        ring.Show(Marks + "ring-hot");
        ring.Fill = guest.RemainCoolingTime / guest.GroupConfig.HotDuration;
    }

    private void ShowRequest(string act)
    {
        item.Show(act);
        ring.Fill = 0;
        smile.Active = false;
        moreCoin.Active = false;
        rush.Node.Active = false;
        token.Node.Active = false;
    }

    private void ShowWish()
    {
        ShowPatience(ring);
        track.Show(Rings[Colour]);
        // The ring would cover the gold, and a golden order can wait for ever.
        if (guest.IsGoldOederNow)
            ring.Fill = 0;
        smile.Active = guest.ShowsSmile;
        love.Active = guest.Status == GuestServiceState.CallLoverZoneService;
        moreCoin.Active = guest.IsMoreCoinOrderNow;
        rush.Node.Active = guest.IsLevelRushOrderNow;
        if (rush.Node.Active)
            rush.Show(guest.Floor.LevelCollection.LevelRushSprite);
        token.Node.Active = guest.IsEasterEggOrderNow || guest.IsSakuraOrderNow;
        if (token.Node.Active)
            token.Show(GuestView.TokenIcon(guest.IsSakuraOrderNow));
        if (mood == (guest.CurPatience, guest.IsBlinking))
            return;
        mood = (guest.CurPatience, guest.IsBlinking);
        motion.Play(guest.CurPatience == 1 ? "hurry" : "calm", speed: guest.IsBlinking ? 2 : 1);
    }

    private void ShowPatience(Image image)
    {
        image.Show(Rings[Colour]);
        // Changes in small steps, so that a bubble is not drawn again in every frame.
        image.Fill = MathF.Round((1 - guest.PatienceProgress) * 200) / 200;
    }
}
