using Engine;
using Engine.UI;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

public sealed partial class SeasonMapWindow
{
    /// <summary>Gives a list that belongs to no line, and shows it.</summary>
    public void OpenMapTreasureReward(List<string> entries, int levelId)
    {
        Gifts.Grant(entries, new(data1: $"{levelId}"));
        ShowReward(entries, static () => CardPlayerModle.Instance.ShowCoins());
    }

    /// <summary>Lets the counter go to the player's coins, at once or in half a second.</summary>
    public void RefreshPlayerGold(bool isInitRefresh) =>
        UITweenNumber
            .Create(
                GetItem<Label>(Coins + "/Root/CountText"),
                CardPlayerModle.Instance.GetPlayerCoinCount(),
                isInitRefresh ? 0 : 0.5f
            )
            .WithSound();

    public void SetScorllViewPosByCardGroup() => strip?.Scroll = strip.AtCar;

    public GameObject FindSeasonTicketBtn() => seasonTicketBtn;

    public GameObject FindTurnBackBtn() => turnBackBtn;

    public GameObject FindHelpBtn() => GetItem(Hud + "RightTopGroup/helpBtn");
}
