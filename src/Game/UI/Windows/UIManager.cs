using Engine;
using Engine.UI;
using Sdk.Core;

namespace Game.UI;

/// <summary>Opens, stacks, closes and finds windows by path. One that was only hidden is kept for the next time.</summary>
public sealed partial class UIManager : Manager<UIManager>
{
    private readonly Dictionary<string, UIWindow> mMemoryWindows = [];
    private readonly List<UIWindow> mStackWindows = [];
    private double closedAt = double.MinValue;

    // When the last window disappeared without an animation. A window opened at that moment replaces it, and keeps its dark
    // background.
    private double darkLeftAt = -1;

    /// <summary>Two presses of the back key in fewer seconds are a double one.</summary>
    public const float DoublePress = 0.3f;

    /// <summary>True for the types that go onto the stack.</summary>
    public static bool ShowUIPushToStack(UIWindowType type) => type is UIWindowType.Normal or UIWindowType.PopupTip;

    /// <summary>The open windows of the stack, the top one last.</summary>
    public IReadOnlyList<UIWindow> Stack => mStackWindows;

    /// <summary>How many windows wait for the player, on the stack and beside it.</summary>
    public int Waiting
    {
        get
        {
            var count = mStackWindows.Count;
            foreach (var window in mMemoryWindows.Values)
                if (window && window.mIsOpen && IsBesideStack(window))
                    count++;
            return count;
        }
    }

    public bool IsBusy => Waiting > 0;

    /// <summary>All windows that are shown, screens and maps included.</summary>
    public IEnumerable<UIWindow> Shown => mMemoryWindows.Values.Where(static window => window && window.Node.Active);

    /// <summary>
    /// True for a moment after a window has left the stack, or the back key has done something: pressing that key now is the
    /// second half of a double press.
    /// </summary>
    public bool HasJustClosed => Time.RealNow - closedAt < DoublePress;

    /// <summary>
    /// Called when a window has left the stack, or a tip of a level has gone, which looks like one, and after each press of the back
    /// key that was used.
    /// </summary>
    public void NoteClosed() => closedAt = Time.RealNow;

    /// <summary>
    /// Opens a pop-up over everything that is open. An argument that the window reads with Optional may be null
    /// (<c>callback!</c>).
    /// </summary>
    public UIWindow? OpenWindow(string uipath, params object[] objs) => OpenWindow(uipath, UIWindowType.PopupTip, objs);

    public UIWindow? OpenWindow(string uipath, UIWindowType windowType, params object[] objs) =>
        Open(uipath, WindowClasses.Find(uipath), windowType, objs, type =>
            UIRoot.Instance.CreateWindow(uipath, type, windowType)
        );

    /// <summary>Opens a window whose class names its path.</summary>
    public T? OpenWindow<T>(UIWindowType windowType, params object[] objs)
        where T : UIWindow => OpenWindow<T>(WindowClasses.PathOf<T>(), windowType, objs);

    public T? OpenWindow<T>(string uipath, UIWindowType windowType, params object[] objs)
        where T : UIWindow => OpenWindowCtrlLayer<T>(uipath, UIWindowLayer.None, windowType, objs);

    /// <summary>Opens a window in a fixed drawing order.</summary>
    public T? OpenWindowCtrlLayer<T>(string uipath, UIWindowLayer layer, UIWindowType windowType, params object[] objs)
        where T : UIWindow =>
        (T?)Open(uipath, typeof(T), windowType, objs, type => UIRoot.Instance.CreateWindow(uipath, type, windowType, layer));

    /// <summary>Opens a map, which lies behind all windows.</summary>
    public T? OpenMap<T>(string uipath, UIWindowType windowType, params object[] objs)
        where T : UIWindow => (T?)Open(uipath, typeof(T), windowType, objs, type => UIRoot.Instance.CreateMap(uipath, type!));

