/*
 * Keeps the friends, the sends and wishes still open today, and the mailbox of gifts in step with
 * the server. RequestFacebookFriendsList loads the friends first and the gifts second, and OnGifts
 * rebuilds the other dictionaries from both. Sends, wishes, claims and replies wait for the
 * server's answer before they touch the dictionaries, then queue events for whoever shows them. A
 * claim also leaves a note in Claims before it is sent, and a note without an answer is sent again
 * after the next gift list. Subclasses supply the reward, its payment and the saved daily count.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Game.Social;

/// <summary>
/// The player's friends and the gifts between them. A day allows one gift and one wish to each friend, and a few gifts to accept.
/// </summary>
public abstract partial class FriendsService(string redDot)
{
    public const float RequestCooldown = 10;

    /// <summary>
    /// Keyed by Facebook id and refilled by Request; OnGifts copies it into the two dictionaries
    /// below before it strikes out whoever is done for today.
    /// </summary>
    public Dictionary<string, FacebookFriend> FBFriends { get; } = [];

    /// <summary>The friends to whom the player can still send a gift today.</summary>
    public Dictionary<string, FacebookFriend> FBFriendsSendingTo { get; } = [];

    /// <summary>The friends whom she can still ask for a gift today.</summary>
    public Dictionary<string, FacebookFriend> FBFriendsAskingFor { get; } = [];

    /// <summary>Gifts to accept and wishes to grant, by their ids.</summary>
    public Dictionary<string, FacebookGift> FBGifts { get; } = [];

    /// <summary>
    /// What is left of the wait, in the unit of Tick's dt. A request may go out once it has reached
    /// zero.
    /// </summary>
    public float CooldownTick { get; set; }

    public string RedDot => redDot;

    /// <summary>The reward for an accepted gift.</summary>
    public abstract (int ItemId, int Count) Present { get; }

    /// <summary>When the player last accepted a gift, in milliseconds, and how many on that day.</summary>
    protected abstract (long Time, int Count) Accepted { get; set; }

    /// <summary>Saved with a claim, so that a repeated one pays the same kind of gift.</summary>
    protected virtual string Payer => "";

    private static Claims Claims => PostOffice.Instance.Claims;

    private static HotelGlobalConfig Config => HotelConfigManager.Instance.HotelGlobalConfig;

    /// <summary>
    /// The saved count holds only for the day of its timestamp, so yesterday's 3 reads as 0 without
    /// anything being reset. The time is in milliseconds and IsToday takes seconds, hence the
    /// division.
    /// </summary>
    private int AcceptedToday => Days.IsToday(Accepted.Time / 1000) ? Accepted.Count : 0;

    /// <summary>
    /// Unseen gifts light the red dot only while the friend list is filled.
    /// </summary>
    private bool HasNew => FBFriends.Count > 0 && FBGifts.Keys.Any(IsNew);

    public bool IsRequestCooldownGood() => CooldownTick <= 0;

    public void EnterCooldown() => CooldownTick = RequestCooldown;

    /// <summary>
    /// The cooldown starts before the answer arrives, so a second call in the meantime sends
    /// nothing, and a failed request has to wait it out too.
    /// </summary>
    public void RequestFacebookFriendsList()
    {
        if (!IsRequestCooldownGood())
            return;
        EnterCooldown();
        Request();
    }

    /// <summary>
    /// Goes past the cooldown and does not start one.
    /// </summary>
    public void DebugRequestFacebookFriendsList() => Request();

    public void RequestGifts() => APIManager.Instance.Send<CListGifts, SListGifts>(new(), OnGifts, NoteFailure);

    /// <summary>
    /// The friends leave FBFriendsSendingTo when the server answers, not at the tap. After a
    /// failure they are still there and can be tried again.
    /// </summary>
    public void SendGifts(IReadOnlyList<string> ids) =>
        Post<CSendGifts, SSendGifts>(
            new() { TargetFacebookIds = { ids }, GiftInfo = new() },
            ids,
            FBFriendsSendingTo,
            new SenttoFriendGiftEvent(ids)
        );

    public void AskGifts(IReadOnlyList<string> ids) =>
        Post<CAskGifts, SAskGifts>(
            new() { TargetFacebookIds = { ids }, GiftInfo = new() },
            ids,
            FBFriendsAskingFor,
            new AskedforFriendGiftEvent(ids)
        );

    /// <summary>
    /// Passes a copy of the keys, because Post later removes entries from this same dictionary
    /// while it walks the ids.
    /// </summary>
    public void SendAllGifts() => SendGifts([.. FBFriendsSendingTo.Keys]);

    public void AskAllGifts() => AskGifts([.. FBFriendsAskingFor.Keys]);

    /// <summary>
    /// The daily limit is checked for the batch as a whole. With a limit of 5, 3 gifts accepted and
    /// a claim for a still open, claiming a and b gives 3 + 2 = 5 and passes, since Union counts a
    /// once. A third id gives 6, and then none of them is claimed.
    /// </summary>
    public void ClaimGifts(IReadOnlyList<string> giftIds, Vector2 from = default)
    {
        if (giftIds.Count == 0)
            return;
        var limit = Config.FBFriendEnergyDailyClaimLimitation;
        // Claims without an answer yet count too, because quick taps would otherwise pass the limit.
        if (AcceptedToday + Claims.Open(Claims.Gift).Union(giftIds).Count() > limit)
        {
            var text =
                $"{Label.Translate("UI_gift_limit_tips_pre_text")} {limit} {Label.Translate("UI_gift_limit_tips_after_text")}";
            CommonUtils.Tell(text);
            return;
        }
        // If the request fails, these notes stay behind, and OnGifts finds them after the next
        // list and repeats the claim.
        foreach (var id in giftIds)
            Claims.Note(Claims.Gift, id, Payer);
        Claim(giftIds, from);
    }

    public void ReplyGifts(IReadOnlyList<string> giftIds)
    {
        if (giftIds.Count == 0)
            return;
        APIManager.Instance.Send<CReplyGifts, SReplyGifts>(
            new() { GiftIds = { giftIds } },
            reply =>
            {
                // Only the ids that the server confirms leave the mailbox. They go before
                // RefreshMailbox, which works out the red dot from the gifts that remain.
                foreach (var id in reply.GiftIds)
                {
                    RemoveFromGifts(id);
                    EventDispatcher.Queue(new RepliedFriendGiftEvent(id));
                }
                RefreshMailbox();
            },
            NoteFailure
        );
    }

    public void RemoveFromSendingTo(string id) => FBFriendsSendingTo.Remove(id);

    public void RemoveFromGifts(string giftId) => FBGifts.Remove(giftId);

    /// <summary>Shows or hides the mailbox and its red dot after the gifts have changed.</summary>
    public void RefreshMailbox()
    {
        EventDispatcher.Queue(new RefreshMailboxVisible());
        RefreshRedDot();
    }

    public void RefreshRedDot() => RedPointCenter.Instance.Set(redDot, HasNew ? 1 : 0);

    /// <summary>True for a gift that the player has not seen.</summary>
    public bool IsNew(string giftId) => !PostOffice.Instance.Marks[giftId];

    public void ClearFriendListAndGiftList()
    {
        // Has to be read before the dictionaries are cleared; without gifts there was no red dot
        // to put out.
        var hadGifts = FBGifts.Count > 0;
        FBFriends.Clear();
        FBGifts.Clear();
        FBFriendsAskingFor.Clear();
        FBFriendsSendingTo.Clear();
        if (hadGifts)
            RefreshRedDot();
    }

    /// <summary>
    /// Builds a head under the parent and shows the friend in it. MakeHead lets a subclass attach
    /// its own controller to the same prefab.
    /// </summary>
    public FriendHeadController? AddHead(GameObject? parent, string? id)
    {
        if (parent is null)
            return null;
        var head = MakeHead(GameObject.Instantiate(Resources.Load<GameObject>("UI/HotelUI/FriendHead")!, parent));
        head.Show(id);
        return head;
    }

    /// <summary>
    /// Counts down and stops at zero.
    /// </summary>
    internal void Tick(float dt) => CooldownTick = Math.Max(CooldownTick - dt, 0);

    protected abstract void Pay();

    protected virtual FriendHeadController MakeHead(GameObject node) => node.Add<FriendHeadController>();

    private void Request() =>
        FacebookManager.Instance.GetFBFriendInGame(friends =>
        {
            FBFriends.Clear();
            // The position in the answer becomes the order for display. A repeated id keeps its
            // first place: a, b, a gives a the order 0 and b the order 1.
            foreach (var (order, info) in friends.Index())
                FBFriends.TryAdd(info.Id, new(info, order));
            // Must follow the filling of FBFriends, because OnGifts takes its candidates from
            // there.
            RequestGifts();
        });

    private static void Post<TRequest, TReply>(
        TRequest request,
        IReadOnlyList<string> ids,
        Dictionary<string, FacebookFriend> open,
        BaseEvent done
    )
        where TRequest : class, Google.Protobuf.IMessage
        where TReply : class, Google.Protobuf.IMessage
    {
        if (ids.Count == 0)
            return;
        FacebookManager.Instance.SendRequest(ids);
        APIManager.Instance.Send<TRequest, TReply>(
            request,
            _ =>
            {
                foreach (var id in ids)
                    open.Remove(id);
                EventDispatcher.Queue(done);
            },
            NoteFailure
        );
    }

    /// <summary>
    /// Starts with every friend open for both a gift and a wish, then strikes out those whom
    /// today's entries already cover.
    /// </summary>
    private void OnGifts(SListGifts reply)
    {
        FBGifts.Clear();
        FBFriendsAskingFor.Clear();
        FBFriendsSendingTo.Clear();
        foreach (var (id, friend) in FBFriends)
        {
            FBFriendsAskingFor[id] = friend;
            FBFriendsSendingTo[id] = friend;
        }
        var me = AccountManager.Instance.GetFacebookId();
        foreach (var (order, gift) in reply.Gifts.Index())
        {
            if (gift.SenderFacebookId == me && gift.IsToday)
            {
                // Helped also began as a wish of the player's, so it uses up the wish to that
                // friend and not the gift. With any other status the entry is a gift she sent, and
                // the friend leaves FBFriendsSendingTo.
                var wasAsked = gift.GiftStatus is GiftStatus.Asked or GiftStatus.Helped;
                var open = wasAsked ? FBFriendsAskingFor : FBFriendsSendingTo;
                // Does nothing when the receiver is no longer among the friends.
                open.Remove(gift.ReceiverFacebookId);
            }
            else if (
                gift.ReceiverFacebookId == me
                && gift.GiftStatus is GiftStatus.Sent or GiftStatus.Asked
                && !Claims.IsSettled(Claims.Gift, gift.GiftId)
            )
            {
                FBGifts.TryAdd(gift.GiftId, new(gift, order));
            }
        }
        EventDispatcher.Queue(new RefreshFriendMailEvent());
        EventDispatcher.Queue(new RefreshFacebookFriendsEvent());
        RefreshMailbox();
        // Asks only for notes with this service's Payer, so that it does not pay claims noted
        // under another one. These repeats have no tapped button, so the reward flies from the
        // default position.
        if (Claims.Open(Claims.Gift, Payer) is { Count: > 0 } unanswered)
            Claim(unanswered);
    }

    private void Claim(IReadOnlyList<string> giftIds, Vector2 from = default) =>
        APIManager.Instance.Send<CClaimGifts, SClaimGifts>(
            new() { GiftIds = { giftIds } },
            reply =>
            {
                foreach (var id in reply.GiftIds)
                {
                    // Accept runs inside the write that removes the note. When the answer comes
                    // twice, the second finds no note: nothing is paid or flown, but the gift
                    // still leaves the mailbox and the event is queued.
                    var isPaid = Claims.Settle(Claims.Gift, id, _ => Accept());
                    if (isPaid)
                        Presents.Fly(Present.ItemId, Present.Count, from);
                    // Until the next list, the giver is not among the friends to whom a gift can be sent.
                    if (FBGifts.Remove(id, out var taken))
                        RemoveFromSendingTo(taken.Gift.SenderFacebookId);
                    EventDispatcher.Queue(new ClaimedFriendGiftEvent(id));
                    RefreshMailbox();
                }
                // Gifts that the server has not confirmed stay in the mailbox and can be claimed again.
                foreach (var id in giftIds.Except(reply.GiftIds))
                    Claims.Drop(Claims.Gift, id);
            },
            NoteFailure
        );

    /// <summary>
    /// Only logs. Dictionaries, claim notes and the cooldown stay as they were.
    /// </summary>
    private static void NoteFailure<T>(ErrorCode code, string text, T? _)
        where T : class => Log.Info($"{typeof(T).Name} failed: {code} {text}");

    /// <summary>
    /// AcceptedToday is read before the new time is stored, so the first gift of a day saves 0 + 1
    /// = 1, whatever yesterday's count was.
    /// </summary>
    private void Accept()
    {
        Pay();
        Accepted = (Utils.GetTimeStamp(), AcceptedToday + 1);
    }

    public sealed record FacebookFriend(FacebookFriendInfoModel Info, int Order);

    public sealed record FacebookGift(Gift Gift, int Order);
}
