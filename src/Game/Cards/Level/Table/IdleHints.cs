using Engine;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Lights up the playable cards when the player has not played any for a while.</summary>
internal sealed class IdleHints(CardTable table)
{
    private const float FirstHint = 2.5f;

    private readonly List<GameObject> shown = [];
    private float idle;

    /// <summary>Whether hints are switched off.</summary>
    public bool AreOff { get; set; }

    /// <summary>Hides the hints; the wait for the next one goes on.</summary>
    public void Hide()
    {
        foreach (var light in shown)
            Pool.Give(light);
        shown.Clear();
    }

    /// <summary>The player did something: the wait for a hint begins anew.</summary>
    public void Restart()
    {
        idle = 0;
        Hide();
    }

    /// <summary>The player could play: after a while all that fits is lit, in the levels that ask for it.</summary>
    public void Wait(CardLevel level, float dt)
    {
        if (level.Pass.IsOpenSoftGuide != 1 || AreOff || shown.Count > 0)
            return;
        idle += dt;
        // The very first level gives a hint sooner.
        if (idle < (level.Pass.IsFirst ? FirstHint : Math.Max(level.Settings.SoftGuideTimer, 2)))
            return;
        idle = 0;
        foreach (var card in level.Hints())
            Show(table.ViewOf(card));
    }

    /// <summary>Lets a card shine until the next tap.</summary>
    public void Show(CardNormal view, ShowSoftGuideArrow arrow = ShowSoftGuideArrow.Show)
    {
        // Behind the card, so that only its rim shines; the arrow bobs over it.
        var light = LevelEffects.Take("Hint", view.Node)!;
        light.SetFirst();
        light.Find("Arrow")!.Active = arrow == ShowSoftGuideArrow.Show;
        shown.Add(light);
        view.Beckon();
    }
}
