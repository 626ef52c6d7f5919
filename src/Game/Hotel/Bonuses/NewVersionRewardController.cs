/*
 * Lists the gifts of NewVersionGift and gives them on a tap. The list is read once in
 * PrivateAwake, so that the cells and the flights in OnClickClaim share one order.
 */
using Engine;
using Engine.UI;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

/// <summary>Shows the thanks for an update; its one button takes them.</summary>
public sealed class NewVersionRewardController : UIWindow
{
    public const string Path = "Osk3UI/NewVersionReward/NewVersionReward";

    private const float FlightSeconds = 1.2f;

    private List<KeyValuePair<int, int>> rewards = [];
    private GameObject list = null!;

    public override bool OnBackKey()
    {
        // The back key takes the gifts too, instead of leaving without them.
        if (!IsClosing)
            GetItem<Button>("Root/Main/ClaimButton").Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        list = GetItem("Root/Main/MainGroup/Rewards");
        BindClick("Root/Main/ClaimButton", OnClickClaim);
        rewards = [.. NewVersionGift.Rewards ?? []];
        CommonUtils.FillList(list, rewards.Count, (i, cell) =>
            CommonUtils.ShowReward(cell, "IconImage", "CountText", rewards[i].Key, rewards[i].Value)
        );
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Without a row in the table there is nothing to take, so the window closes and Claim is
        // not called.
        if (NewVersionGift.Rewards is null)
            CloseWindowWithinUIMgr();
    }

    private void OnClickClaim()
    {
        // A second tap during the closing would give the gifts again.
        if (IsClosing)
            return;
        NewVersionGift.Claim();
        // The first child of the list is the hidden template of the others.
        foreach (var (i, (id, count)) in rewards.Index())
            Gifts.Fly(id, count, list.Children[i + 1].CanvasPosition, seconds: FlightSeconds);
        Close();
    }
}