    /// <summary>
    /// Closes a window, for good or to be opened again as it is; the one below it is told. False when there is none.
    /// </summary>
    public bool CloseWindow(string windowName, bool destroy = true)
    {
        if (Cached(windowName) is not { } window)
            return false;
        if (window.Darkens)
            darkLeftAt = Time.RealNow;
        Finish(window, destroy);
        KeepOneShade();
        if (!mStackWindows.Remove(window))
            return true;
        // The touch that closes a tip is meant for something else.
        if (window is not TipBoxItemsController)
            NoteClosed();
        mStackWindows.RemoveAll(static each => !each);
        if (mStackWindows.Count > 0)
            mStackWindows[^1].ReloadWindow();
        return true;
    }

    /// <summary>
    /// Closes the stack from the top down, and what stands beside it and waits for the player. The latter is always destroyed.
    /// </summary>
    public void CloseAllOpenWindows(bool destroy = true)
    {
        CloseStack(destroy, static _ => false);
        foreach (var window in Shown.Where(IsBesideStack).ToArray())
            CloseWindow(window.WindowName);
    }

    /// <summary>Closes the windows of the stack, except locked ones, such as a question that must be answered.</summary>
    public void CloseAllWindowsExcludeImportanceWindow(bool destroy = true) =>
        CloseStack(destroy, static window => window.IsLocked);

    /// <summary>Destroys every window, hidden and fixed ones included.</summary>
    public void ClearAllWindows()
    {
        foreach (var path in mMemoryWindows.Keys.ToArray())
            CloseWindow(path);
    }

    /// <summary>The window at the path, if it is shown.</summary>
    public UIWindow? GetOpenedWindowByPath(string uipath) => Cached(uipath) is { Node.Active: true } window ? window : null;

    /// <summary>The same, if it is of that class.</summary>
    public T? GetOpenedWindowByPath<T>(string uipath)
        where T : UIWindow => GetOpenedWindowByPath(uipath) as T;

    /// <summary>The window at the path, shown or hidden, if it is of that class.</summary>
    public T? GetUIWindow<T>(string uipath)
        where T : UIWindow => Cached(uipath) as T;

    public bool IsWindowOpen(string uiPath) => GetOpenedWindowByPath(uiPath) is not null;

    /// <summary>True when no window is shown but those of the list; maps do not count.</summary>
    public bool OnlyThisUIOpen(params ReadOnlySpan<string> uipath)
    {
        foreach (var (path, window) in mMemoryWindows)
            if (window && window.Node.Active && window.Node.Parent != UIRoot.Instance.MapRoot && !uipath.Contains(path))
                return false;
        return true;
    }

    public void HideLoading() => UIRoot.Instance.mUILoading.Active = false;

    /// <summary>Offers the back key to the shown windows, front to back, until one takes it.</summary>
    public bool OnBackKey()
    {
        // A second quick press belongs to what the first has done, and not to the screen behind it.
        if (HasJustClosed && !IsBusy)
            return true;
        foreach (var window in FrontToBack(static each => each.mIsOpen))
            if (window.OnBackKey())
                return true;
        return false;
    }

    /// <summary>
    /// Shows only the front window's shade, so that a question does not darken the screen a second time. Called at each change.
    /// </summary>
    internal void KeepOneShade()
    {
        foreach (var (i, window) in FrontToBack(static each => each.Darkens).Index())
            window.ShowShade(i == 0);
    }

    /// <summary>Shows the windows again that were hidden for this one, as soon as it begins to close.</summary>
    internal void BringBackBehind(UIWindow leaving)
    {
        foreach (var window in FrontToBack(static each => each.mIsOpen))
            window.ComeBackBehind(leaving);
    }

    private UIWindow[] FrontToBack(Predicate<UIWindow> isAsked) =>
        [
            .. mMemoryWindows
                .Values.Where(each => each && isAsked(each))
                .OrderByDescending(static each => each.Node.Get<Engine.UI.Canvas>()?.Order ?? 0),
        ];

