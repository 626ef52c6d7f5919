namespace Game.UI;

/// <summary>The same spinner under a path of its own, which opens and closes apart from <see cref="WaitingManager.Instance"/>.</summary>
public static class WaitingCtrl
{
    public static WaitingManager Instance { get; } = new("CardPassMapUI/TipPrefabs/Waiting");
}
