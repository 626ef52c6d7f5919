using System.Text.Json.Serialization;

namespace Game.Config.Activity;

/// <summary>The kinds of timed events and the ones scheduled on the player's own machine.</summary>
public sealed class ActivityConfigManager : ConfigManager<ActivityConfigManager>
{
    public ActivityConfigManager() : base("Configs/Module/activity")
    {
        Sheet("base", ActivityRows.Default.ListBase, rows => BaseList = rows);
        Sheet("define", ActivityRows.Default.ListDefine, rows => DefineList = rows);
        Sheet("group", ActivityRows.Default.ListGroup, rows => GroupList = rows);
        Sheet("entity", ActivityRows.Default.ListEntity, rows => EntityList = rows);
    }

    public List<Base> BaseList { get; private set; } = [];
    public List<Define> DefineList { get; private set; } = [];
    public List<Group> GroupList { get; private set; } = [];
    public List<Entity> EntityList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<Base>))]
[JsonSerializable(typeof(List<Define>))]
[JsonSerializable(typeof(List<Group>))]
[JsonSerializable(typeof(List<Entity>))]
internal sealed partial class ActivityRows : JsonSerializerContext;