    // Its own type counts: what was made as a pop-up, and later opened as a screen, is none of these.
    private static bool IsBesideStack(UIWindow window) => window.NeedsPlayer && !ShowUIPushToStack(window.m_WindowType);

    private UIWindow? Open(string uipath, Type? type, UIWindowType windowType, object[]? objs, Func<Type?, UIWindow?> create)
    {
        var isForDevelopers = WindowClasses.Find(uipath)?.IsDefined(typeof(ForDevelopersAttribute), false) == true;
        if (isForDevelopers && !Frame.GameOptions.Current.Debug)
            return null;
        Log.Info($"Open Window{uipath}");
        var goesOnStack = ShowUIPushToStack(windowType);
        var wasOnStack = goesOnStack && BringUp(Cached(uipath));
        // A spent window makes way for a new one. So does one of another class, because some trees serve several.
        while (Cached(uipath) is { } old && (old.IsSpent || type is not null && old.GetType() != type))
            CloseWindow(uipath);
        var window = Cached(uipath);
        if (window is null)
        {
            window = create(type);
            if (window is null)
            {
                Log.Error($"Create ui fail: {uipath}");
                return null;
            }
            window.WindowName = uipath;
            window.m_WindowType = windowType;
        }
        else if (window is { mIsOpen: false, m_WindowType: UIWindowType.PopupTip })
            UIRoot.Instance.BringToFront(window.Node);
        if (windowType == UIWindowType.Normal && !wasOnStack && mStackWindows is [.., { IsLocked: false } top] && top != window)
            top.CloseWindowWithinUIMgr();
        // Whoever waited for the end of that one may have opened another one here.
        while (Cached(uipath) is { } other && other != window)
            CloseWindow(uipath);
        mMemoryWindows[uipath] = window;
        if (goesOnStack && !mStackWindows.Contains(window))
            mStackWindows.Add(window);
        window.OpenWindow(objs ?? [], takesOverDark: darkLeftAt == Time.RealNow);
        return window;
    }

    // A window that is on the stack already comes to the top: those above it are closed. False when it is not there.
    private bool BringUp(UIWindow? window)
    {
        var at = window is null ? -1 : mStackWindows.IndexOf(window);
        if (at < 0)
            return false;
        var above = mStackWindows[(at + 1)..];
        mStackWindows.RemoveRange(at + 1, above.Count);
        for (var i = above.Count - 1; i >= 0; i--)
            above[i].CloseWindowWithinUIMgr();
        return true;
    }

    private void CloseStack(bool destroy, Predicate<UIWindow> spare)
    {
        var spared = new List<UIWindow>();
        while (mStackWindows.Count > 0)
        {
            var top = mStackWindows[^1];
            // A window that was made as a screen, and later opened as one of the stack, stays with all below it.
            if (top.m_WindowType == UIWindowType.Fixed)
                break;
            mStackWindows.RemoveAt(mStackWindows.Count - 1);
            if (spare(top))
            {
                spared.Insert(0, top);
                continue;
            }
            if (Cached(top.WindowName) is not null)
                Finish(top, destroy);
        }
        mStackWindows.AddRange(spared);
        KeepOneShade();
    }

    private void Finish(UIWindow window, bool destroy)
    {
        destroy |= window.IsSpent;
        // Removed first, because a callback may open a window at the same path.
        if (destroy)
            mMemoryWindows.Remove(window.WindowName);
        window.CloseWindowOnlyCalledByUIManager(destroy);
    }

    // A window whose nodes were destroyed elsewhere is removed here, and made anew.
    private UIWindow? Cached(string path)
    {
        if (!mMemoryWindows.TryGetValue(path, out var window))
            return null;
        if (window)
            return window;
        mMemoryWindows.Remove(path);
        mStackWindows.Remove(window);
        return null;
    }
}
