using Engine;
using Engine.Data;
using Protocol;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>
/// An account of a name and a password. Only the token made from them is kept, never the password. With the server inside the
/// game the player has nothing to type.
/// </summary>
internal sealed class StandInLogin(string service)
{
    private readonly StandInAccount house = StandInAccount.OfTheHouse(service);

    public StandInAccount? Account
    {
        get
        {
            var account = StandInAccount.FromToken(service, Preferences.GetString(Key));
            var isServerElsewhere = APIManager.Instance.Link is { IsInside: false };
            // Every copy of the game has the same account of the house, so it is good only for the server inside.
            return isServerElsewhere && account?.Id == house.Id ? null : account;
        }
    }

    private string Key => "StandInLogin_" + service;

    public void Forget() => Preferences.DeleteKey(Key);

    /// <summary>Calls back in a later frame.</summary>
    public void Ask(Action<SDKError> ended)
    {
        if (AccountManager.Instance.UsesHouseAccount(house))
        {
            Preferences.SetString(Key, house.Token);
            Report(new());
            return;
        }
        if (SDK.GetInstance().AskSignIn is not { } ask)
        {
            Report(new(SDKError.NotSupported, 0, "nobody can be asked"));
            return;
        }
        ask(new(service, account =>
            {
                if (account is not null)
                    Preferences.SetString(Key, account.Token);
                Report(account is null ? new(SDKError.UserCanceled, 0, "user canceled") : new());
            }));

        void Report(SDKError error) => MainThread.Post(() => ended(error));
    }
}
