using System.Text.Json;
using Server.Calls;

namespace Server.Services;

/// <summary>
/// The server's copy of the save. Only a device that knows the latest copy may replace it; others get that copy.
/// </summary>
internal static class Profiles
{
    public static SGetProfile Get(Call call, CGetProfile request)
    {
        var reply = new SGetProfile { Profile = Find(call) ?? throw Missing() };
        return reply.Profile.Version == request.OldVersion
            ? reply
            : throw new Refusal(ErrorCode.ProfileVersionConflictionError, "version conflict", reply);
    }

    public static SCreateProfile Create(Call call, CCreateProfile request)
    {
        var profile = Checked(request.Profile);
        if (Find(call) is { } kept && !kept.Equals(profile))
            throw new Refusal(ErrorCode.ProfileExistsError, "there is a profile");
        Keep(call, profile);
        return new();
    }

    public static SUpdateProfile Update(Call call, CUpdateProfile request)
    {
        var profile = Checked(request.Profile);
        var kept = (ulong)(call.Db.Number($"SELECT version FROM profiles WHERE player = {call.Player}") ?? throw Missing());
        if (kept != request.OldVersion)
            throw new Refusal(
                ErrorCode.ProfileVersionConflictionError,
                "version conflict",
                new SUpdateProfile { Profile = Find(call) }
            );
        // A second text with the same version would hide a conflict from the other device.
        if (profile.Version <= kept)
            throw Refusal.Bad("version: not above the last");
        Keep(call, profile);
        // Without the text, which the sender has.
        return new() { Profile = new() { Version = profile.Version } };
    }

    public static Profile? Find(Call call) =>
        call.Db.Messages($"SELECT message FROM profiles WHERE player = {call.Player}", Profile.Parser).FirstOrDefault();

    private static void Keep(Call call, Profile profile) =>
        call.Db.Run($"REPLACE INTO profiles VALUES ({call.Player}, {(long)profile.Version}, {profile})");

    // "force" is dropped: only the server may set it, because it makes the other device discard its save without asking.
    private static Profile Checked(Profile? profile) =>
        profile != null && IsJsonObject(profile.Json)
            ? new() { Json = profile.Json, Version = profile.Version }
            : throw Refusal.Bad("profile");

    private static bool IsJsonObject(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return json.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static Refusal Missing() => new(ErrorCode.ProfileNotExistsError, "no profile");
}
