namespace Game.Events.Cooking;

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
