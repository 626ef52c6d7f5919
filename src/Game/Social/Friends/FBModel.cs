/*
 * Supplies the two games' versions of FriendsService: which gift a friend sends, how it is paid
 * out and where its state is saved. The card game keeps its state in StorageGame and the hotel in
 * StorageHotel, so gifts accepted in one do not count in the other. Both instances belong to
 * PostOffice.
 */
using Engine;
using Game.Common;
using Game.Frame;
using Game.Wallet;
using Protocol;
using Sdk.Storage;

namespace Game.Social;

/// <summary>Friends for the card game: a gift is a few coins.</summary>
public sealed partial class FBModel() : FriendsService("mailbox.friend")
{
    public static FBModel Instance => PostOffice.Instance.Friends;

    public override (int ItemId, int Count) Present => (ResourceId.Gold, CardConfig.FriendGiftCoins);

    /// <summary>
    /// Time and count are written together, so whoever changes one must hand back the other: from
    /// (t, 2) to (t, 3), for example.
    /// </summary>
    protected override (long Time, int Count) Accepted
    {
        get => (Saved.LastAcceptEnergyTime, Saved.LastAcceptEnergyCount);
        set => (Saved.LastAcceptEnergyTime, Saved.LastAcceptEnergyCount) = value;
    }

    protected override (bool IsLiked, long Asked) Like
    {
        get => (Saved.LikeUsData.IsLiked, Saved.LikeUsData.Dt);
        set => (Saved.LikeUsData.IsLiked, Saved.LikeUsData.Dt) = value;
    }

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    /// <summary>
    /// Stored in the unit of Days.Now; compare the result of GetInviteFirendTime with that clock
    /// only.
    /// </summary>
    public void SetInviteFirendTime() => Saved.FriendHelpLastDay = Days.Now;

    public long GetInviteFirendTime() => Saved.FriendHelpLastDay;

    /// <summary>
    /// The amount comes from Present, so the gift shown and the gift paid agree. The resource is
    /// named in both places and has to be changed in both.
    /// </summary>
    protected override void Pay() => Gifts.Grant(ResourceId.Gold, Present.Count, new(ItemChangeReason.Mail, "friend"));
}

/// <summary>Friends for the hotel: a gift is one energy.</summary>
public sealed partial class HotelFBModel() : FriendsService("menu.mailbox.friend")
{
    public static HotelFBModel Instance => PostOffice.Instance.HotelFriends;

    public override (int ItemId, int Count) Present => (ResourceId.Energy, 1);

    protected override string Payer => "hotel";

    protected override (long Time, int Count) Accepted
    {
        get => (Saved.LastAcceptEnergyTime, Saved.LastAcceptEnergyCount);
        set => (Saved.LastAcceptEnergyTime, Saved.LastAcceptEnergyCount) = value;
    }

    protected override (bool IsLiked, long Asked) Like
    {
        get => (Saved.LikeUsData.IsLiked, Saved.LikeUsData.Dt);
        set => (Saved.LikeUsData.IsLiked, Saved.LikeUsData.Dt) = value;
    }

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    protected override FriendHeadController MakeHead(GameObject node) => node.Add<HotelFriendHeadController>();

    /// <summary>
    /// Goes through UserData instead of Gifts; here too the count follows Present while the
    /// resource is named again.
    /// </summary>
    protected override void Pay() =>
        UserData.Instance.AddRes(ResourceId.Energy, Present.Count, new(BiEventQuillane.Types.ItemChangeReason.Social));
}
