using Engine;
using Game.Cards.Rules;
using Game.Guide;

namespace Game.Cards.Level;

/// <summary>Lights up the playable cards when the player has not played any for a while.</summary>
internal sealed class IdleHints(CardTable table)
{
    private readonly List<GameObject> shown = [];

    // Seconds since the player's last move was over. No hint comes while this is below any number.
    private float idle;

    /// <summary>Hides the hints; the wait for the next one goes on.</summary>
    public void Hide()
    {
        foreach (var light in shown)
            Pool.Give(light);
        shown.Clear();
    }

    /// <summary>The player did something: the wait for a hint begins anew, so many seconds later.</summary>
    public void Restart(float after = 0)
    {
        Begin(after);
        Hide();
    }

    /// <summary>The same, but the hints that are shown stay.</summary>
    public void Begin(float after = 0) => idle = -after;

    /// <summary>No more hints, until the next <see cref="Restart"/>.</summary>
    public void Stop()
    {
        idle = float.NegativeInfinity;
        Hide();
    }

    /// <summary>
    /// Once the wait is over all that fits is lit, in the levels that ask for it. While a lesson is shown, no wait begins and no hint
    /// comes.
    /// </summary>
    public void Wait(CardLevel level, float dt)
    {
        var begins = idle <= 0 && idle + dt > 0;
        idle += dt;
        var isOver = idle >= level.Settings.SoftGuideTimer;
        if (level.Pass.IsOpenSoftGuide != 1 || !begins && !isOver)
            return;
        if (QZ7GameGuideManager.Instance.CheckGuideIsRunning())
        {
            idle = float.NegativeInfinity;
            return;
        }
        if (!isOver)
            return;
        Stop();
        foreach (var card in level.Hints())
            Show(table.ViewOf(card));
    }

    /// <summary>Lets a card shine until the next tap.</summary>
    public void Show(CardNormal view, ShowSoftGuideArrow arrow = ShowSoftGuideArrow.Show)
    {
        if (shown.Find(each => each.Parent == view.Node) is not { } light)
        {
            // Behind the card, so that only its rim shines; the arrow bobs over it.
            light = LevelEffects.Take("Hint", view.Node)!;
            light.SetFirst();
            shown.Add(light);
        }
        light.Find("Arrow")!.Active = arrow == ShowSoftGuideArrow.Show;
        view.Beckon();
    }
}
