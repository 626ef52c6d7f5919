using Engine;

namespace Game.Cards.Level;

/// <summary>Lights up the playable cards when the player has not played any for a while.</summary>
internal sealed class IdleHints
{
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

    /// <summary>Counts the time without a move; true when a hint is due. The next one is due after the same time again.</summary>
    public bool IsDue(float dt, float wait)
    {
        if (AreOff || shown.Count > 0)
            return false;
        idle += dt;
        if (idle < wait)
            return false;
        idle = 0;
        return true;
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
