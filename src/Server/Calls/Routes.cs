/*
 * Maps the path and method of a request to the service method that answers it. The constructor
 * registers each endpoint through On, which takes the address from the API table by the name of
 * the request type and wraps the typed service method in a Route. Find then only looks up what was
 * registered, as nothing is added after construction. The caller reads the body with the Route it
 * gets and passes the message to that Route's Answer.
 */
using Google.Protobuf;
using Protocol.Uploads;
using Server.Services;

namespace Server.Calls;

/// <summary>The service that answers each request.</summary>
internal sealed class Routes
{
    /// <summary>
    /// Supplies the path, method and packing rule of each request type. Both fields are set before
    /// the constructor's body runs, so On can rely on them.
    /// </summary>
    private readonly APITable table = APIConfig.Build();
    /// <summary>
    /// The method is part of the key, so one path can lead to different routes for different
    /// methods.
    /// </summary>
    private readonly Dictionary<(string Path, string? Method), Route> routes = [];

    public Routes()
    {
        // The type arguments let the compiler check that the service method accepts this request
        // and returns this reply. The order of these lines has no effect on the lookup.
        On<CLogin, SLogin>(SignIn.Answer);
        On<CBindFacebook, SBindFacebook>(Identities.BindSocial);
        On<CUnbindFacebook, SUnbindFacebook>(Identities.UnbindSocial);
        On<CBindApple, SBindApple>(Identities.BindSecond);
        On<CUnbindApple, SUnbindApple>(Identities.UnbindSecond);
        On<CBindEmail, SBindEmail>(Identities.BindEmail);
        On<CUnbindEmail, SUnbindEmail>(Identities.UnbindEmail);
        On<CInviteFinished, SInviteFinished>(Players.FinishInvite);
        On<CListInvited, SListInvited>(Players.ListInvited);
        // Agrees without looking at the player or the request; the deletion itself is a call of
        // its own.
        On<CCheckDeleteAccount, SCheckDeleteAccount>((_, _) => new() { Result = true });
        On<CDeleteAccount, SDeleteAccount>(Players.Delete);

        On<CGetProfile, SGetProfile>(Profiles.Get);
        On<CCreateProfile, SCreateProfile>(Profiles.Create);
        On<CUpdateProfile, SUpdateProfile>(Profiles.Update);
        On<CGetPersonas, SGetPersonas>(Persona.Get);
        On<CUpdatePersonas, SUpdatePersonas>(Persona.Update);
        On<CGetPlayerProperties, SGetPlayerProperties>(Persona.Properties);

        On<CPreparePayment, SPreparePayment>(Payments.Prepare);
        On<CVerifyPayment, SVerifyPayment>(Payments.Verify);
        On<CFulfillPayment, SFulfillPayment>(Payments.Fulfill);
        On<CListUnfulfilledPayments, SListUnfulfilledPayments>(Payments.ListUnfulfilled);
        On<CCheckSubPayments, SCheckSubPayments>(Payments.ListOwned);

        On<CListMail, SListMail>(Mailbox.List);
        On<CClaimMail, SClaimMail>(Mailbox.Claim);
        On<CCheckClaimMail, SCheckClaimMail>(Mailbox.Check);
        On<CCheckClaimMails, SCheckClaimMails>(Mailbox.CheckMany);
        On<CListGifts, SListGifts>(Gifts.List);
        On<CSendGifts, SSendGifts>(Gifts.Send);
        On<CAskGifts, SAskGifts>(Gifts.Ask);
        On<CClaimGifts, SClaimGifts>(Gifts.Claim);
        On<CReplyGifts, SReplyGifts>(Gifts.Reply);
        On<CSendUserComplainMessage, SSendUserComplainMessage>(Support.Send);
        On<CListUserComplainMessage, SListUserComplainMessage>(Support.List);
        On<CCheckUserComplainMessage, SCheckUserComplainMessage>(Support.Check);
        On<CUploadFile, SUploadFile>(Uploads.Put);
        On<CSendEvents, SSendEvents>(Analytics.Keep);

        // Returns the server's clock in milliseconds since 1970, taken from the call so that it
        // agrees with the time the rest of the request sees.
        On<CHeartBeat, SHeartBeat>((call, _) => new() { Timestamp = (ulong)call.Now });
        On<CGetConfig, SGetConfig>(Configuration.ByRoute);
        On<CGetSegmentationConfig, SGetSegmentationConfig>(Configuration.ByGroup);
        On<CGetResActivities, SGetResActivities>(Calendar.Activities);
        On<CGetActivityTimes, SGetActivityTimes>(Calendar.Times);
        On<CListAnnouncements, SListAnnouncements>(Calendar.Announcements);
        On<CGetShopConfig, SGetShopConfig>(Calendar.Sales);

        On<CListLeaderboard, SListLeaderboard>(Leaderboards.List);
        On<CListLeaderboardFriends, SListLeaderboardFriends>(Leaderboards.ListFriends);
        On<CUpdateLeaderboard, SUpdateLeaderboard>(Leaderboards.Update);
        On<CListMultipleLeaderboards, SListMultipleLeaderboards>(Leaderboards.ListMany);
        On<CUpdateMultipleLeaderboards, SUpdateMultipleLeaderboards>(Leaderboards.UpdateMany);
        On<CGetMultipleLeaderboardsMeInfo, SGetMultipleLeaderboardsMeInfo>(Leaderboards.Standings);
        On<CQuitMultipleLeaderboards, SQuitMultipleLeaderboards>(Leaderboards.Quit);

        // This server has no coupons, push messages, test groups, bundles or ad settings: the answers are empty, in the expected
        // form.
        On<CClaimCoupon, SClaimCoupon>((_, _) => throw new Refusal(ErrorCode.CouponNotExistsError, "no such coupon"));
        On<CBindFirebase, SBindFirebase>((_, _) => new());
        On<CGetTestGroups, SGetTestGroups>((_, _) => new());
        On<CGetABTestConfig, SGetABTestConfig>((_, _) => new());
        // Subscriptions is a text that holds JSON, so having none is written as an empty array.
        On<CCheckSubscription, SCheckSubscription>((_, _) => new() { Subscriptions = "[]" });
        // Sends back the id from the request and stores nothing.
        On<CAutoSendUserComplainMessage, SAutoSendUserComplainMessage>((_, request) => new() { Id = request.Id });
        On<CGetAdMediationConfigs, SGetAdMediationConfigs>((_, _) => new() { Json = "{}" });
        On<CGetActivities, SGetActivities>((_, _) => new());
        On<CGetBundles, SGetBundles>((_, _) => new());
        On<CGetResBundles, SGetResBundles>((_, _) => new());
        On<CGetNewResBundles, SGetNewResBundles>((_, _) => new());
    }

    /// <summary>
    /// Returns null for an unknown pair. The comparison is exact, upper and lower case included,
    /// and a null method finds only an entry registered without one.
    /// </summary>
    public Route? Find(string path, string? method) => routes.GetValueOrDefault((path, method));

    /// <summary>
    /// Registers one endpoint. For CHeartBeat the name "CHeartBeat" picks the table entry, whose
    /// uri and method become the key, so a request type needs an entry under exactly its own name.
    /// </summary>
    private void On<TRequest, TReply>(Func<Call, TRequest, TReply> answer)
        where TRequest : class, IMessage
        where TReply : class, IMessage
    {
        var entry = table.Entries[typeof(TRequest).Name];
        // Add throws when two requests share path and method, so a clash shows when Routes is
        // constructed instead of one route silently replacing the other. The cast holds because
        // Route.Read creates its message from this same name; a caller that passes another type of
        // message gets an InvalidCastException.
        routes.Add(
            (entry.uri, entry.method),
            new(typeof(TRequest).Name, entry, (call, request) => answer(call, (TRequest)request))
        );
    }
}
