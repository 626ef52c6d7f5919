/*
 * Gives the decorating window a set of short entry points. Most are setters or forwarders that
 * reach fields and methods held elsewhere in the same class, so they act on the same board, room
 * and status as the rest of it. Two do more: the choice of a place looks it up by id in the
 * current room, and the star flight sets the status before it hands the callback to the effect.
 */
using Engine;
using Game.Config.Rooms;
using Game.UI;

namespace Game.Rooms.Decorating;

public sealed partial class UIDecorationMainController
{
    public void SetCurrencyTrans(GameObject? counter) => currencyTrans = counter;

    public void SetCurrencyTypeForEffectFly(int resourceId) => decorResType = resourceId;

    public bool ShowingCleanBoard => cleanBoard.IsOut && CurrentRoom is { NeedClean: true };

    public void HideCleanBtnBoard() => cleanBoard.Fold();

    public void HideCleanBtn() => CleanBtn.Active = false;

    public void OnClickCleanBtn(GameObject? obj) => OnClickCleanBtn();

    /// <summary>
    /// The config is dropped; the bubble alone is passed on.
    /// </summary>
    public void ToBuyNodeProcedure(UIBubble bubble, TableRoom_Node nodeConfig) => ToBuyNodeProcedure(bubble);

    /// <summary>The panel finds its place beside the piece by itself.</summary>
    public void ToDecorationSelectProcedure(Vector2 roomNodePos, TableRoom_Node nodeConfig, bool needFocus, bool onBuy)
    {
        // With no current room, or an id that the room lacks, nothing opens. The position is not
        // used.
        if (CurrentRoom?.GetNode(nodeConfig.Id) is { } node)
            ToDecorationSelectProcedure(node, needFocus, onBuy);
    }

    /// <summary>Writes the player's coins and stars anew.</summary>
    public void updateUserData() => CurrencyUtils.StaticUpdate();

    /// <summary>Flies stars from their counter. The room is busy until the caller ends that.</summary>
    public void PlayFlyStar(int count, GameObject? target, Action? callback)
    {
        // Set ahead of the checks, so the status is EffectFlying even when no star flies and the
        // callback runs at once.
        Status = DecoStatus.EffectFlying;
        if (count <= 0 || target is null || CurrencyUtils.GetTransform(TopCurrencyType.Star) is not { } counter)
        {
            callback?.Invoke();
            return;
        }
        EffectManager.Instance.Fly(
            new Flight("icons/star-badge", counter.CanvasPosition, target.CanvasPosition)
            {
                Target = target,
                Count = count,
                Seconds = BroomStarSeconds,
                EndScale = 0.65f,
                StartSound = "sfx_ui_Common_Star",
                LandSound = "sfx_ui_Common_Star_down",
                Done = callback,
            }
        );
    }

    public static DecoStatus CurrentStatus => I?.Status ?? DecoStatus.Unknown;

    /// <summary>Shows the broom, when the room needs it, or hides it.</summary>
    public void DeployCleanState(bool show)
    {
        // Runs for both values, so true leaves the decision to what the room needs. The broom is
        // hidden afterwards, because this call may show it.
        ShowWhatIsDue();
        if (!show)
            HideCleanBtn();
    }
}
