using Engine;
using Engine.UI;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms;

// Hooks that only partners' rooms set: in the game itself the ordinary step always runs.
public sealed partial class MethodInjector
{
    [AllowNull]
    public Func<Func<ItemData, bool>, ItemData, bool> ExAffordNodeTest
    {
        get => field ?? (static (test, price) => test(price));
        private set;
    }

    [AllowNull]
    public Action<Action<ItemData>, ItemData> ExBuyNodeCost
    {
        get => field ?? (static (pay, price) => pay(price));
        private set;
    }

    [AllowNull]
    public Action<Action<RoomItem>, RoomItem> ExAddExp
    {
        get => field ?? (static (add, item) => add(item));
        private set;
    }

    [AllowNull]
    public Action<Action<int>, int> ExFlyExpForeplay
    {
        get => field ?? (static (step, exp) => step(exp));
        private set;
    }

    [AllowNull]
    public Func<Func<string, string>, string, string> ExRoomItemExpEffectPath
    {
        get => field ?? (static (choose, path) => choose(path));
        private set;
    }

    [AllowNull]
    public Func<Func<GameObject?, GameObject?>, GameObject?, GameObject?> ExFlyExpTarget
    {
        get => field ?? (static (choose, target) => choose(target));
        private set;
    }

    [AllowNull]
    public Action<Action<GameObject>, GameObject> ExReplaceBoardStar
    {
        get => field ?? (static (replace, star) => replace(star));
        private set;
    }

    [AllowNull]
    public Action<Action<Action, int, Action>, Action, int, Action> ExBuyNodeLackRes
    {
        get => field ?? (static (show, onClose, count, onPurchased) => show(onClose, count, onPurchased));
        private set;
    }

    [AllowNull]
    public Action<Action> ExCloseLackRes
    {
        get => field ?? (static close => close());
        private set;
    }

    [AllowNull]
    public Func<Func<ItemData, int>, ItemData, int> ExLackResAmount
    {
        get => field ?? (static (amount, price) => amount(price));
        private set;
    }

    [AllowNull]
    public Action<Action, Image> ExChangeReputationBadge
    {
        get => field ?? (static (change, _) => change());
        private set;
    }

    [AllowNull]
    public Func<Func<int, bool>, int, bool> ExCantShowSpecialBubbles
    {
        get => field ?? (static (test, id) => test(id));
        private set;
    }
}
