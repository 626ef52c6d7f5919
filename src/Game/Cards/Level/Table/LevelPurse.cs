using Engine;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>The player's coins beside the table, and through them the way into the store.</summary>
internal sealed class LevelPurse
{
    private readonly GameObject all;
    private readonly GameObject button;
    private readonly Label count;
    private readonly GameObject dot;
    private CardLevel level = null!;
    private float sinceLook;
    private bool isShut;

    public LevelPurse(GameObject window)
    {
        all = window.Find("ContentPanel/GoldContent")!;
        button = all.Find("Root/CoinButton")!;
        count = button.Find<Label>("Root/CountText")!;
        dot = button.Find("Root/RedPoint")!;
    }

    /// <summary>Whether the store can be opened here: not in the very first level, nor in one that is won.</summary>
    public bool HasShop => !isShut && !level.Pass.IsFirst && CardPassModle.Instance.IsReached(level.Settings.ShopGameInOpen);

    /// <summary>Where coins fly to that the player has at once.</summary>
    public GameObject Coin => button.Find("Root/Image")!;

    public void Open(CardLevel played)
    {
        level = played;
        isShut = false;
        count.Text = $"{CardPlayerModle.Instance.GetPlayerCoinCount()}";
        ShowWayIn();
    }

    /// <summary>From now on the purse only shows the coins and does not open the store.</summary>
    public void Shut()
    {
        isShut = true;
        ShowWayIn();
    }

    /// <summary>Counts to the coins that the player has now.</summary>
    public void Show() => UITweenNumber.Create(count, CardPlayerModle.Instance.GetPlayerCoinCount(), 0.5f).WithSound();

    /// <summary>A dot on the purse says that the store offers coins for a video.</summary>
    public void Watch(float dt)
    {
        sinceLook += dt;
        if (sinceLook < 0.5f)
            return;
        sinceLook = 0;
        dot.Active = HasShop && AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.ShopBuyRewardVideo);
    }

    /// <summary>Opens the store. It shows the coins itself, so the purse is hidden meanwhile.</summary>
    public void OpenShop()
    {
        if (!HasShop)
            return;
        CardPassCtrl.OpenShop();
        all.Active = false;
    }

    public void ShopClosed() => all.Active = true;

    private void ShowWayIn()
    {
        button.Find("Root/Button")!.Active = HasShop;
        if (!HasShop)
            dot.Active = false;
        count.Node.Position = new Vector2(HasShop ? 6 : 20, 0);
    }
}
