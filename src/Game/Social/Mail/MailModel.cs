/*
 * Gives the shared MailService its two forms, which differ in the reward window, the red dot and
 * the place where rewards go. MailModel grants them through Gifts, HotelMailModel through
 * HotelItemModel, and PostOffice holds the instance of each.
 */
using Game.Config;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using Protocol;

namespace Game.Social;

public sealed class MailModel() : MailService(MailRewardWindow.Path, "mailbox.system")
{
    public static MailModel Instance => PostOffice.Instance.Letters;

    /// <summary>
    /// One letter with a positive amount of gold is enough. 1500 gold counts; a gold reward of 0 or
    /// any amount of another item does not.
    /// </summary>
    public bool HasCoins =>
        Mails.Values.Any(static letter =>
            letter.Mail.Rewards.Any(static each =>
                each.RewardValue > 0 && CardPassItemModle.ItemIdToItemType((int)each.RewardId) == CardItemType.Gold
            )
        );

    protected override void AddReward(int itemId, int count, string title) =>
        Gifts.Grant(itemId, count, new(ItemChangeReason.Mail, title) { extras = { ["email_title"] = title } });

    protected override void Fly(int itemId, int count) => Gifts.FlyItem(itemId, count, looksLikeOne: true);
}

/// <summary>The same letters, paid into the hotel's wallets.</summary>
public sealed class HotelMailModel() : MailService(HotelMailController.Path, "menu.mailbox.system")
{
    public static HotelMailModel Instance => PostOffice.Instance.HotelLetters;

    /// <summary>
    /// An item that the hotel has no configuration for gets an empty text.
    /// </summary>
    public override string ParseRewardNumText(int itemId, int count) =>
        HotelItemModel.Instance.GetItemConfigByID(itemId) is null ? "" : CommonUtils.RewardText(itemId, count);

    protected override void AddReward(int itemId, int count, string title) =>
        HotelItemModel.Instance.AddItem(itemId, count, new(BiEventQuillane.Types.ItemChangeReason.Mail) { data1 = title });

    protected override void Fly(int itemId, int count) => Presents.Fly(itemId, count);
}
