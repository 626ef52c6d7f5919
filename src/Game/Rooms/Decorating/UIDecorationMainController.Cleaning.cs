/*
 * Shows the broom with its star price in a room that needs cleaning, and runs the sweep once the
 * player agrees to pay. Sweep runs as the window's current flow: a star flies, the screen must be
 * free, then RoomManager cleans and its callback takes the price. Status, flow and payment are
 * shared with the buying of places and designs. Both exits of Sweep call BackToMainUIState, which
 * chooses the resting status anew.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Game.Wallet;

namespace Game.Rooms.Decorating;

// The broom, which sweeps a room on the first visit.
public sealed partial class UIDecorationMainController
{
    private const float BroomStarSeconds = 1;
    private const string CleanAddReputationUniCode = "CleanBtnClick";

    private StarBoard cleanBoard = null!;

    public GameObject CleanBtn => GetItem("Root/CleanButton");

    /// <summary>
    /// Recomputes the resting status, for instance from Waiting to NeedClean when CurrentRoom is
    /// now an unswept one. A purchase, preview or scene keeps its status.
    /// </summary>
    public void ShowWhatIsDue()
    {
        if (!IsAtRest)
            return;
        Status = Rest;
        Refresh();
    }

    /// <summary>The first tap shows the price, the second pays it.</summary>
    public void OnClickCleanBtn()
    {
        if (cleanBoard.IsOut)
            ExecuteClean();
        else
            ShowCleanBoard();
    }

    public void ShowCleanBoard()
    {
        if (!IsBusy && !cleanBoard.IsOut)
            cleanBoard.Unfold();
    }

    public static void CleanAddReputation(Room room) =>
        Reputation.Instance.Model?.SetOtherReputationExp(
            room.Data.MapId,
            room.Id,
            CleanAddReputationUniCode,
            room.Data.RoomConfig.Item_Exp
        );

    private void InitCleanBtn()
    {
        // Refresh also runs on events such as STAR_CHANGED, and must not fold the board or rescale
        // the broom in the middle of a sweep.
        if (IsBusy)
            return;
        // The list blurs only the room, and the broom would lie sharp behind its cards.
        CleanBtn.Active = Status == DecoStatus.NeedClean && UIRoomListPanelController.Instance is null;
        if (!CleanBtn.Active || CurrentRoom is not { } room)
        {
            cleanBoard.Fold(animate: false);
            return;
        }
        // Only an offset of exactly two numbers counts; otherwise the broom goes to zero.
        var place = room.Data.RoomConfig.PosOffset is [var x, var y] ? new Vector2(x, y) : Vector2.Zero;
        CleanBtn.Position = KeepInside(place, CleanBtn.Parent!);
        // Undoes the shrinking to 0 at the end of a sweep.
        CleanBtn.Scale = Vector2.One;
        var price = Purchases.CleanPrice(room);
        var canPay = UserData.Instance.CanAfford(price);
        GetItem<Image>("PlaceBg/Back", CleanBtn).Show(UIBubble.Back(canPay));
        cleanBoard.Show("UI_home_clean", price.count, canPay);
    }

    /// <summary>Pays and sweeps, or says where stars come from.</summary>
    internal void ExecuteClean()
    {
        if (IsBusy || CurrentRoom is not { NeedClean: true } room)
            return;
        if (!UserData.Instance.CanAfford(Purchases.CleanPrice(room)))
        {
            UILackOfStarController.Open();
            return;
        }
        Run(DecoStatus.EffectFlying, Sweep(room));
        // Must follow Run, which sets flow. While this routine is unfinished, OnDialogue lets a
        // scene replace the busy status.
        payment = flow;
    }

    private IEnumerator Sweep(Room room)
    {
        CardPlayerModle.Instance.BIStarCost(Purchases.CleanPrice(room).count);
        HomeBar.HideOtherUIForPopPanel();
        if (!cleanBoard.IsOut)
            cleanBoard.Unfold(animate: false);
        yield return cleanBoard.Pay("icons/star-badge", CurrencyUtils.GetTransform(TopCurrencyType.Star), BroomStarSeconds);
        yield return Wait.Seconds(0.3f);
        yield return ScreenIsFree();
        // From here a scene no longer changes the status, so the sweep runs to its end.
        payment = null;
        if (Status != DecoStatus.EffectFlying)
        {
            // A scene of the story or a lesson has begun meanwhile. Nothing is paid yet.
            BackToMainUIState();
            yield break;
        }
        CleanBtn.ScaleTo(0, 0.2f).SetEase(Ease.InBack).OnComplete(() => CleanBtn.Active = false);
        var isClean = false;
        RoomManager.Instance.ExecuteClean(() =>
        {
            Purchases.PayForClean(room);
            CleanAddReputation(room);
            isClean = true;
        });
        // The flag is set last in the callback, so the price and the experience are settled before
        // any scene starts.
        yield return Wait.Until(() => isClean);
        var isTold = false;
        var hasScene = RoomManager.Instance.TryShowDialogue(RoomScene.OnCleanOver, room.Id, () => isTold = true);
        if (hasScene)
        {
            yield return Wait.Until(() => isTold);
            RoomManager.Instance.TeachAfterSweep();
        }
        BackToMainUIState();
    }
}
