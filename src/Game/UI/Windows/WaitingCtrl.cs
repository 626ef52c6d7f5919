namespace Game.UI;

/// <summary>
/// The same spinner for the card game's windows, under a path of its own: it opens and closes apart from
/// <see cref="WaitingManager.Instance"/>.
/// </summary>
public static class WaitingCtrl
{
    public static WaitingManager Instance { get; } = new("CardPassMapUI/TipPrefabs/Waiting");
}
