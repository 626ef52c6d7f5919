using System.Text.Json;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Storage;

// Keeps the server's copy of the save, the profile, up to date, and notices when another device has changed it.
//
// RemoteVersionACK is the version that the server has for certain. Each request names it, and a server with another one answers
// with a conflict. That is either one of our own uploads whose answer was lost, or the work of another device: the checksums in
// UnansweredUploads tell which. RemoteVersionSYN is the version of the oldest upload without an answer; up to RemoteVersionACK it
// means that there is none.
public sealed partial class StorageManager
{
    // Seconds that an upload waits for a frame without a save.
    private const float CalmWaitSeconds = 2;

    private Action<bool>? conflictResolvedCallback;

    // The fingerprint of the last profile that could not be read.
    private string? unreadableProfile;

    // Rises with every acknowledged version, so that answers to earlier requests are recognised as out of date.
    private int currentRound;

    /// <summary>The server's profile of the last conflict.</summary>
    public Profile? InConflictProfile { get; private set; }

    /// <summary>Sends the save to the server, unless a profile request is on its way.</summary>
    public void UploadProfile()
    {
        // In the middle of InOneWrite the save cannot be written, so the server must not have it either.
        if (!AccountManager.Instance.HasLogin || syncLock || openWrites > 0)
            return;
        syncLock = true;
        // An upload without an answer keeps its version here, because the server may have taken it.
        if (RemoteVersionACK >= RemoteVersionSYN)
            RemoteVersionSYN = LocalVersion;
        var (sent, complete) = PrepareProfile();
        var round = currentRound;
        Log.Info($"start upload profile : version {sent.Version}");
        APIManager.Instance.Send<CUpdateProfile, SUpdateProfile>(
            new() { Profile = sent, OldVersion = RemoteVersionACK },
            reply =>
            {
                syncLock = false;
                // A reply that names no newer version is damaged. The next upload finds out which one the server has.
                var version = reply.Profile?.Version ?? 0;
                if (round != currentRound || version <= RemoteVersionACK)
                    return;
                Log.Info($"upload profile successs, version  = {version}");
                Acknowledge(version);
                // A server may use its own version numbers. Changes made here since the upload must stay newer than the server's
                // version.
                if (version > sent.Version)
                    LocalVersion += version - sent.Version;
            },
            (code, text, reply) =>
            {
                Log.Info($"upload profile error {code}   {text}");
                syncLock = false;
                if (round != currentRound)
                    return;
                if (code == ErrorCode.ProfileVersionConflictionError)
                    OnServerProfileConfict(reply?.Profile, null);
                else if (code == ErrorCode.ProfileNotExistsError)
                    CreateProfile(static result => Log.Info("create profile when upload not exists result: " + result));
            },
            complete
        );
    }

