using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// One window. It finds its nodes once in <see cref="PrivateAwake"/> and reads its arguments in <see cref="OnOpenWindow"/>. On
/// the stack, its node "Root" pops in when it opens and out in <see cref="Close"/>. A tree that has clips with its own name and
/// "_in" or "_out" plays those instead.
/// </summary>
public abstract partial class UIWindow : Component
{
    // Seconds for which a new window takes no click, because a double click may have been meant for the screen before.
    private const float ReadyAfter = 0.25f;

    // The last is a message's OK, for one that has nothing else.
    private static readonly string[] WaysOut = ["CloseButton", "CloseBtn", "close", "CancelButton", "NoButton", "YesButton"];

    private readonly EventListeners events = new();
    private readonly List<(GameObject Node, Action Close)> layers = [];
    private Action? whenClosed;

    /// <summary>The path under which the manager keeps this window.</summary>
    public string WindowName { get; internal set; } = "";

    /// <summary>The type it was made with.</summary>
    public UIWindowType m_WindowType { get; internal set; }

    public bool mIsOpen { get; private set; }

    /// <summary>True while neither the back key, nor a sweep over all windows, nor the next window may close it.</summary>
    public virtual bool IsLocked => false;

    /// <summary>True when the player has to close it before the screen behind it goes on.</summary>
    public virtual bool NeedsPlayer => UIManager.ShowUIPushToStack(m_WindowType);

    /// <summary>True while it is the last window on the stack.</summary>
    public bool IsOnTop => UIManager.Instance.Stack is [.., var top] && top == this;

    /// <summary>True while the window leaves: an answer that comes now is ignored.</summary>
    protected bool IsClosing { get; private set; }

    /// <summary>
    /// True when it cannot begin anew, as while it leaves: whoever opens it gets a new one, and it is never only hidden.
    /// </summary>
    protected internal virtual bool IsSpent => IsClosing;

    /// <summary>Clear it in <see cref="PrivateAwake"/> to open silently.</summary>
    protected bool isPlayDefaultOpenAudio { get; set; } = true;

    /// <summary>Set it in <see cref="PrivateAwake"/> for a window that opens with another sound.</summary>
    protected string OpenSound { get; set; } = "sfx_ui_Common_OpenWindow";

    /// <summary>Clear it in <see cref="PrivateAwake"/> for a window with a motion of its own.</summary>
    protected bool PopsIn { get; set; } = true;

    /// <summary>The node with everything that pops in.</summary>
    protected virtual string Body => "Root";

    /// <summary>For a window that opens silently and neither pops in nor out; called in <see cref="PrivateAwake"/>.</summary>
    protected void SkipCommonEffects()
    {
        isPlayDefaultOpenAudio = false;
        PopsIn = false;
    }

    /// <summary>Finds the window's nodes and binds its buttons; once.</summary>
    protected abstract void PrivateAwake();

    /// <summary>Subscribes to the event bus through <see cref="AddEvent"/>; once.</summary>
    protected virtual void AddEventListener() { }

    /// <summary>
    /// Shows what the arguments ask for; at each opening. It takes them by type, with <see cref="Read{T}"/> what it cannot do
    /// without, with <see cref="Optional{T}(object[], int)"/> the rest.
    /// </summary>
    protected virtual void OnOpenWindow(object[] objs) { }

    protected virtual void OnCloseWindow(bool destroy) { }

    /// <summary>The window is on top again.</summary>
    protected virtual void OnReloadWindow() { }

    /// <summary>Every frame while the window is shown.</summary>
    protected virtual void Tick(float dt) { }

    /// <summary>Asks the manager to close this window now. From its last callback on, another one may stand at its path.</summary>
    public virtual void CloseWindowWithinUIMgr(bool destroy = true)
    {
        if (UIManager.Instance.GetUIWindow<UIWindow>(WindowName) == this)
            UIManager.Instance.CloseWindow(WindowName, destroy);
    }

    /// <summary>Closes it at the end of this frame, when it has opened and a press has reached all who hear it.</summary>
    protected void CloseAfterThisFrame() => StartRoutine(CommonUtils.EndOfFrameWork(() => CloseWindowWithinUIMgr()));

    /// <summary>Lets the window pop out and closes it. The callback runs once, whatever closes the window in the end.</summary>
    public void Close(Action? onClosed = null)
    {
        if (!mIsOpen)
        {
            onClosed?.Invoke();
            return;
        }
        whenClosed += onClosed;
        if (IsClosing)
            return;
        BeginClosing();
        if (PlayOwnClip("_out", () => CloseWindowWithinUIMgr()))
        {
            Node.GetOrAdd<Group>().Interactable = false;
        }
        else if (PopsIn && Node.TryFind(Body) is { } root)
        {
            Node.GetOrAdd<Group>().Interactable = false;
            CommonUtils.TweenClose(root, () => CloseWindowWithinUIMgr(), tweenAlpha: true);
        }
        else
        {
            // Without a motion it does not count as closing: it is gone at once.
            IsClosing = false;
            CloseWindowWithinUIMgr();
        }
    }

