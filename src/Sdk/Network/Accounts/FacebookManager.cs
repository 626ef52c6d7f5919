using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Sdk.Core;
using Sdk.Plugins;
using Friends = System.Collections.Generic.List<Sdk.Network.FacebookFriendInfoModel>;

namespace Sdk.Network;

/// <summary>
/// The account with friends: sign-in, lists of friends, requests and sharing. The game calls it the Beach Club.
/// </summary>
public sealed partial class FacebookManager : LoginManager<FacebookManager>
{
    /// <summary>
    /// When true, the player has to sign in again only after a changed password; when false, whenever the token is refused.
    /// </summary>
    public bool ReauthFacebookAccessTokenCareCode { get; set; } = true;

    protected override IUserLogin Service => SDK.GetInstance().loginService ?? new NoLogin(SDK.GetInstance().loginDispatcher);

    protected override int[] Permissions
    {
        get
        {
            var settings = ConfigurationController.Instance;
            (int Permission, bool IsAsked)[] all =
            [
                (Constants.kUserPermissionLoginToken, settings.kUserPermissionLoginToken),
                (Constants.kUserPermissionBasicInfo, settings.kUserPermissionBasicInfo),
                (Constants.kUserPermissionPublish, settings.kUserPermissionPublish),
                (Constants.kUserPermissionFriendList, settings.kUserPermissionFriendList),
            ];
            return [.. all.Where(static row => row.IsAsked).Select(static row => row.Permission)];
        }
    }

    private static ISocialNetwork Network => SDK.GetInstance().SocialNetwork;

    public void ReauthFacebookToken(UserLoginCallback? callback)
    {
        Expect(callback);
        Service.ReauthToken(Permissions);
    }

    /// <summary>The friends who play the game. The action is not called when the player has to sign in again first.</summary>
    public void GetFBFriendInGame(Action<Friends> action)
    {
        if (!AccountManager.Instance.HasBindFacebook())
            action([]);
        else
            GetFriends("me/friends?fields=id,name,picture", friends => MainThread.Post(() => action(friends)));
    }

    /// <summary>Asks the first of these friends to come and play. The answer is always false, and says nothing.</summary>
    public bool SendRequest(IReadOnlyList<string> facebookIds)
    {
        if (facebookIds.Count > 0)
            Network.Post(
                $"{facebookIds[0]}/apprequests",
                new() { ["action_type"] = "SEND", ["message"] = "Come play" },
                LogAnswer
            );
        return false;
    }

    /// <summary>Always true, as is <see cref="FeedShare"/>: whether it worked is only logged.</summary>
    public bool AppRequest(string message)
    {
        Network.AppRequest(message, LogAnswer);
        return true;
    }

    public bool MessangerShare(
        string linkUrl,
        string imageUrl,
        string pageId,
        string title,
        string subTitle,
        string buttonText
    ) => Network.ShareInMessage(linkUrl, imageUrl, pageId, title, subTitle, buttonText);

    /// <summary>Shares a link. The caption and the source are not used.</summary>
    public bool FeedShare(
        string link,
        string linkName,
        string linkCaption,
        string linkDescription,
        string picture,
        string mediaSource
    )
    {
        Network.ShareLink(link, linkName, linkDescription, picture);
        return true;
    }

    /// <summary>Reports a failed call, and asks the player to sign in again when that would help.</summary>
    public void CheckGraphAPIError(SocialAnswer result)
    {
        BIManager.Instance.SendErrorEvent("FacebookGraphAPIError", $"error : {result.Error} result : {result.RawResult}");
        if (Parse<JsonObject>(result.RawResult)?["error"] is not JsonObject error)
            return;
        var isAboutToken = error["type"]?.ToString().ToLowerInvariant() == "oauthexception";
        var isPasswordChanged = error["code"]?.ToString() == "190" && error["error_subcode"]?.ToString() == "460";
        if (isAboutToken && (isPasswordChanged || !ReauthFacebookAccessTokenCareCode))
            EventManager.Instance.Trigger<ReauthFacebookAccessTokenComfirmEvent>().Trigger();
    }

    protected override void Awake() => Listen(SDK.GetInstance().loginDispatcher);

    private void GetFriends(string path, Action<Friends> action)
    {
        if (!Network.IsAccessTokenActive)
        {
            Happening.Tell<ReauthFacebookAccessTokenComfirmEvent>(CommonGameEventType.ReauthFacebookAccessTokenComfirm);
        }
        else if (Network.IsDataAccessExpired)
        {
            Happening.Tell<ReauthFacebookDataAccessPopEvent>(CommonGameEventType.ReauthFacebookDataAccessPop);
            Network.ReauthorizeDataAccess(OnReauthorized);
        }
        else
        {
            Network.Get(path, OnAnswer);
        }

        void OnReauthorized(bool isGranted)
        {
            if (isGranted)
            {
                Happening.Tell<ReauthFacebookDataAccessSuccessEvent>(CommonGameEventType.ReauthFacebookDataAccessSuccess);
                Network.Get(path, OnAnswer);
                return;
            }
            Happening.Tell<ReauthFacebookDataAccessFailureEvent>(CommonGameEventType.ReauthFacebookDataAccessFailure);
            action([]);
        }

        void OnAnswer(SocialAnswer answer)
        {
            if (answer.Error is not null)
            {
                Log.Info("Error fetching friends : " + answer.Error);
                action([]);
                CheckGraphAPIError(answer);
                return;
            }
            Friends friends =
            [
                .. (Parse<FacebookRawDataModel>(answer.RawResult)?.Data ?? []).OfType<FacebookFriendModel>().Select(Flatten),
            ];
            Log.Info("Friends Count = " + friends.Count);
            action(friends);
        }
    }

    private static FacebookFriendInfoModel Flatten(FacebookFriendModel friend)
    {
        var picture = friend.Picture?.Data ?? new(0, 0, true, "");
        return new(friend.Id ?? "", friend.Name ?? "", picture.Url ?? "", picture.Height, picture.Width, picture.Is_sihouette);
    }

    private static T? Parse<T>(string json)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, JsonSerializerOptions.Web);
        }
        catch (JsonException error)
        {
            Log.Info($"The friends service's answer cannot be read: {error.Message}");
            return null;
        }
    }

    private static void LogAnswer(SocialAnswer answer) => Log.Info(answer.RawResult);
}