    /// <summary>
    /// Compares the server's profile with the save, or uploads the first profile. In a conflict it calls back after the player
    /// has chosen.
    /// </summary>
    public void GetOrCreateProfile(Action<bool>? cb)
    {
        if (!AccountManager.Instance.HasLogin)
        {
            cb?.Invoke(false);
            return;
        }
        syncLock = true;
        var round = currentRound;
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileGetStart);
        APIManager.Instance.Send<CGetProfile, SGetProfile>(
            new() { OldVersion = RemoteVersionACK },
            _ =>
            {
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileGetSucess);
                syncLock = false;
                cb?.Invoke(true);
                EventManager.Instance.Trigger<ProfileFetchedEvent>().Trigger();
            },
            (code, text, reply) =>
            {
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileGetFailure, code.ToString(), text);
                syncLock = false;
                if (round != currentRound)
                    GetOrCreateProfile(cb);
                else if (code == ErrorCode.ProfileNotExistsError)
                    CreateProfile(cb);
                else if (code == ErrorCode.ProfileVersionConflictionError)
                    OnServerProfileConfict(reply?.Profile, cb);
                else
                    cb?.Invoke(false);
            }
        );
    }

    /// <summary>
    /// Called when the server has another version than expected: usually from our own upload whose answer was lost, else from a
    /// real conflict.
    /// </summary>
    public void OnServerProfileConfict(Profile? serverProfile, Action<bool>? callback)
    {
        if (serverProfile is null)
        {
            callback?.Invoke(false);
            return;
        }
        if (!serverProfile.Force && TakeAsAnswer(serverProfile))
        {
            conflictResolvedCallback += callback;
            EndConflict();
            return;
        }
        // It may replace the save, so it has to be readable.
        if (IsDamagedOnTheWay(serverProfile))
        {
            callback?.Invoke(false);
            return;
        }
        Log.Warning(
            $"profile conflict: remote_version={serverProfile.Version} remote_version_ack={RemoteVersionACK} "
                + $"remote_version_local={RemoteVersionSYN}, local_version={LocalVersion} force={serverProfile.Force}"
        );
        conflictResolvedCallback += callback;
        var isReplaced = serverProfile.Force && ResolveProfileConfict(serverProfile, useServer: true);
        if (!isReplaced)
            BeginConflict(serverProfile);
    }

    /// <summary>
    /// Takes a profile for the lost answer to our own upload: the last one of a run is seldom answered before its end, and is found
    /// at the next start. False when another device has written it.
    /// </summary>
    private bool TakeAsAnswer(Profile profile)
    {
        // The server has only what it had before.
        if (profile.Version == RemoteVersionACK)
        {
            RemoteVersionSYN = profile.Version;
            return true;
        }
        // Without checksums no upload waits for its answer, unless the save was written elsewhere: it knows only the number.
        var isOwn = UnansweredUploads.Any ? UnansweredUploads.Contains(profile) : profile.Version == RemoteVersionSYN;
        if (isOwn)
            Acknowledge(profile.Version);
        return isOwn;
    }

    private void BeginConflict(Profile serverProfile)
    {
        InConflictProfile = serverProfile;
        InConflict = true;
        Happening.Tell(
            EventManager.Instance.Trigger<ProfileConflictEvent>().Data(serverProfile),
            CommonGameEventType.ProfileConflict,
            $"{serverProfile.Version}",
            $"{RemoteVersionACK}",
            $"{RemoteVersionSYN}",
            $"{LocalVersion}",
            $"{serverProfile.Force}"
        );
    }

    /// <summary>
    /// Takes the server's profile, or makes this save the newer one. Returns false, without any change, when the profile cannot
    /// be read.
    /// </summary>
    public bool ResolveProfileConfict(Profile serverProfile, bool useServer)
    {
        if (useServer && !CanRead(serverProfile.Json))
        {
            Log.Error("The server's profile cannot be read; this device's progress stays.");
            return false;
        }
        var version = serverProfile.Version;
        BeginFrom(version);
        if (useServer)
            Replace(serverProfile);
        else
            LocalVersion = Math.Max(LocalVersion, version + 1);
        SaveToLocal();
        InConflict = false;
        Happening.Tell(
            EventManager.Instance.Trigger<ProfileResolvedEvent>().Data(useServer),
            CommonGameEventType.ProfileConflictResolved,
            useServer.ToString()
        );
        EndConflict();
        return true;
    }

    /// <summary>Whether the text is a save that could replace this one.</summary>
    public bool CanRead(string json)
    {
        try
        {
            using var save = JsonDocument.Parse(json);
            var found = false;
            foreach (var type in records.Select(static record => record.GetType()))
            {
                if (!save.RootElement.TryGetProperty(type.Name, out var member))
                    continue;
                ((ISaved)Activator.CreateInstance(type)!).Read(member);
                found |= member.ValueKind == JsonValueKind.Object;
            }
            return found;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>
    /// Starts an upload if one is possible. It sends the text of the last save, so it waits for the frame after one.
    /// </summary>
    internal bool UploadWhenCalm()
    {
        if (!APIManager.Instance.HasNetwork || !AccountManager.Instance.HasLogin)
            return false;
        // The time is 0 in the very frame of a save.
        var isSaving = lastSavedVersion < LocalVersion || LocalTickTime == 0;
        if (isSaving && RemoteTickTime < RemoteInterval + CalmWaitSeconds)
            return false;
        UploadProfile();
        return true;
    }

    /// <summary>
    /// Called when the device belongs to another player: the server's versions of the old profile do not apply to hers.
    /// </summary>
    internal void ForgetServerVersions()
    {
        BeginFrom(0);
        InConflict = false;
    }

    private void CreateProfile(Action<bool>? cb)
    {
        syncLock = true;
        var (sent, complete) = PrepareProfile();
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileCreateStart);
        APIManager.Instance.Send<CCreateProfile, SCreateProfile>(
            new() { Profile = sent },
            _ =>
            {
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileCreateSuccess);
                syncLock = false;
                Log.Info("create profile success");
                Acknowledge(sent.Version);
                cb?.Invoke(true);
                EventManager.Instance.Trigger<ProfileCreatedEvent>().Trigger();
            },
            (code, text, _) =>
            {
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.ProfileCreateFailure, code.ToString(), text);
                syncLock = false;
                Log.Warning($"create profile failed errno = {code} errmsg = {text}");
                cb?.Invoke(false);
            },
            complete
        );
    }

    /// <summary>
    /// The last save as a profile; the second value puts its text in, and may run in the background. Changes are written to the disk
    /// first: the server must never have a version that the next start does not know.
    /// </summary>
    private (Profile Profile, Action Complete) PrepareProfile()
    {
        if (lastSave is null || lastSavedVersion != LocalVersion)
            SaveToLocal();
        // Nobody asks for a profile within InOneWrite, so there is a save now. The records may be ahead of it already.
        var json = TextInBackground(lastSave!);
        UnansweredUploads.Add(lastSavedVersion, json);
        Preferences.Save();
        var profile = new Profile { Version = lastSavedVersion };
        return (profile, () => profile.Json = json.Value);
    }

    // A save leaves out the fields without a value, and a profile needs them. So the save is read into new records, which write
    // every field. They belong to nobody else, so any thread can do that.
    private Lazy<string> TextInBackground(byte[] save)
    {
        var cipher = RijndaelManager.Instance;
        var types = records.ConvertAll(static record => record.GetType());
        return new(() =>
        {
            var copies = types.ConvertAll(static type => (StorageBase)Activator.CreateInstance(type)!);
            SaveReader.ReadWhole(() => Fill(copies, cipher.DecryptStringFromBytes(save)));
            return ToJson(copies, new());
        });
    }

    /// <summary>
    /// The server has this version, which settles all uploads up to now: answers to them that are still to come don't count.
    /// </summary>
    private void Acknowledge(ulong version)
    {
        RemoteVersionACK = version;
        currentRound++;
        UnansweredUploads.Clear();
    }

    /// <summary>
    /// As if nothing had been sent yet to a server that has this version, which may be lower than those that were sent.
    /// </summary>
    private void BeginFrom(ulong version)
    {
        Acknowledge(version);
        RemoteVersionSYN = version;
    }

    private void Replace(Profile profile)
    {
        var common = GetStorage<StorageCommon>();
        var deviceId = common.DeviceId;
        var pushId = common.FirebaseInstanceId;
        Clear();
        FromJson(profile.Json);
        var isEmpty = common.PlayerId == 0;
        // These two ids belong to this installation, not to the player. Two computers with the same id would sign each other out
        // unnoticed.
        if (deviceId is { Length: > 0 } && !isEmpty)
            common.DeviceId = deviceId;
        if (pushId is { Length: > 0 })
            common.FirebaseInstanceId = pushId;
        LocalVersion = profile.Version;
        if (!isEmpty && APIManager.Instance.Link is { IsInside: true })
            PlayerFolder.TookServersCopy();
        Happening.Tell(
            EventManager.Instance.Trigger<ProfileReplacedEvent>().Data(isEmpty),
            CommonGameEventType.ProfileReplaced,
            isEmpty.ToString()
        );
    }

    /// <summary>A profile that cannot be read is believed only when it arrives the same way twice.</summary>
    private bool IsDamagedOnTheWay(Profile profile)
    {
        var before = unreadableProfile;
        unreadableProfile = CanRead(profile.Json) ? null : UnansweredUploads.Fingerprint(profile);
        return unreadableProfile is not null && unreadableProfile != before;
    }

    private void EndConflict()
    {
        InConflict = false;
        var waiting = conflictResolvedCallback;
        conflictResolvedCallback = null;
        waiting?.Invoke(true);
    }
}
