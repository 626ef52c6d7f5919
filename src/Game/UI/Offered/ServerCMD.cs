using Engine.UI;
using Protocol;
using Sdk.Network;

namespace Game.UI;

/// <summary>Requests without a callback.</summary>
public static class ServerCMD
{
    /// <summary>Tells the server that a letter's gift is taken.</summary>
    /// <param name="recall">Never called: nobody waits for the answer.</param>
    public static void ClaimEmailAward(string emailId, Action? recall = null) =>
        APIManager.Instance.Send<CClaimMail, SClaimMail>(new() { MailId = emailId }, static _ => { }, static (_, _, _) => { });

    public static void ShowServerError(int error) => Global.ShowHint(Label.Translate($"UI_POPUP_SERVERERROR_{error}"));
}
