using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Config;
using Game.Frame;
using Game.Social;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Prompts;

/// <summary>Asks for a like and thanks with coins, without checking whether one was given.</summary>
public abstract class LikeUsWindow : UIWindow
{
    // Seconds in which the browser opens. The like is saved and paid after that.
    private const float BrowserSeconds = 2;

    private bool isLiked;

    private static int Reward => QZ7Utils.GetGlobalConfigList() is [var global, ..] ? global.FBLikeUsRewardGold : 0;

    /// <summary>Where the window's parts lie in its tree.</summary>
    protected abstract string Root { get; }

    /// <summary>Where its two buttons lie.</summary>
    protected abstract string Buttons { get; }

    /// <summary>The page to like; empty when there is none.</summary>
    protected abstract string Page { get; }

    protected abstract FriendsService Model { get; }

    protected virtual WaitingManager Waiting => WaitingManager.Instance;

    protected abstract void OnShown();

    protected abstract void OnLater();

    protected virtual void OnLike() { }

    protected virtual void Fly(int coins) => Gifts.FlyItem(ResourceId.Gold, coins);

    /// <summary>Why she gets the coins, for the statistics.</summary>
    protected abstract SolitaireBIManager.ItemChangeReasonArgs Reason { get; }

    protected override void PrivateAwake()
    {
        BindClick($"{Buttons}/FirstButton", Like, "sfx_ui_Common_ClickButton").Careful = true;
        BindClick($"{Buttons}/LaterButton", Later, "sfx_ui_Common_ClickButton");
        BindClick($"{Root}/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        if (Node.TryFind("MaskImg") is not null)
            BindCover("MaskImg", () => Close(), "sfx_ui_Common_Cancel");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        GetItem<Label>($"{Root}/MiddleGroup/Number").Text = $"x{Reward}";
        OnShown();
    }

    private void Later()
    {
        if (isLiked || IsClosing)
            return;
        OnLater();
        CloseWindowWithinUIMgr();
    }

    private void Like()
    {
        if (isLiked || IsClosing)
            return;
        // The window was opened again by its button, so it only opens the page.
        if (Model.IsLiked)
        {
            WebLink.Open(Page);
            Close();
            return;
        }
        isLiked = true;
        // No advert right after the player has left the game for the browser.
        AdLogicManager.Instance.IsNextBreakSpared = true;
        OnLike();
        WebLink.Open(Page);
        Waiting.OpenWindow(BrowserSeconds);
        Tweens.Delay(BrowserSeconds, PopReward, Node).SetReal();
    }

    private void PopReward()
    {
        CloseWindowWithinUIMgr();
        StorageManager.Instance.InOneWrite(() =>
        {
            Model.LikeUs();
            Gifts.Grant(ResourceId.Gold, Reward, Reason);
        });
        Fly(Reward);
    }
}
