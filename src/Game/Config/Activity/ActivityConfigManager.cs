using Engine;

namespace Game.Config.Activity;

/// <summary>The kinds of timed events and the ones scheduled on the player's own machine.</summary>
public sealed class ActivityConfigManager : ConfigManager<ActivityConfigManager>
{
    public ActivityConfigManager()
        : base("Configs/Module/activity")
    {
        Sheet<Base>("base", rows => BaseList = rows);
        Sheet<Define>("define", rows =>
        {
            DefineList = [.. rows.DistinctBy(static row => row.Id)];
            foreach (var row in rows.Except(DefineList))
                Log.Error($"define [{row.Id}] repeated");
        });
        Sheet<Group>("group", rows => GroupList = rows);
        Sheet<Entity>("entity", rows =>
        {
            EntityList = [.. rows.DistinctBy(static row => row.Id)];
            foreach (var row in rows.Except(EntityList))
                Log.Error($"entity [{row.Id}] repeated");
            foreach (var row in EntityList.Where(row => row.Available && GroupOf(row.ActivityType) != row.GroupId))
                Log.Error($"entity [{row.Id}] left out: [{row.ActivityType}] is in group {GroupOf(row.ActivityType)}");
        });
    }

    public List<Base> BaseList { get; private set; } = [];
    public List<Define> DefineList { get; private set; } = [];
    public List<Group> GroupList { get; private set; } = [];
    public List<Entity> EntityList { get; private set; } = [];

    public Base Base => BaseList.FirstOrDefault() ?? new();

    /// <summary>The only chain in which a type can run: the first that names it. Null when none does.</summary>
    public int? GroupOf(string activityType) =>
        EntityList.Find(row => row.Available && row.ActivityType == activityType)?.GroupId;

    // Each event asks in each frame: a loop leaves no memory to collect, a search with a lambda does.
    public Define? DefineOf(string activityType)
    {
        foreach (var row in DefineList)
            if (row.Id == activityType)
                return row;
        return null;
    }
}
