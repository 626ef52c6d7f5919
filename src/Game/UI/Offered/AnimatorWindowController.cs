using System.Collections;
using System.Globalization;
using Engine;
using Engine.Animation;

namespace Game.UI;

/// <summary>
/// The base of partners' windows that open and close with motions of their own: "Shop_in" and "Shop_out" for a window Shop.
/// </summary>
public abstract class AnimatorWindowController : UIWindowController
{
    public const string OPEN_ANI_FORMAT = "{0}_in";
    public const string CLOSE_ANI_FORMAT = "{0}_out";

    private string customOpenStateName = "";
    private string customCloseStateName = "";

    /// <summary>Which motion is played.</summary>
    public enum State
    {
        OPEN,
        CLOSE,
    }

    protected Animator? rootAnimator { get; set; }

    protected string uiName { get; private set; } = "";

    /// <summary>Plays the closing motion and closes the window; false while that is under way.</summary>
    public new virtual bool Close(Action? cb = null)
    {
        if (IsClosing)
            return false;
        base.Close(cb);
        return true;
    }

    protected override void PrivateAwake()
    {
        rootAnimator = Node.Get<Animator>();
        uiName = Node.Name.Replace("(Clone)", "", StringComparison.Ordinal);
    }

    private protected override bool PlayOwnClip(string suffix, Action? onEnd = null)
    {
        StartRoutine(PlayAnimation(suffix == "_in" ? State.OPEN : State.CLOSE, onEnd));
        return true;
    }

    /// <summary>Another animated node, or other names of the motions; what is empty stays as it is.</summary>
    protected void ResetCustomAnimator(string animatorPath, string openState, string closeState)
    {
        if (animatorPath.Length > 0)
            rootAnimator = GetItem<Animator>(Node.TryFind(animatorPath));
        if (openState.Length > 0)
            customOpenStateName = openState;
        if (closeState.Length > 0)
            customCloseStateName = closeState;
    }

    /// <summary>Seconds that a motion takes; 0 when there is none of that name.</summary>
    protected float GetAnimTime(string aniName) => rootAnimator?.Length(aniName) ?? 0;

    protected IEnumerator PlayAnimation(State state, Action? onEnd)
    {
        if (rootAnimator is null)
        {
            Log.Info("Cannot find Animator!");
        }
        else
        {
            var (custom, format) =
                state == State.OPEN ? (customOpenStateName, OPEN_ANI_FORMAT) : (customCloseStateName, CLOSE_ANI_FORMAT);
            var name = custom.Length > 0 ? custom : string.Format(CultureInfo.InvariantCulture, format, uiName);
            if (rootAnimator.Has(name))
                rootAnimator.Play(name);
            yield return Wait.Seconds(GetAnimTime(name));
        }
        onEnd?.Invoke();
    }
}
