using Engine;

namespace Game.Cards.Level;

/// <summary>Light on the cards that could be played, for somebody who has not played any for a while.</summary>
internal sealed class IdleHints
{
    private readonly List<GameObject> shown = [];
    private float idle;

    /// <summary>No hints come of themselves.</summary>
    public bool AreOff { get; set; }

    /// <summary>Takes the light away; the wait goes on.</summary>
    public void Hide()
    {
        foreach (var light in shown)
            Pool.Give(light);
        shown.Clear();
    }

    /// <summary>Something was done: the wait begins anew.</summary>
    public void Restart()
    {
        idle = 0;
        Hide();
    }

    /// <summary>Goes on waiting; true when a hint is due. The next is due after as long a wait again.</summary>
    public bool IsDue(float dt, float wait)
    {
        if (AreOff || shown.Count > 0 || (idle += dt) < wait)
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
