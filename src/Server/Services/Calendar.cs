/*
 * Works out which scheduled entries of call.Content are on at call.Now and turns them into
 * replies, keeping no state of its own and never using the database. Activities, Announcements and
 * Sales share Running, which pairs a copy of each entry's message with its current run and config;
 * the callers then write the run's id and times into that copy. Times asks the entries directly
 * instead, because it also needs runs that have not begun.
 */
using Google.Protobuf;
using Server.Calls;
using Server.Content;

namespace Server.Services;

/// <summary>Events, announcements and sales, calculated from the date without anybody running them.</summary>
internal static class Calendar
{
    /// <summary>
    /// The runs that are on, and an entry without times for each event that the game says it has chosen itself.
    /// </summary>
    public static SGetResActivities Activities(Call call, CGetResActivities request)
    {
        var reply = new SGetResActivities();
        foreach (var (activity, run, config) in Running(call, call.Content.Activities))
        {
            activity.ActivityId = run.Id;
            activity.Config = config;
            activity.StartTime = (ulong)run.Start;
            activity.EndTime = (ulong)run.End;
            activity.RewardEndTime = (ulong)run.RewardEnd;
            reply.Activities.Add(activity);
        }
        // Looks at all entries, running or not, so a type that is on and also chosen appears twice
        // in the reply. DistinctBy keeps the first entry of a type in file order: entry "a" with
        // user data 7 gets the id "a-chosen-7".
        foreach (var entry in call.Content.Activities.DistinctBy(static each => each.Message.ActivityType))
            if (request.ActivityTypes.TryGetValue(entry.Message.ActivityType, out var userData))
                reply.Activities.Add(
                    new ResActivity(entry.Message)
                    {
                        ActivityId = $"{entry.Id}-chosen-{userData}",
                        ActivityMode = ActivityMode.CustomMode,
                        UserData = userData,
                        Config = call.Content.ConfigOf(entry),
                    }
                );
        return reply;
    }

    /// <summary>The current or next run of each type that was asked for.</summary>
    public static SGetActivityTimes Times(Call call, CGetActivityTimes request)
    {
        var reply = new SGetActivityTimes();
        foreach (var type in Refusal.CheckFew(request.ActivityTypes).Distinct())
        {
            // OfType drops entries without a current or next run. The earliest start wins: of runs
            // starting at 100 and 500, the first is given, even if it is already on.
            var runs = call
                .Content.Activities.Where(each => each.Message.ActivityType == type)
                .Select(each => each.CurrentOrNext(call.Now));
            if (runs.OfType<Run>().MinBy(each => each.Start) is { } run)
                reply.Activities.Add(
                    new ActivityTime
                    {
                        ActivityType = type,
                        StartTime = run.Start,
                        EndTime = run.End,
                        RewardEndTime = run.RewardEnd,
                    }
                );
        }
        return reply;
    }

    public static SListAnnouncements Announcements(Call call, CListAnnouncements request)
    {
        var reply = new SListAnnouncements();
        foreach (var (notice, run, _) in Running(call, call.Content.Announcements))
        {
            notice.AnnouncementId = run.Id;
            notice.StartTime = (ulong)run.Start;
            notice.EndTime = (ulong)run.End;
            reply.Announcement.Add(notice);
        }
        return reply;
    }

    public static SGetShopConfig Sales(Call call, CGetShopConfig _)
    {
        var reply = new SGetShopConfig();
        foreach (var (sale, run, config) in Running(call, call.Content.Sales))
        {
            sale.ShopSaleInsId = run.Id;
            sale.StartTime = (ulong)run.Start;
            sale.EndTime = (ulong)run.End;
            sale.Config = config;
            reply.ShopSaleConfigs.Add(sale);
        }
        return reply;
    }

    /// <summary>
    /// The clone is essential: content is cached and shared between requests, and callers overwrite
    /// fields of the message. An entry whose config files cannot be read is still yielded, with an
    /// empty config.
    /// </summary>
    private static IEnumerable<(T Message, Run Run, string Config)> Running<T>(Call call, List<Scheduled<T>> all)
        where T : IMessage<T>, new()
    {
        foreach (var entry in all)
            if (entry.Current(call.Now) is { } run)
                yield return (entry.Message.Clone(), run, call.Content.ConfigOf(entry));
    }
}
