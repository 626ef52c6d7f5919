using System.Collections;
using Engine;
using Game.Guide;
using Game.Home;
using Game.UI;

namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CookingModel
{
    // The home bar comes back in so long; then all rests a moment.
    private const float BarSeconds = 0.5f;
    private const float RestSeconds = 0.2f;

    public bool CheckAutoPop()
    {
        if (!IsActivityInRewardWithRes())
            return false;
        Tell(BIType.PopShow, ("pop_name", BIActivityType));
        return true;
    }

    /// <summary>A step that waits so many seconds, or for the end of the frame, and then calls.</summary>
    public static IEnumerator DelayCall(float t, Action? call)
    {
        yield return t > 0 ? Wait.Seconds(t) : Wait.EndOfFrame;
        call?.Invoke();
    }

    /// <summary>
    /// Gives a lesson once the screen has come to rest, and lets nobody touch anything before. The lesson before it is not asked
    /// for.
    /// </summary>
    public IEnumerator DOGuide(QZ7GameGuideType guide, QZ7GameGuideType preGuide, Action? readyAction)
    {
        UIMask.Enable(true);
        // Also when the caller's action fails: under the mask not even the back key helps.
        try
        {
            yield return Wait.EndOfFrame;
            if (UIMainGroupController.Instance is { IsOut: true })
                yield return Wait.Seconds(BarSeconds);
            if (Guides.CheckDoGuide(guide))
            {
                yield return Wait.Seconds(RestSeconds);
                readyAction?.Invoke();
            }
            yield return Wait.EndOfFrame;
            Guides.DoGuide(guide);
        }
        finally
        {
            UIMask.Enable(false);
        }
    }
}
