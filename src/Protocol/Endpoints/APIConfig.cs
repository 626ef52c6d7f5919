/*
 * Builds the table in which a request's class name finds its endpoint, together with the list of
 * tracked events. Build makes a new APITable, puts in the core rows and then lets the chosen
 * services add theirs through their own static Load. The finished table is kept in one static
 * field that both public lists read. The first read builds it with all services if SetUp has not
 * been called before. A request name may occur only once in all the rows loaded together, because
 * APITable.Add throws on a second one.
 */
using Protocol.Uploads;

namespace Protocol;

/// <summary>
/// Where each request goes. The core rows stand here; every other service adds its own in a class that derives from this one.
/// </summary>
public class APIConfig
{
    /// <summary>
    /// The order counts for tracked events, as APITable.Track keeps the first row of a name:
    /// "marketing_purchase_probability_most_likely" stays with PennmarkAPIConfig and its token, and
    /// the plain row of QuillaneAPIConfig is dropped. Each class listed needs its own Load. Without
    /// one, its name would lead to the inherited core Load, and the core rows would be added twice,
    /// which throws.
    /// </summary>
    private static readonly (string Name, Action<APITable> Load)[] Services =
    [
        (nameof(PennmarkAPIConfig), PennmarkAPIConfig.Load),
        (nameof(QuillaneAPIConfig), QuillaneAPIConfig.Load),
        (nameof(LeaderboardAPIConfig), LeaderboardAPIConfig.Load),
        (nameof(AbtestAPIConfig), AbtestAPIConfig.Load),
        (nameof(PersonasAPIConfig), PersonasAPIConfig.Load),
    ];

    /// <summary>
    /// Null only until the first read or SetUp; after that the same table serves every read until
    /// SetUp replaces it.
    /// </summary>
    private static APITable? current;

    /// <summary>The endpoints by the request's class name: those of all services, unless <see cref="SetUp"/> named one.</summary>
    public static IReadOnlyDictionary<string, APIEntry> APIEntries => Current.Entries;

    /// <summary>The events that are also sent to attribution and vendor analytics, each name once.</summary>
    public static IReadOnlyList<ThirdPartyTrackingConfig> TrackingRows => Current.Tracking;

    private static APITable Current => current ??= Build();

    /// <summary>
    /// Replaces the whole table instead of adding to it, so a list fetched earlier still shows the
    /// old rows. With "LeaderboardAPIConfig" the result has the core and leaderboard endpoints and
    /// no tracked events.
    /// </summary>
    public static void SetUp(string className) => current = Build(className);

    /// <summary>The core rows and those of the named class; without a name, those of every class.</summary>
    public static APITable Build(string className = "")
    {
        // A new table for each call: loading into a filled one would throw at the first name it
        // already has.
        var table = new APITable();
        Load(table);
        // The name must match exactly, including case. An unknown one raises no error and leaves
        // just the core rows.
        foreach (var (name, load) in Services)
            if (className.Length == 0 || className == name)
                load(table);
        return table;
    }

