using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// A facility on the screen: its picture by level, its parts, its work timer and the badge of its errands. A kind that shows
/// more derives from this, overrides <see cref="Build"/> and <see cref="Show"/>, and takes a line in <see cref="Kinds"/>.
/// </summary>
public class FacilityView
{
    private const int Locked = -1;
    private const int FinestLevel = 2;

    private static readonly Dictionary<eHotelComponentType, Func<FacilityView>> Kinds = new()
    {
        [eHotelComponentType.Tool] = static () => new WorkstationView(),
        [eHotelComponentType.Room] = static () => new RoomView(),
        [eHotelComponentType.GuestService] = static () => new ServiceView(),
        [eHotelComponentType.Fountain] = static () => new FountainView(),
        [eHotelComponentType.Stage] = static () => new StageView(),
        [eHotelComponentType.Slot] = static () => new SlotView(),
        [eHotelComponentType.Lover] = static () => new LoverView(),
        [eHotelComponentType.HotSpring] = static () => new HotSpringView(),
        [eHotelComponentType.VendingMachine] = static () => new VendingView(),
    };

    private readonly Dictionary<string, Image> parts = [];
    private Image picture = null!;
    private Image timerFace = null!;
    private Image timerFill = null!;
    private Image stepImage = null!;
    private GameObject timer = null!;
    private GameObject timerHand = null!;
    private GameObject step = null!;
    private GameObject hint = null!;
    private GameObject pointer = null!;
    private Label stepNumber = null!;
    private string stepText = "";
    private Sprite? stepSprite;

    public MapFacility Place { get; private set; } = null!;

    /// <summary>Null for a kind that has no rules: it only stands there.</summary>
    public HotelBaseComponent? Facility { get; private set; }

    /// <summary>Stands on the facility's place.</summary>
    public GameObject Node { get; private set; } = null!;

    /// <summary>The level whose picture is shown; -1 for locked. It changes only through <see cref="Dress"/>.</summary>
    public int ShownLevel { get; private set; }

    public bool LooksLocked => ShownLevel == Locked;

    public bool IsOutOfDate => ShownLevel != TrueLevel;

    /// <summary>Carries the pictures, and swells at a tap.</summary>
    protected GameObject Body { get; private set; } = null!;

    /// <summary>Over everything; its places are the map's.</summary>
    protected GameObject Marks { get; private set; } = null!;

    protected string Folder { get; private set; } = "";

    protected virtual float Swell => 0.07f;

    private int TrueLevel =>
        Facility is null ? 0
        : Facility.IsUnlock ? Math.Min(Facility.ArtLevel, FinestLevel)
        : Locked;

    public static FacilityView Make(MapFacility place, HotelFloor floor, GameObject parent, GameObject uiLayer)
    {
        var view = Kinds.GetValueOrDefault(place.Kind)?.Invoke() ?? new FacilityView();
        view.Place = place;
        view.Facility = floor.GetComponentByName(place.Name);
        view.Folder = $"hotel/map-{floor.Layout.Id}/";
        view.AddPictures(parent);
        view.AddMarks(uiLayer);
        view.Build();
        view.Dress();
        return view;
    }

    public void Update(float dt)
    {
        if (Facility is not { } facility)
            return;
        ShowTimer(facility);
        ShowStep(facility);
        Show(dt);
    }

    public virtual void On(Happening happening)
    {
        switch (happening.Kind)
        {
            case HappeningKind.Tapped:
                Bounce(Swell);
                break;
            case HappeningKind.Queued when step.Active:
                step.Get<Animator>()!.Play("MoveCheck_check");
                break;
            case HappeningKind.Hint:
                hint.Get<Animator>()!.Play("hint");
                pointer.Get<Animator>()!.Play("hint");
                Bounce(Swell);
                break;
            case HappeningKind.Finished:
                Glitter();
                break;
        }
    }

    /// <summary>The facility ducks, and springs up with its new picture.</summary>
    public void ShowUpgradeAnim() => Node.Get<Animator>()!.Play("upgrade");

    /// <summary>Replaces the picture of the badge for good.</summary>
    public void SetStepImage(Sprite? sprite)
    {
        stepSprite = sprite ?? stepSprite;
        stepImage.Sprite = stepSprite ?? stepImage.Sprite;
    }

    public GameObject? Find(string path) => Body.Find(path) ?? Node.Find(path) ?? Marks.Find(path);

    /// <summary>Adds the kind's own nodes; once.</summary>
    protected virtual void Build() { }

    /// <summary>Shows the kind's own state; each frame, with no time while the level is paused.</summary>
    protected virtual void Show(float dt) { }

