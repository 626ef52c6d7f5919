/*
 * Lets the steps of paying for a place, awarding experience and reporting missing stars be
 * replaced, in the same singleton as the hooks for a post card's room. An Inject method stores a
 * replacement; whoever performs the step reads the property and invokes it with the ordinary step
 * and its values. Each property has one slot, so a second injection displaces the first and does
 * not wrap it. Since the ordinary step comes as an argument, the replacement decides whether it
 * runs and with what value.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms;

// Hooks for the rooms of partners. Nothing in the game itself sets them; RoomSteps has the ordinary steps.
public sealed partial class MethodInjector
{
    /// <summary>
    /// Says that stars are missing. The player can play for them, or buy them and with them the place. The first callback takes the
    /// button that she has tapped, if any.
    /// </summary>
    public delegate void LackOfStars(Action<GameObject?> onPlay, int stars, Action buyPlace);

    /// <summary>
    /// The setter accepts null, but the getter puts a pass-through in its place, so callers can
    /// invoke the hook without a null check.
    /// </summary>
    [AllowNull]
    public Hook<ItemData, bool> ExAffordNodeTest
    {
        get => field ?? (static (test, price) => test(price));
        private set;
    }

    public void InjectAffordNodeDelegate(Hook<ItemData, bool>? method) => ExAffordNodeTest = method;

    [AllowNull]
    public Hook<ItemData> ExBuyNodeCost
    {
        // No answer comes back, so a replacement that leaves out pay does not tell the caller that
        // the ordinary payment was skipped.
        get => field ?? (static (pay, price) => pay(price));
        private set;
    }

    public void InjectBuyNodeCostDelegate(Hook<ItemData>? method) => ExBuyNodeCost = method;

    [AllowNull]
    public Hook<RoomItem> ExAddExp
    {
        get => field ?? (static (add, design) => add(design));
        private set;
    }

    public void InjectAddExpDelegate(Hook<RoomItem>? method) => ExAddExp = method;

    [AllowNull]
    public Hook<int> ExFlyExpForeplay
    {
        get => field ?? (static (step, exp) => step(exp));
        private set;
    }

    public void InjectFlyExpForeplayDelegate(Hook<int>? method) => ExFlyExpForeplay = method;

    [AllowNull]
    public Hook<string, string> ExRoomItemExpEffectPath
    {
        get => field ?? (static (choose, path) => choose(path));
        private set;
    }

    public void InjectExpEffectPathDelegate(Hook<string, string>? method) => ExRoomItemExpEffectPath = method;

    /// <summary>
    /// Both the proposed target and the answer may be null, so a replacement has to cope with null.
    /// </summary>
    [AllowNull]
    public Hook<GameObject?, GameObject?> ExFlyExpTarget
    {
        get => field ?? (static (choose, target) => choose(target));
        private set;
    }

    public void InjectFlyExpTargetDelegate(Hook<GameObject?, GameObject?>? method) => ExFlyExpTarget = method;

    [AllowNull]
    public Hook<GameObject> ExReplaceBoardStar
    {
        get => field ?? (static (replace, star) => replace(star));
        private set;
    }

    public void InjectExReplaceBoardStarDelegate(Hook<GameObject>? method) => ExReplaceBoardStar = method;

    [AllowNull]
    public Action<LackOfStars, Action<GameObject?>, int, Action> ExBuyNodeLackRes
    {
        // Hands on all three values unchanged; buyPlace is only passed along here, not run.
        get => field ?? (static (show, onPlay, stars, buyPlace) => show(onPlay, stars, buyPlace));
        private set;
    }

    public void InjectExBuyNodeLackResDelegate(Action<LackOfStars, Action<GameObject?>, int, Action>? method) =>
        ExBuyNodeLackRes = method;

    [AllowNull]
    public Action<Action> ExCloseLackRes
    {
        get => field ?? (static close => close());
        private set;
    }

    public void InjectExCloseLackResDelegate(Action<Action>? method) => ExCloseLackRes = method;

    [AllowNull]
    public Hook<ItemData, int> ExLackResAmount
    {
        get => field ?? (static (amount, price) => amount(price));
        private set;
    }

    public void InjectExLackResAmountDelegate(Hook<ItemData, int>? method) => ExLackResAmount = method;

    [AllowNull]
    public Action<Action, Image> ExChangeReputationBadge
    {
        // The ordinary change takes no arguments, so the Image reaches only a replacement and is
        // dropped here.
        get => field ?? (static (change, _) => change());
        private set;
    }

    public void InjectExChangeReputationBadgeDelegate(Action<Action, Image>? method) => ExChangeReputationBadge = method;

    [AllowNull]
    public Hook<int, bool> ExCantShowSpecialBubbles
    {
        get => field ?? (static (test, place) => test(place));
        private set;
    }

    /// <summary>
    /// Stored without negation: the method answers whether the bubbles can't be shown, so true
    /// means no.
    /// </summary>
    public void InjectShowSpecialBubblesDelegate(Hook<int, bool>? method) => ExCantShowSpecialBubbles = method;
}
