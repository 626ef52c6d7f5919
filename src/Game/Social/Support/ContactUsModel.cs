using Game.UI;
using Protocol;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Social;

/// <summary>Messages to support, with the player's address and the level that she last played in the hotel game.</summary>
public sealed class ContactUsModel : SupportLine<ContactUsModel>
{
    public const string RedDot = "menu.set.contact_us";

    public void SenMyMessage(string email, string message, Action? resultCB, Action? errorCB) =>
        Send(message, email, StorageManager.Instance.GetStorage<StorageHotel>().LastLevel, resultCB, errorCB);

    public string GetSubscribeEmailAddress() => Common.Email is { Length: > 0 } email ? email : Common.FacebookEmail ?? "";

    /// <summary>Marks the way to support when there is an answer; reading it removes the mark.</summary>
    public void CheckForAnswer() =>
        APIManager.Instance.Send<CCheckUserComplainMessage, SCheckUserComplainMessage>(
            new(),
            static reply =>
            {
                if (reply.Result)
                    RedPointCenter.Instance.Set(RedDot, 1);
            },
            null
        );
}
