namespace Game.UI;

/// <summary>The card game's spinner.</summary>
public static class WaitingCtrl
{
    public static WaitingManager Instance { get; } = new("CardPassMapUI/TipPrefabs/Waiting");
}
