/*
 * Lays out a cell for each ingredient found, waits for a tap or the back key, then throws the
 * cells into a picture of the fridge and closes. Open fills the window after Create and keeps the
 * caller's callback until OnCloseWindow. Its delayed step sets isShown, and before that
 * OnClickClose does nothing. OnClickClose starts the flights, and a delay of the same total length
 * closes the window. The stock itself is not touched here.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>Shows what the bags held, and flies it into the fridge, where it is counted already.</summary>
[WindowPath(Path)]
public sealed partial class UIClaimFoodMaterial : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIClaimFoodMaterial";

    private const int InLine = 6;

    // All flights end together, however many there are.
    private const float OpensAfter = 0.25f;
    private const float Step = 0.05f;
    /// <summary>
    /// The first cell flies for 0.8 - 0.05 = 0.75 seconds after a delay of 0.05. From the fifteenth
    /// on, each flies for 0.05 seconds after a delay of 0.75.
    /// </summary>
    private const float FlightSeconds = 0.8f;
    private const float ShortestFlight = 0.05f;

    private readonly List<GameObject> cells = [];
    private Action? tryShowRankView;
    private bool isShown;
    private bool isClose;

    protected internal override bool IsSpent => true;

    public static UIClaimFoodMaterial? Create() =>
        UIManager.Instance.OpenWindow<UIClaimFoodMaterial>(Path, UIWindowType.PopupTip);

    /// <summary>The callback runs once, when the window has gone.</summary>
    public void Open(IEnumerable<KeyValuePair<int, int>> found, GameObject? fridge, Action? tryOpenRank)
    {
        tryShowRankView = tryOpenRank;
        // The picture is laid over the caller's fridge, so the cells seem to land in the real one.
        // With none given it stays where the layout has it.
        if (fridge)
            GetItem("Fridge").CanvasPosition = fridge.CanvasPosition;
        foreach (var (id, count) in found)
        {
            var cell = GameObject.Instantiate(GetItem("Root/TempFoodCell"), GetItem("Root/Group"));
            CookingLook.Picture(cell, "Icon", CookingModel.Instance.FoodDicDic[id].Icon);
            cell.Find<Label>("Num")!.Text = $"{count}";
            cell.Active = true;
            cell.Scale = Vector2.Zero;
            cell.ScaleTo(1, 0.3f).SetEase(Ease.OutBack).SetDelay(OpensAfter + Step * cells.Count);
            cells.Add(cell);
        }
        // Up to six cells stand in one line, more are split over two: seven give four columns, so
        // rows of four and three.
        GetItem<GridLayout>("Root/Group").Columns = cells.Count <= InLine ? cells.Count : (cells.Count + 1) / 2;
        Tweens.Delay(
            OpensAfter,
            () =>
            {
                HoldBackDrumming();
                isShown = true;
                GetItem<Particles>("Root/Sparks").Emit(24);
            },
            Node
        );
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        BindCover("Root/Close", OnClickClose, "");
        ClosesOnBack(Node, OnClickClose);
    }

    protected override void OnOpenWindow(object[] objs) => AudioManager.Instance.PlaySound("sfx_ui_Event_Openfoodbag");

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref tryShowRankView);

    private void OnClickClose()
    {
        // The flights last 0.8 seconds, and a second tap in that time must not start them again.
        if (!isShown || isClose)
            return;
        isClose = true;
        // From here on the tweens place the cells, so the grid must not put them back.
        GetItem<GridLayout>("Root/Group").Enabled = false;
        CookingLook.Picture(Node, "Fridge", "fridge-open");
        foreach (var path in (string[])["Root/Bag", "Root/Title", "Root/Hint"])
            GetItem(path).FadeTo(0, 0.2f);
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        AudioManager.Instance.PlaySound("sfx_ui_Common_Item");
        // Cells move in the coordinates of their group, so the fridge's middle is converted into
        // these.
        var target = GetItem("Root/Group").FromCanvas(GetItem("Fridge").CanvasMiddle);
        foreach (var (index, cell) in cells.Index())
        {
            var from = cell.Position;
            var seconds = Math.Max(FlightSeconds - Step * (index + 1), ShortestFlight);
            // A quick tap can find cells that have not popped in yet. Completing that tween brings
            // them to full size, and it must happen before the flight's own tweens are added to
            // the cell.
            cell.KillTweens(complete: true);
            cell.ScaleTo(0.2f, seconds).SetEase(Ease.InExpo).SetDelay(FlightSeconds - seconds);
            Tweens
                .Number(0, 1, seconds, share => cell.Position = CommonUtils.Parabola(from, target, 120, share), cell)
                .SetEase(Ease.Linear)
                .SetDelay(FlightSeconds - seconds)
                .OnComplete(() => cell.Active = false);
        }
        Tweens.Delay(
            FlightSeconds,
            () =>
            {
                AudioManager.Instance.PlaySound("sfx_ui_Common_Item_down");
                CookingLook.Picture(Node, "Fridge", "fridge");
                Close(null);
            },
            Node
        );
    }
}
