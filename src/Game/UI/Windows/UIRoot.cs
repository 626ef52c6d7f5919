using Engine;
using Engine.UI;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// Holds everything of the interface: maps behind, windows in their order, effects, curtains, and the shield over all.
/// </summary>
public sealed partial class UIRoot : Manager<UIRoot>
{
    private const int CanvasOrderIncrease = 20;
    private const int NormalTypeOriginLayer = 1000;
    private const int PopupTypeOriginLayer = 3000;
    private const int SystemTipTypeOriginLayer = 11000;

    private readonly List<(GameObject Node, int Origin, int Order)> taken = [];

    /// <summary>Parent of all windows.</summary>
    public GameObject mRoot { get; private set; } = null!;

    /// <summary>Parent of the maps.</summary>
    public GameObject MapRoot { get; private set; } = null!;

    /// <summary>Where rewards fly and bursts burst, over the windows.</summary>
    public GameObject EffectRoot { get; private set; } = null!;

    /// <summary>Where curtains hang, over everything but the shield.</summary>
    public GameObject CutCanvas { get; private set; } = null!;

    /// <summary>A plain cover under the curtains.</summary>
    public GameObject mUILoading { get; private set; } = null!;

    /// <summary>Swallows every press while it is on.</summary>
    public GameObject Shield { get; private set; } = null!;

    /// <summary>
    /// Switches the node that catches taps which no window took. It lies in front of the maps, so the maps' scenes switch it
    /// off.
    /// </summary>
    public void CatchEmptyTaps(bool on) => mRoot.TryFind("UIEventDispatcher")?.Active = on;

    protected override void Awake()
    {
        Node.Name = "UIRoot";
        Node.Stretch();
        MapRoot = Layer("MapRoot", Node, 0);
        mRoot = Layer("Canvas", Node, 1);
        EffectRoot = Layer("UIEffect", mRoot, (int)UIWindowLayer.Effect);
        mUILoading = Layer("UILoading", Node, -1, SortingLayer.Guide);
        mUILoading.Add<Image>().Color = Color.Parse("#08182C");
        mUILoading.Add<HitArea>();
        mUILoading.Active = false;
        CutCanvas = Layer("CutCanvas", Node, 0, SortingLayer.Guide);
        Shield = Layer("Shield", Node, 1, SortingLayer.Guide);
        Shield.Add<HitArea>();
        Shield.Active = false;
        var behind = Layer("UIEventDispatcher", mRoot, 1);
        behind.Add<UIEventDispatcher>();
        behind.SetFirst();
    }

    /// <summary>Starts the drawing orders from the beginning, after a new scene has closed the old one's windows.</summary>
    public void InitCanvasesOrder() => taken.Clear();

    /// <summary>
    /// Moves a node so that it stays on the screen with a margin (left, top, right, bottom); true when it touches that.
    /// </summary>
    public static bool FitUIPos(GameObject? ui, Vector4 margin = default)
    {
        if (!ui)
            return false;
        var room = (Screen.Canvas - ui.Size * ui.CanvasScale) / 2;
        var middle = ui.CanvasMiddle;
        var at = middle;
        var low = new Vector2(margin.X, margin.W) - room;
        var high = room - new Vector2(margin.Z, margin.Y);
        var isAtEdge = Fit(ref at.X, low.X, high.X) | Fit(ref at.Y, low.Y, high.Y);
        ui.CanvasPosition += at - middle;
        return isAtEdge;

        // Only the edge on the node's own side of the middle counts.
        static bool Fit(ref float value, float min, float max)
        {
            var edge = value > 0 ? max : min;
            var isBeyond = value > 0 ? value >= edge : value <= edge;
            if (isBeyond)
                value = edge;
            return isBeyond;
        }
    }

    /// <summary>
    /// The tree at a path below <c>UI/</c>; squarish windows take the one with "_IPAD" behind its name if there is one.
    /// </summary>
    public static GameObject? LoadPrefab(string windowName) => Resources.Load<GameObject>(TreeOf(windowName));

    /// <summary>A copy of the tree, named like its file and run by the component; null when there is no such tree.</summary>
    public static T? CreateButton<T>(string tree, GameObject parent)
        where T : Component, new()
    {
        if (Resources.Load<GameObject>(tree) is not { } template)
            return null;
        var button = GameObject.Instantiate(template, parent);
        button.Name = Path.GetFileName(tree);
        return button.GetOrAdd<T>();
    }

    private static string TreeOf(string windowName)
    {
        var path = "UI/" + windowName;
        var tablet = path + "_IPAD";
        return CommonUtils.IsLE_16_10 && Resources.Has<GameObject>(tablet) ? tablet : path;
    }

    internal UIWindow? CreateWindow(string path, Type? type, UIWindowType windowType, UIWindowLayer layer = UIWindowLayer.None)
    {
        var window = Create(path, type, mRoot);
        if (window is null)
            return null;
        SetCanvasOrder(window.Node, windowType, layer);
        window.Node.GetOrAdd<Group>().IsScreen = windowType == UIWindowType.Fixed;
        return window;
    }

    internal UIWindow? CreateMap(string path, Type type) => Create(path, type, MapRoot);

    private static UIWindow? Create(string path, Type? type, GameObject parent)
    {
        if (type is null)
        {
            Log.Error(
                $"{System.IO.Path.GetFileName(path)}Cant find UIWindow: no window class is called {WindowClasses.NameFor(path)}, "
                    + $"and none says [WindowPath(\"{path}\")]."
            );
            return null;
        }
        if (LoadPrefab(path) is not { } template)
            return null;
        var node = GameObject.Instantiate(template, parent);
        node.GetOrAdd<Canvas>();
        return (UIWindow)node.Add(type);
    }

    /// <summary>
    /// Puts all canvases below the node into the next free order of the type, or into the given layer: once, when it is made.
    /// </summary>
    public void SetCanvasOrder(GameObject node, UIWindowType type, UIWindowLayer layer = UIWindowLayer.None)
    {
        var origin = type switch
        {
            UIWindowType.PopupTip => PopupTypeOriginLayer,
            UIWindowType.SystemPopupTip => SystemTipTypeOriginLayer,
            _ => NormalTypeOriginLayer,
        };
        var order = layer == UIWindowLayer.None ? TakeOrder(node, origin) : (int)layer;
        foreach (var canvas in node.GetBelow<Canvas>())
            canvas.Order += order;
    }

    /// <summary>
    /// For a pop-up that was made before, perhaps in another scene: it lies over the others, and the next one over it.
    /// </summary>
    internal void BringToFront(GameObject popUp)
    {
        var order = popUp.Get<Canvas>()!.Order;
        foreach (var canvas in popUp.GetBelow<Canvas>())
            canvas.Order -= order;
        SetCanvasOrder(popUp, UIWindowType.PopupTip);
    }

    // The orders of closed windows are free again. Otherwise, after a long stay in one scene, new windows would cover the flying
    // rewards.
    private int TakeOrder(GameObject node, int origin)
    {
        taken.RemoveAll(each => !each.Node || each.Node == node);
        var order =
            taken.Where(each => each.Origin == origin).Select(static each => each.Order).DefaultIfEmpty(origin).Max()
            + CanvasOrderIncrease;
        taken.Add((node, origin, order));
        return order;
    }

    private static GameObject Layer(string name, GameObject parent, int order, SortingLayer layer = SortingLayer.Default)
    {
        var node = new GameObject(name, parent);
        node.Stretch();
        var canvas = node.Add<Canvas>();
        canvas.Order = order;
        canvas.Layer = layer;
        return node;
    }
}
