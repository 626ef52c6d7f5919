using Engine.UI;
using Protocol;
using Sdk.Network;

namespace Game.UI;

/// <summary>Requests without a callback.</summary>
public static class ServerCMD
{
    /// <summary>Tells the server that a letter's gift is taken.</summary>
    public static void ClaimEmailAward(string emailId) =>
        APIManager.Instance.Send<CClaimMail, SClaimMail>(new() { MailId = emailId }, static _ => { }, static (_, _, _) => { });

    public static void ShowServerError(int error) => Global.ShowHint(Label.Translate($"UI_POPUP_SERVERERROR_{error}"));
}
