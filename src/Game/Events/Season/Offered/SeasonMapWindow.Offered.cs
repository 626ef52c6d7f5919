using Engine;
using Game.Wallet;

namespace Game.Events.Season;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SeasonMapWindow
{
    /// <summary>Gives a list that belongs to no line, and shows it.</summary>
    public void OpenMapTreasureReward(List<string> entries, int levelId)
    {
        Gifts.Grant(entries, new(data1: $"{levelId}"));
        ShowReward(entries, static () => CardPlayerModle.Instance.ShowCoins());
    }

    /// <param name="completeCB">Called when the vessel has arrived, with whether it was seen to move.</param>
    public void RefreshCompleteSlider(Action<bool>? completeCB, bool isPlayAnimation)
    {
        if (strip is not null)
            arrived += completeCB;
        RefreshCompleteSlider(isPlayAnimation);
    }

    public GameObject FindSeasonTicketBtn() => seasonTicketBtn;

    public GameObject FindTurnBackBtn() => turnBackBtn;

    public GameObject FindHelpBtn() => GetItem(Hud + "RightTopGroup/helpBtn");
}
