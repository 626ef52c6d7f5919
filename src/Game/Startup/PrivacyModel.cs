using Engine.Data;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Startup;

/// <summary>Whether the player has agreed to the terms: noted on this machine and in the save; either counts.</summary>
public sealed class PrivacyModel : Singletion<PrivacyModel>
{
    private const string Key = "GDPR";

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    public bool ShouldShowPrivacy() => !Hotel.Privacy_agreed && !Preferences.HasKey(Key);

    public void TryToShowPrivacy()
    {
        if (ShouldShowPrivacy())
            UIManager.Instance.OpenWindow<PrivacyPolicyController>(UIWindowType.Normal);
    }

    /// <summary>Only ever called with true, because a player who does not agree is asked again.</summary>
    public void SetPrivacyAgreed(bool agreed)
    {
        Preferences.SetInt(Key, 1);
        Hotel.Privacy_agreed = agreed;
    }

    internal void Forget()
    {
        Preferences.DeleteKey(Key);
        Hotel.Privacy_agreed = false;
    }
}
