using Server.Calls;
using Server.Data;

namespace Server.Services;

/// <summary>JSON documents by route, and those that differ by group of players.</summary>
internal static class Configuration
{
    /// <summary>A route without a document is answered without <c>config</c>: the game then uses its shipped one.</summary>
    public static SGetConfig ByRoute(Call call, CGetConfig request) =>
        call.Content.Routes.TryGetValue(request.Route, out var document)
            ? new() { Config = new() { Json = document.GetRawText() } }
            : new();

    public static SGetSegmentationConfig ByGroup(Call call, CGetSegmentationConfig request)
    {
        var reply = new SGetSegmentationConfig();
        foreach (var key in request.ConfigKey.Distinct())
        {
            if (!call.Content.Segments.TryGetValue(key, out var segment) || segment.Groups.Count == 0)
                continue;
            // A player stays in the group that her game names; a new one is put into a group by her id.
            if (!request.ConfigGroupId.TryGetValue(key, out var group) || !segment.Groups.ContainsKey(group))
                group = segment.Groups.Keys.ElementAt(Keys.Spread($"{key} {call.Player}", segment.Groups.Count));
            reply.GroupIdData[key] = group;
            reply.VersionCode[key] = new() { AndroidVersion = segment.Version, IosVersion = segment.Version };
            if (!request.OnlyGroupConfig)
                reply.ConfigData[key] = segment.Groups[group].GetRawText();
        }
        return reply;
    }
}
