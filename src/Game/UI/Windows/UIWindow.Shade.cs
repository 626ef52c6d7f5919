using Engine;
using Engine.Animation;
using Game.Frame;

namespace Game.UI;

// What lies behind the frame of a window: the screen, which it darkens, and other windows.
public abstract partial class UIWindow
{
    // The windows for which its frame is hidden, and whether it is hidden now.
    private readonly List<Type> goesFirst = [];
    private bool hasGivenWay;

    private GameObject? shade;
    private bool isShadeShown = true;

    /// <summary>
    /// Hides this window's frame while a window of that type is open over it, because both frames have nearly the same size.
    /// </summary>
    protected void GivesWayTo<T>()
        where T : UIWindow => GivesWayTo(typeof(T));

    /// <summary>The same for a window that is known only by its path.</summary>
    protected void GivesWayTo(Type other)
    {
        goesFirst.Add(other);
        AddEvent<UIWindow>(EventEnum.OnOpenWindow, opened =>
        {
            if (other.IsInstanceOfType(opened) && opened.mIsOpen && mIsOpen)
                FadeRoot(away: true);
        });
        // A window beside the stack is not told when it is on top again, so it listens for the other one closing.
        AddEvent<UIWindow, bool>(EventEnum.OnCloseWindow, (closed, _) =>
        {
            if (other.IsInstanceOfType(closed) && mIsOpen)
                FadeRoot(away: false);
        });
    }

    /// <summary>True while the window darkens the screen behind it; a closing one does not count.</summary>
    internal bool Darkens
    {
        get
        {
            if (!mIsOpen || IsClosing)
                return false;
            shade ??= Node.TryFind("Shade") ?? Node.TryFind("MaskImg");
            return shade is { ActiveInTree: true };
        }
    }

    /// <summary>
    /// Shows the window again while the other one still pops out. Otherwise the screen behind both would be seen for a moment.
    /// </summary>
    internal void ComeBackBehind(UIWindow leaving)
    {
        if (mIsOpen && !IsClosing && goesFirst.Exists(type => type.IsInstanceOfType(leaving)))
            FadeRoot(away: false);
    }

    /// <summary>Fades its shade in or out; only called by the manager.</summary>
    internal void ShowShade(bool on)
    {
        if (on == isShadeShown)
            return;
        isShadeShown = on;
        shade!.FadeTo(on ? 1 : 0, 0.12f).SetReal();
    }

    private void FadeRoot(bool away)
    {
        if (away == hasGivenWay)
            return;
        hasGivenWay = away;
        GetItem(Body).FadeTo(away ? 0 : 1, 0.12f);
    }
}
