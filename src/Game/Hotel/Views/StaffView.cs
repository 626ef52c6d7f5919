/*
 * Draws one employee on the hotel map: the figure itself and what hangs around it. The constructor
 * makes the thought bubble and the sparks and, depending on who it is, notes or two trays. Update
 * then polls the employee and redraws outfit, trays and thought only where they differ from what
 * was shown last. The bubble sits in the floor's MapUILayer and not under the figure, so Update
 * must move it along and Destroy must remove it separately.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>One of the staff, with the goods on the trays, the thought over the head and the booster's sparks.</summary>
public sealed class StaffView : PersonView
{
    private const float ThoughtHeight = 166;
    private const float FlightHeight = 14;
    private const float IconSize = 96;
    private const float SparksPerSecond = 30;
    private const float NotesPerSecond = 2;

    // The houses in the snow and on the lagoon dress their staff for the weather.
    private static readonly Dictionary<(int Map, EmployeeType Who), string> Outfits = new()
    {
        [(12, EmployeeType.WAITER)] = "waiter-snow",
        [(12, EmployeeType.RECEPTIONIST)] = "receptionist-snow",
        [(14, EmployeeType.WAITER)] = "waiter-spa",
        [(14, EmployeeType.RECEPTIONIST)] = "receptionist-spa",
    };

    private readonly Employee employee;
    private readonly GameObject think;
    private readonly Particles sparks;
    private readonly Particles? notes;
    /// <summary>
    /// Index 0 is the far tray and 1 the near one; the array is empty for anyone but a Waiter.
    /// Goods remembers what is drawn, so that Carry can skip an unchanged tray.
    /// </summary>
    private readonly (Image Image, HotelItemData? Goods)[] trays;
    private Employee.Thinking? thought;
    /// <summary>
    /// The fashion seen by the last Update. It starts as null, so a fashion that is already chosen
    /// sets the skin again on the first Update.
    /// </summary>
    private HotelFashionConfig? worn;

    public StaffView(Employee employee, FloorView floor)
        : base(employee, NameOf(employee.EType), OutfitOf(employee), floor)
    {
        this.employee = employee;
        think = MapArt.Make("HotelUI/Think", floor.MapUILayer);
        think.Active = false;
        sparks = MapArt.Make("HotelEffects/Accelerate_TX", Node, new Vector2(0, -16)).Get<Particles>()!;
        if (employee.EType == EmployeeType.MUSICIAN)
            notes = MapArt.Make("HotelEffects/Notes", Node, new Vector2(0, -125)).Get<Particles>();
        // Needs the Figure from the base class, because Tray hangs each image on one of its bones.
        trays = employee is Waiter ? [(Tray("LoadFar"), null), (Tray("LoadNear"), null)] : [];
    }

    // The booster ends with the level, but a flying waiter cheers in the air.
    protected override float Hover =>
        employee is Waiter waiter
        && (waiter.IsUseSpeedBooster || waiter.CAnimationName.StartsWith("fly_", StringComparison.Ordinal))
            ? FlightHeight
            : 0;

    public override void Update(float dt)
    {
        base.Update(dt);
        var outfit = HotelFashionModel.Instance.OutfitOf(employee.EType);
        // A fashion that goes back to null also counts as a change: OutfitOf then falls through to
        // the map's or the plain outfit.
        if (outfit != worn)
            Figure.SetSkin(OutfitOf(employee));
        worn = outfit;
        // A dt of 0 stops the sparks even if the employee still counts as moving.
        sparks.Rate = employee is { IsUseSpeedBooster: true, IsMoveing: true } && dt > 0 ? SparksPerSecond : 0;
        notes?.Rate = employee is Musician { IsPerforming: true } && dt > 0 ? NotesPerSecond : 0;
        if (employee is Waiter waiter)
        {
            // A single thing lies on the far tray, whichever hand has it.
            Carry(0, waiter.LeftWorkGoods ?? waiter.RightWorkGoods);
            // Without this condition a thing held only in the right hand would be drawn twice, as
            // tray 0 has already taken it.
            Carry(1, waiter.IsFullGoods() ? waiter.RightWorkGoods : null);
        }
        // Compared by reference: the bubble is redrawn for a new Thinking object, not for a change
        // inside the same one.
        if (!ReferenceEquals(thought, employee.Thought))
        {
            thought = employee.Thought;
            Think(thought);
        }
        // Comes after Think, so a bubble that has just appeared is placed in the same Update and
        // does not show at its old place.
        if (think.Active)
            think.Position = MapArt.Up(Feet with { Y = Feet.Y - ThoughtHeight });
    }

    public override void Destroy()
    {
        base.Destroy();
        think.Destroy();
    }

    protected override string ClipOf(string clip) =>
        (clip, employee.EType) switch
        {
            ("work", EmployeeType.MUSICIAN) => "violin",
            ("work", EmployeeType.RECEPTIONIST) => "talk",
            _ => clip,
        };

    private static string NameOf(EmployeeType type) =>
        type switch
        {
            EmployeeType.WAITER => "Waiter",
            EmployeeType.RECEPTIONIST => "Receptionist",
            _ => "Musician",
        };

    private static string OutfitOf(Employee employee)
    {
        if (employee.AvatarName.Length > 0)
            return employee.AvatarName;
        // First match wins: the employee's own avatar, the chosen fashion, the map's outfit, then
        // the lower-case role. A waiter with neither avatar nor fashion wears "waiter-snow" on
        // layout 12, but "waiter" on a layout that Outfits does not list.
        return HotelFashionModel.Instance.OutfitOf(employee.EType)?.Spine
            ?? Outfits.GetValueOrDefault((employee.Floor.Layout.Id, employee.EType))
            ?? NameOf(employee.EType).ToLowerInvariant();
    }

    private Image Tray(string bone)
    {
        var image = new GameObject("Goods", Node) { Pivot = new Vector2(0.5f, 0.1f), Active = false }.Add<Image>();
        Figure.SyncPos(image.Node, bone);
        return image;
    }

    private void Carry(int tray, HotelItemData? goods)
    {
        // Null after null also ends here, which is right for a new tray, as its image starts
        // inactive.
        if (ReferenceEquals(trays[tray].Goods, goods))
            return;
        var image = trays[tray].Image;
        trays[tray].Goods = goods;
        image.Node.Active = goods is not null;
        if (goods is null)
            return;
        image.Sprite = goods.GetSprite(isForUI: false);
        image.Node.Size = new Vector2(IconSize * goods.itemCfg.ScaleInHand);
        // The offset goes by tray, not by hand: a single thing from the right hand lies on tray 0
        // and takes OffsetLeft. An offset with fewer than two numbers leaves the image where it
        // is.
        var offset = tray == 0 ? goods.itemCfg.OffsetLeft : goods.itemCfg.OffsetRight;
        if (offset is [var x, var y, ..])
            image.Node.Position = new Vector2(x, y);
    }

    private void Think(Employee.Thinking? about)
    {
        think.Active = false;
        if (about is null)
            return;
        var image = think.Find<Image>("Pop/Image")!;
        // The picture of an item goes before that of a tool; only without both can the type choose
        // a clock or full hands.
        var wanted = about.Item?.GetSprite(isForUI: false) ?? about.Tool?.GetSprite();
        if (wanted is not null)
            image.Sprite = wanted;
        else if (about.Type is ThinkType.Busy or ThinkType.InAutoProduction)
            image.Show(about.Type == ThinkType.InAutoProduction ? "icons/clock" : "hotel/marks/hands-full");
        think.Find("Pop/Mark")!.Active = about.Type is ThinkType.NeedGoods or ThinkType.NeedService;
        think.Active = true;
        think.SetLast();
    }
}
