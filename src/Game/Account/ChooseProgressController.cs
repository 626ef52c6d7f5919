/*
 * Makes the player keep either this device's save or the account's. Open passes the server's
 * profile to SetData, which stores it and fills both sides through ChooseProgressData. A tap on
 * either button then runs Keep, which closes the window and hands the choice to StorageManager.
 */
using Engine;
using Engine.UI;
using Game.Config;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Account;

/// <summary>Shows this device's progress beside the account's. The player must choose one.</summary>
[WindowPath(Path)]
public sealed class ChooseProgressController : UIWindow
{
    public const string Path = "CardCommonUI/Prefabs/ChooseProgress";

    private const string ServerSide = "ChooseProgress/Progress1";
    private const string LocalSide = "ChooseProgress/Progress2";

    // The last moment that a date can be made of.
    private const double LatestTime = 253_402_000_000_000;

    /// <summary>
    /// Null until SetData runs. Keep needs it for either choice, because the server's profile is
    /// passed on even when the local save wins.
    /// </summary>
    private Protocol.Profile? serverProfile;

    public static bool IsOpenWindow => UIManager.Instance.IsWindowOpen(Path);

    public override bool IsLocked => true;

    public static void Open(Protocol.Profile profile)
    {
        WaitingManager.GiveWay();
        UIManager.Instance.OpenWindow<ChooseProgressController>(UIWindowType.Normal)?.SetData(profile);
    }

    public void SetData(Protocol.Profile profile)
    {
        serverProfile = profile;
        Show(GetItem(LocalSide), new(StorageManager.Instance.ToJson()));
        Show(GetItem(ServerSide), new(profile.Json));
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick(LocalSide + "/Button", () => Keep(useServer: false));
        BindClick(ServerSide + "/Button", () => Keep(useServer: true));
        SolitaireBIManager.Instance.SendGameEvent("GameEventChooseProfilePop");
    }

    private void Show(GameObject side, ChooseProgressData data)
    {
        GetItem<Label>("Level", side).Text =
            data.LevelNumber == 0 ? "" : LocalizationManager.Say("UI_mainUI_level_x", data.LevelNumber);
        // A save without a time reads as 0 and leaves the label blank, as does any value from
        // LatestTime upwards.
        GetItem<Label>("Time", side).Text = data.Time is > 0 and < LatestTime
            ? Utils.GetTimeStampDateString(data.Time, "yyyy-MM-dd HH:mm:ss")
            : "";
        GetItem<Label>("Diamonds/Textcontent/Text", side).Text = $"{data.DiamoNum}";
    }

    private void Keep(bool useServer)
    {
        // A tap while the window is closing must not resolve the conflict a second time, and
        // without a profile there is nothing to resolve.
        if (IsClosing || serverProfile is null)
            return;
        var which = useServer ? "server" : "client";
        SolitaireBIManager.Instance.SendGameEvent("GameEventChooseProfileSelect", which, ("profile_type", which));
        Close();
        StorageManager.Instance.ResolveProfileConfict(serverProfile, useServer);
    }
}
