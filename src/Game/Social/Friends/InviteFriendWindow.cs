using Engine.UI;
using Game.Common;
using Game.Config.Global;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Social;

/// <summary>The invitation alone. The first one of a day pays a few coins, when the player returns from it.</summary>
[WindowPath(Path)]
public sealed class InviteFriendWindow : UIWindow
{
    public const string Path = "CardLoginUI/Prefabs/InvitePanel";

    private const string Buttons = "Store/Image/LayoutButton/";

    protected override string Body => "Store";

    private static int Coins => QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList[0].InviteRewardDiamond;

    private static bool PaysToday => Days.IsOver(FBModel.Instance.GetInviteFirendTime());

    protected override void PrivateAwake()
    {
        OpenSound = "Solitaire_Pop01";
        BindClick("Store/Image/close", () => Close(), "sfx_ui_Common_ClickButton");
        BindCover("MaskImg", () => Close(), "sfx_ui_Common_ClickButton");
        BindClick(Buttons + "InviteButton2", Invite);
        GetItem<Label>(Buttons + "Reward/Text_Suntan").Text = $"+{Coins}";
    }

    protected override void OnOpenWindow(object[] objs) => GetItem(Buttons + "Reward").Active = PaysToday;

    private void Invite()
    {
        if (!AccountManager.Instance.HasBindFacebook())
        {
            UIManager.Instance.OpenWindow<FBLoginFirstController>(UIWindowType.Normal)?.SendOpenBI("invite");
            return;
        }
        Node.GetOrAdd<InviteReturn>().After(ShareModel.Instance.MessagerInvite, OnInviteCallback);
    }

    private void OnInviteCallback()
    {
        var pays = PaysToday;
        StorageManager.Instance.InOneWrite(() =>
        {
            if (pays)
                Gifts.Grant(ResourceId.Gold, Coins, new(ItemChangeReason.Invite));
            // While the clock is set back the later time stays, or the prize would come again once the clock is right.
            if (pays || Days.Now > FBModel.Instance.GetInviteFirendTime())
                FBModel.Instance.SetInviteFirendTime();
        });
        if (!pays)
            return;
        GetItem(Buttons + "Reward").Active = false;
        Gifts.ShowerCoins(Coins);
    }
}