    /// <summary>
    /// Static, so the derived classes hide it with "new" and do not override it. None of them calls
    /// this one; Build does that once, before theirs.
    /// </summary>
    public static void Load(APITable table)
    {
        // The key comes from nameof, so it follows when the class is renamed. What a row leaves
        // out has the default of APIEntry: this one uses https, waits 10 seconds, is not packed
        // and needs a signed-in player.
        table.Add(nameof(CHeartBeat), new("/api/heart_beat", "GET"));
        table.Add(nameof(CGetConfig), new("/client_config", "GET", scheme: "http", ignoreAuth: true));
        table.Add(nameof(CSendEvents), new("/bi", "POST", gzip: true, ignoreAuth: true));
        // Login has to work without a signed-in player, since it is what signs one in.
        table.Add(nameof(CLogin), new("/api/account/login", "POST", timeout: 20, ignoreAuth: true));
        table.Add(nameof(CBindFacebook), new("/api/account/facebook", "POST", timeout: 20));
        table.Add(nameof(CUnbindFacebook), new("/api/account/facebook/logout", "POST"));
        table.Add(nameof(CBindEmail), new("/api/account/email", "POST"));
        table.Add(nameof(CUnbindEmail), new("/api/account/email/logout", "POST"));
        table.Add(nameof(CBindApple), new("/api/account/apple", "POST"));
        table.Add(nameof(CUnbindApple), new("/api/account/apple/logout", "POST"));
        table.Add(nameof(CInviteFinished), new("/api/account/invite_finished", "POST"));
        table.Add(nameof(CListInvited), new("/api/account/list_invited", "GET"));
        table.Add(nameof(CBindFirebase), new("/api/account/bind_firebase", "POST"));
        table.Add(nameof(CGetPlayerProperties), new("/api/account/player_properties", "GET"));
        table.Add(nameof(CCheckDeleteAccount), new("/api/account/check_delete", "GET"));
        table.Add(nameof(CDeleteAccount), new("/api/account/confirm_delete", "POST"));
        // The three profile requests share one path, and just the method tells them apart.
        // Changing a method here therefore changes what is asked for.
        table.Add(nameof(CGetProfile), new("/api/profile", "GET"));
        table.Add(nameof(CCreateProfile), new("/api/profile", "POST", timeout: 20, gzip: true));
        table.Add(nameof(CUpdateProfile), new("/api/profile", "PUT", timeout: 60, gzip: true));
        // The payment rows set their own timeout of 20 or 60 seconds, so a caller may wait much
        // longer than the usual 10.
        table.Add(nameof(CPreparePayment), new("/api/payment/prepare", "POST", timeout: 20));
        table.Add(nameof(CVerifyPayment), new("/api/payment/verify", "POST", timeout: 60, gzip: true));
        table.Add(nameof(CFulfillPayment), new("/api/payment/fulfill", "POST", timeout: 20));
        table.Add(nameof(CListUnfulfilledPayments), new("/api/payment/unfulfilled", "GET", timeout: 20));
        table.Add(nameof(CCheckSubscription), new("/api/payment/subscription", "GET", timeout: 60));
        table.Add(nameof(CSendUserComplainMessage), new("/api/user_complain", "POST"));
        table.Add(nameof(CListUserComplainMessage), new("/api/user_complain", "GET"));
        table.Add(nameof(CCheckUserComplainMessage), new("/api/user_complain/check", "GET"));
        table.Add(nameof(CAutoSendUserComplainMessage), new("/api/user_complain/auto", "POST"));
        table.Add(nameof(CListMail), new("/api/mail", "GET"));
        table.Add(nameof(CClaimMail), new("/api/mail/claim", "POST"));
        table.Add(nameof(CCheckClaimMail), new("/api/mail/check_claim", "POST"));
        table.Add(nameof(CCheckClaimMails), new("/api/mail/mul_check_claim", "POST"));
        table.Add(nameof(CListGifts), new("/api/gift", "GET"));
        table.Add(nameof(CSendGifts), new("/api/gift/send", "POST"));
        table.Add(nameof(CClaimGifts), new("/api/gift/claim", "POST"));
        table.Add(nameof(CAskGifts), new("/api/gift/ask", "POST"));
        table.Add(nameof(CReplyGifts), new("/api/gift/reply", "POST"));
        table.Add(nameof(CClaimCoupon), new("/api/coupon/claim", "POST"));
        table.Add(nameof(CGetAdMediationConfigs), new("/api/ad_mediation", "GET"));
        table.Add(nameof(CGetActivities), new("/api/activity", "GET"));
        table.Add(nameof(CGetResActivities), new("/api/activity/res_activity", "GET"));
        table.Add(nameof(CGetActivityTimes), new("/api/activity/time_activity", "GET"));
        // Like CGetConfig and CSendEvents, this has a path without "/api" and needs no signed-in
        // player.
        table.Add(nameof(CListAnnouncements), new("/announcement", "GET", ignoreAuth: true));
        table.Add(nameof(CUploadFile), new("/api/helpers/upload_file", "POST", timeout: 30, gzip: true));
        table.Add(nameof(CGetBundles), new("/api/bundle_activity", "GET"));
        table.Add(nameof(CGetResBundles), new("/api/bundle_activity/res_bundles", "GET"));
        table.Add(nameof(CGetNewResBundles), new("/api/bundle_activity/new_res_bundles", "GET"));
        table.Add(nameof(CGetShopConfig), new("/api/shop", "GET"));
        table.Add(nameof(CCheckSubPayments), new("/api/payment/check_subscription", "GET", timeout: 60));
        table.Add(nameof(CGetTestGroups), new("/api/account/test_groups", "GET", timeout: 60));
        table.Add(nameof(CGetSegmentationConfig), new("/api/segmentation_config", "GET"));
    }
}