    /// <summary>Hides ring and arrow before their time is over.</summary>
    protected void EndHint()
    {
        foreach (var animator in (Animator[])[hint.Get<Animator>()!, pointer.Get<Animator>()!])
            animator.Play("hint", from: animator.Length("hint"));
    }

    /// <summary>A further picture, by its name in the layout. Those that come and go are off at first.</summary>
    protected Image Part(string name) => parts[name];

    /// <summary>Converts a place on the map to one below <see cref="Body"/>, still with y downwards.</summary>
    protected Vector2 Local(Vector2 place) => place - Place.Place;

    protected GameObject Mark(string name, Vector2 place)
    {
        var mark = Marks.Find(name)!;
        mark.Position = MapArt.Up(place);
        return mark;
    }

    protected GameObject Glitter(float seconds = 1.2f)
    {
        var effect = MapArt.Make("HotelEffects/vfx_clean", Marks, MapArt.MiddleOf(Place.Tap));
        var stars = effect.Find<Particles>("Stars")!;
        stars.Area = MapArt.SizeOf(Place.Tap) * 0.8f;
        stars.Emit(22);
        // A long glitter gets further stars, but none in its last second, so that all have faded at the end.
        if (seconds > 2)
            stars.Rate = 14;
        Tweens.Delay(seconds - 1, () => stars.Rate = 0, effect).SetReal();
        Tweens.Delay(seconds, effect.Destroy, effect).SetReal();
        return effect;
    }

    private void AddPictures(GameObject parent)
    {
        Node = MapArt.Make("HotelMaps/Facility", parent, Place.Place);
        Node.Name = Place.Name;
        Node.Add<AnimatorCallbackHelper>().changeCallback = () =>
        {
            Dress();
            Glitter();
        };
        MapArt.SetLayer(Node, Place.Layer);
        hint = MapArt.Make("HotelMaps/Hint", Node);
        hint.SetFirst();
        Body = Node.Find("Spring/Body")!;
        picture = MapArt.Add("Picture", Body).Add<Image>();
        foreach (var part in Place.Parts)
        {
            var node = MapArt.Add(part.Part, Body, Local(part.Place ?? Place.Place));
            MapArt.SetLayer(node, part.Layer);
            node.Active = part.Part is "front" or "gate";
            parts[part.Part] = node.Add<Image>();
        }
    }

    private void AddMarks(GameObject uiLayer)
    {
        Marks = MapArt.Make("HotelMaps/FacilityMarks", uiLayer);
        Marks.Name = Place.Name + "_UI";
        timer = Mark("WorkTimer", Place.Timer);
        step = Mark("MoveCheck", Place.Step);
        pointer = Mark("Pointer", MapArt.MiddleOf(Place.Tap));
        timerFace = timer.Find<Image>("Pop/Face")!;
        timerFill = timer.Find<Image>("Pop/FillArea")!;
        timerHand = timer.Find("Pop/Hand")!;
        stepImage = step.Find<Image>("Pop/CheckImage")!;
        stepNumber = step.Find<Label>("Pop/Number")!;
    }

    /// <summary>Shows the picture of the level that the facility has by now.</summary>
    public void Dress()
    {
        ShownLevel = TrueLevel;
        var look = LooksLocked ? "locked" : $"{ShownLevel + 1}";
        var name = $"{Folder}{Place.Stem}-{look}";
        MapArt.Hang(picture, name);
        foreach (var (partName, part) in parts)
        {
            part.Enabled = !LooksLocked;
            if (part.Enabled)
                MapArt.Hang(part, $"{name}-{partName}");
        }
    }

    private void Bounce(float by)
    {
        Body.KillTweens();
        Body.Scale = new Vector2(1 + by);
        Body.ScaleTo(1, 0.25f).SetEase(Ease.OutBack);
    }

    private void ShowTimer(HotelBaseComponent facility)
    {
        if (facility.ShowsTimer && !timer.Active)
        {
            timerFace.Show(facility.IsTimerBoosted ? "hotel/marks/timer-boosted" : "hotel/marks/timer");
            timerFill.Show(facility.IsTimerBoosted ? "hotel/marks/ring-boosted" : "hotel/marks/ring-green");
        }
        timer.Active = facility.ShowsTimer;
        timerFill.Fill = facility.Progress;
        timerHand.Rotation = -360 * facility.Progress;
    }

    private void ShowStep(HotelBaseComponent facility)
    {
        if (stepText == facility.StepText)
            return;
        stepText = facility.StepText;
        stepNumber.Text = stepText;
        step.Active = stepText.Length > 0;
        if (stepSprite is null)
            stepImage.Show(facility.StepOwner == EmployeeType.WAITER ? "hotel/marks/step-green" : "hotel/marks/step-yellow");
        stepNumber.Style = facility.StepOwner == EmployeeType.WAITER ? "button-green" : "button-orange";
    }
}