    /// <summary>
    /// For a window with a last motion of its own, which closes it at its end. The windows behind have the screen again.
    /// </summary>
    protected void BeginClosing()
    {
        IsClosing = true;
        UIManager.Instance.KeepOneShade();
        UIManager.Instance.BringBackBehind(this);
    }

    /// <summary>
    /// The back key: closes what lies over the window, else presses the button that closes it. Returns whether the key is used
    /// up.
    /// </summary>
    public virtual bool OnBackKey()
    {
        if (layers.FindLast(static layer => layer.Node.ActiveInTree).Close is { } closeLayer)
        {
            closeLayer();
            return true;
        }
        if (!UIManager.ShowUIPushToStack(m_WindowType))
            return false;
        if (IsLocked || IsClosing)
            return true;
        var shown = Node.GetBelow<Button>().Where(static button => button.Node.ActiveInTree).ToList();
        var wayOut = WaysOut
            .Select(name => shown.FindLast(button => button.Node.Name == name))
            .FirstOrDefault(static button => button is not null);
        wayOut?.Tap();
        return true;
    }

    /// <summary>
    /// Registers something that opens over the window, such as a help text. While it is shown, the back key closes only that; the
    /// last one registered comes first.
    /// </summary>
    protected void ClosesOnBack(GameObject layer, Action close) => layers.Add((layer, close));

    protected sealed override void Awake()
    {
        PrivateAwake();
        AddEventListener();
        AddEvent(EventEnum.OnResetUI, _ =>
        {
            if (UIManager.ShowUIPushToStack(m_WindowType))
                CloseWindowWithinUIMgr();
        });
    }

    protected sealed override void Update(float dt) => Tick(dt);

    protected override void OnDestroy() => events.RemoveAll();

    internal void OpenWindow(object[] objs, bool takesOverDark = false)
    {
        ShowUI();
        OnOpenWindow(objs);
        if (objs.Length > asked)
            Log.Error($"Window {GetType().Name}: came with {objs.Length} arguments and asks for {asked}");
        // It may have turned away at once; popping in would stop it from going.
        if (!IsClosing && !PlayOwnClip("_in") && PopsIn && UIManager.ShowUIPushToStack(m_WindowType))
            PopIn(takesOverDark);
        UIManager.Instance.KeepOneShade();
        if (isPlayDefaultOpenAudio)
            AudioManager.Instance.PlaySound(OpenSound);
        EventDispatcher.Queue(EventEnum.OnOpenWindow, this);
    }

    internal void CloseWindowOnlyCalledByUIManager(bool destroy)
    {
        // A failure is only logged: the window must go, and those below it must hear of it.
        new Action(() => OnCloseWindow(destroy)).Run(this);
        EventDispatcher.Queue(EventEnum.OnCloseWindow, this, destroy);
        mIsOpen = false;
        if (destroy)
        {
            Node.Destroy();
            // The node is destroyed only at the end of the frame. Until then the window must not hear any event.
            events.RemoveAll();
        }
        else
        {
            Node.Active = false;
        }
        Once.Take(ref whenClosed).Run(this);
    }

    internal void ReloadWindow()
    {
        // The window may be closing together with the question that it asked.
        if (IsClosing)
            return;
        ShowUI();
        OnReloadWindow();
    }

    private void ShowUI()
    {
        Node.Active = true;
        mIsOpen = true;
        FadeRoot(away: false);
    }

    private void PopIn(bool takesOverDark)
    {
        if (Node.TryFind(Body) is not { } root)
            return;
        CommonUtils.TweenOpen(root);
        var all = Node.GetOrAdd<Group>();
        all.Alpha = 1;
        all.Interactable = false;
        root.GetOrAdd<Group>().Alpha = 1;
        Tweens.Delay(ReadyAfter, () => all.Interactable = !IsClosing).SetReal();
        // When it replaces another window, the dark background stays, and only the body fades in.
        var entering = takesOverDark ? root : Node;
        entering.Get<Group>()!.Alpha = 0;
        entering.FadeTo(1, 0.12f);
    }

    // False when the tree has no such clip.
    private protected virtual bool PlayOwnClip(string suffix, Action? onEnd = null)
    {
        var state = WindowName[(WindowName.LastIndexOf('/') + 1)..] + suffix;
        if (Node.Get<Animator>() is not { } animator || !animator.Has(state))
            return false;
        animator.Play(state, onEnd);
        return true;
    }
}
