/*
 * Shows two animated figures and, for each, a grid of outfit cells. PrivateAwake builds the cells
 * at once but only queues the figures, which FashionSpineManager makes one per frame and hands to
 * the callback in Dress. A tap in a cell changes the model, which dispatches TakeOn; this window
 * then queues a new figure while the cells redraw themselves. An outfit that runs out while worn
 * takes the same path, started from Tick. Closing the window clears the queue, so figures not made
 * yet are never delivered.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>The wardrobe: the waiter and the receptionist as they are dressed, and the outfits of each.</summary>
[WindowPath(Path)]
public sealed class HotelFashionController : UIWindow
{
    public const string Path = "HotelUI/HotelFashion";

    // Each has a row of at least so many places; those without an outfit are empty.
    private static int Places => CommonUtils.IsLE_16_10 ? 4 : 3;

    private const string Grids = "Root/RightGroup/BG03/Scroll View/Viewport/Content/";

    /// <summary>
    /// The figure on show for each employee. The window owns it and destroys it once its successor
    /// has arrived.
    /// </summary>
    private readonly Dictionary<EmployeeType, GameObject> figures = [];

    private static HotelFashionModel Model => HotelFashionModel.Instance;

    protected internal override bool IsSpent => true;

    public void OnClickClose() => Close();

    /// <summary>
    /// The id is not needed: the model stores the worn outfit before it dispatches, and Dress reads
    /// it from there.
    /// </summary>
    public void OnTakeOn(EmployeeType type, int id) => Dress(type);

    protected override void PrivateAwake()
    {
        BindClick("Root/TopGroup/CloseButton", OnClickClose, "sfx_ui_Common_Cancel");
        Dress(EmployeeType.WAITER);
        Dress(EmployeeType.RECEPTIONIST);
        AddOutfits(EmployeeType.WAITER, "MaleGroup");
        AddOutfits(EmployeeType.RECEPTIONIST, "FemaleGroup");
        Model.RedClear();
    }

    // To the second, while she sees how long it lasts.
    protected override void Tick(float dt) => Model.EndExpired();

    protected override void AddEventListener() =>
        GameEventDispatcher.Instance.AddListener<EmployeeType, int>(FashionEventConst.TakeOn, OnTakeOn);

    protected override void OnDestroy()
    {
        GameEventDispatcher.Instance.RemoveListener<EmployeeType, int>(FashionEventConst.TakeOn, OnTakeOn);
        base.OnDestroy();
    }

    protected override void OnCloseWindow(bool destroy) => FashionSpineManager.Instance.Release();

    private void AddOutfits(EmployeeType type, string grid)
    {
        var row = GetItem<GridLayout>(Grids + grid);
        row.Columns = Places;
        // Makes the cells fill the row exactly. With a width of 620, a spacing of 20 and 4 places,
        // a cell is 640 / 4 - 20 = 140 wide, and 4 * 140 + 3 * 20 is 620 again.
        row.Cell = row.Cell with { X = (row.Node.Size.X + row.Spacing.X) / Places - row.Spacing.X };
        var outfits = Model.GetConfigs(type);
        outfits.ForEach(outfit => Cell("HotelFashionItem").Add<HotelFashionItem>().Init(outfit));
        // Both grids grow to the longer list of outfits. With 5 and 2 outfits and 3 places, the
        // shorter one gets 3 empty cells, for i from 2 to 4.
        for (var i = outfits.Count; i < Math.Max(Model.GetMaxCount(), Places); i++)
            Cell("HotelFashionItemEmpty").GetOrAdd<HotelFashionItemEmpty>();

        GameObject Cell(string tree) =>
            GameObject.Instantiate(Resources.Load<GameObject>($"UI/HotelUI/{tree}")!, GetItem(Grids + grid));
    }

    private void Dress(EmployeeType type)
    {
        if (type is not (EmployeeType.WAITER or EmployeeType.RECEPTIONIST))
            return;
        // The name is read now, but the callback runs in a later frame, so the old figure stays
        // until then.
        FashionSpineManager.Instance.CreateTask(Model.GetSpineName(type), spine =>
        {
            // The spine sits on the child Root, so its parent is the whole figure. There is no
            // spine when the tree or its Root was not found.
            if (spine?.Node.Parent is not { } figure)
                return;
            var place = GetItem($"Root/LeftGroup/Fashion{(int)type}");
            figure.SetParent(place);
            figure.Position = Vector2.Zero;
            spine.PlayLoop("idle");
            spine.Node.Add<CalmFigure>();
            // Nothing is removed for the first figure of an employee, so opening the window plays
            // no effect or sound.
            if (figures.Remove(type, out var old))
            {
                old.Destroy();
                Sparkle(GetItem($"VFX{(int)type}", place));
            }
            figures[type] = figure;
        });
    }

    private static void Sparkle(GameObject effect)
    {
        effect.SetLast();
        EffectManager.Restart(effect);
        AudioManager.Instance.PlaySound("sfx_boost_hourglass");
    }
}
