using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.Rooms.Model;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>
/// The steps of decorating that a special room may do in its own way. Each hook gets the ordinary step and runs it, until another
/// hook is set; null restores the ordinary one.
/// </summary>
public sealed partial class MethodInjector : Singletion<MethodInjector>
{
    public static MethodInjector I => Instance;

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
    public Func<Func<bool>, bool> ExCanShowSelectUIRepBadge
    {
        get => field ?? (static test => test());
        private set;
    }

    [AllowNull]
    public Func<Func<RoomItem, bool>, RoomItem, bool> ExShouldAddExp
    {
        get => field ?? (static (test, item) => test(item));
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
    public Action<Action> ExHideUIForCompleteShow
    {
        get => field ?? (static hide => hide());
        private set;
    }

    [AllowNull]
    public Action<Action> ExOnRoomCompleteShowOver
    {
        get => field ?? (static over => over());
        private set;
    }

    [AllowNull]
    public Func<bool, bool> ExShouldShowSelectBagNum
    {
        get => field ?? (static flag => flag);
        private set;
    }

    [AllowNull]
    public Action<Action, Image> ExChangeReputationBadge
    {
        get => field ?? (static (change, _) => change());
        private set;
    }

    [AllowNull]
    public Action<Action, Animator> ExItemCompleteAni
    {
        get => field ?? (static (play, _) => play());
        private set;
    }

    [AllowNull]
    public Func<Func<bool>, bool> ExCantShowBubbles
    {
        get => field ?? (static test => test());
        private set;
    }

    [AllowNull]
    public Func<Func<int, bool>, int, bool> ExCantShowSpecialBubbles
    {
        get => field ?? (static (test, id) => test(id));
        private set;
    }

    public void InjectCanShowRepBadgeDelegate(Func<Func<bool>, bool>? method) => ExCanShowSelectUIRepBadge = method;

    public void InjectShouldAddExpDelegate(Func<Func<RoomItem, bool>, RoomItem, bool>? method) => ExShouldAddExp = method;

    public void InjectExHideUIForCompleteShowDelegate(Action<Action>? method) => ExHideUIForCompleteShow = method;

    public void InjectExOnRoomCompleteShowOverDelegate(Action<Action>? method) => ExOnRoomCompleteShowOver = method;

    public void InjectExShouldShowSelectBagNumDelegate(Func<bool, bool>? method) => ExShouldShowSelectBagNum = method;

    public void InjectExExItemCompleteAniDelegate(Action<Action, Animator>? method) => ExItemCompleteAni = method;

    public void InjectCantShowBubblesDelegate(Func<Func<bool>, bool>? method) => ExCantShowBubbles = method;
}
