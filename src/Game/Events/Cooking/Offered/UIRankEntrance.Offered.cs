namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIRankEntrance
{
    /// <summary>Opens the standings if the player's place has changed since she saw them.</summary>
    public void TryOpen()
    {
        var saved = Contest.GetStorageRank();
        if (saved.PlayerLastRank == saved.PlayerRank)
            return;
        OnOpenRankCall();
        ChangeRank();
    }
}
