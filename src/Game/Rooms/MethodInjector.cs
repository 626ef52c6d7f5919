using Engine.Animation;
using Game.Rooms.Model;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>
/// The steps of decorating that a special room does in its own way. Each hook gets the ordinary step and runs it, until another
/// hook is set; null restores the ordinary one. Those here are set in the room of a post card.
/// </summary>
public sealed partial class MethodInjector : Singletion<MethodInjector>
{
    /// <summary>Gets the ordinary step and the value for it, and answers in its place.</summary>
    public delegate TAnswer Hook<T, TAnswer>(Func<T, TAnswer> ordinary, T value);

    /// <summary>The same for a step without an answer.</summary>
    public delegate void Hook<T>(Action<T> ordinary, T value);

    public static MethodInjector I => Instance;

    [AllowNull]
    public Func<Func<bool>, bool> ExCanShowSelectUIRepBadge
    {
        get => field ?? (static test => test());
        private set;
    }

    [AllowNull]
    public Hook<RoomItem, bool> ExShouldAddExp
    {
        get => field ?? (static (test, item) => test(item));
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

    public void InjectCanShowRepBadgeDelegate(Func<Func<bool>, bool>? method) => ExCanShowSelectUIRepBadge = method;

    public void InjectShouldAddExpDelegate(Hook<RoomItem, bool>? method) => ExShouldAddExp = method;

    public void InjectExHideUIForCompleteShowDelegate(Action<Action>? method) => ExHideUIForCompleteShow = method;

    public void InjectExOnRoomCompleteShowOverDelegate(Action<Action>? method) => ExOnRoomCompleteShowOver = method;

    public void InjectExShouldShowSelectBagNumDelegate(Func<bool, bool>? method) => ExShouldShowSelectBagNum = method;

    public void InjectExExItemCompleteAniDelegate(Action<Action, Animator>? method) => ExItemCompleteAni = method;

    public void InjectCantShowBubblesDelegate(Func<Func<bool>, bool>? method) => ExCantShowBubbles = method;
}
