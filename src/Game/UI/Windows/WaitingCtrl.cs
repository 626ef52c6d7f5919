namespace Game.UI;

/// <summary>The card game's own spinner. New code takes <see cref="WaitingManager.Instance"/>.</summary>
public static class WaitingCtrl
{
    public static WaitingManager Instance { get; } = new("CardPassMapUI/TipPrefabs/Waiting");
}
