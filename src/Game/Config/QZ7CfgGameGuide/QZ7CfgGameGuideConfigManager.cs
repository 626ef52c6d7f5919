/*
 * Ties five named sheets of Configs/QZ7/gameguide to typed lists. The constructor hands the base
 * class each sheet's name, the source-generated JSON metadata for its row type and a callback that
 * stores the rows in the matching property. Until its callback runs a list is empty, and a run
 * replaces the whole list instead of filling the old one.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgGameGuide;

/// <summary>Groups and steps of the step-by-step guide.</summary>
public sealed class QZ7CfgGameGuideConfigManager : ConfigManager<QZ7CfgGameGuideConfigManager>
{
    public QZ7CfgGameGuideConfigManager() : base("Configs/QZ7/gameguide")
    {
        // The ListGuideActionType metadata exists because the context below names
        // List<GuideActionType> in a JsonSerializable attribute; a new sheet needs such an entry
        // too, or its line here won't compile.
        Sheet("guideactiontype", QZ7CfgGameGuideRows.Default.ListGuideActionType, rows => GuideActionTypeList = rows);
        Sheet("guideeventtype", QZ7CfgGameGuideRows.Default.ListGuideEventType, rows => GuideEventTypeList = rows);
        Sheet("guideholebindtype", QZ7CfgGameGuideRows.Default.ListGuideHoleBindType, rows => GuideHoleBindTypeList = rows);
        Sheet("group", QZ7CfgGameGuideRows.Default.ListGroup, rows => GroupList = rows);
        Sheet("step", QZ7CfgGameGuideRows.Default.ListStep, rows => StepList = rows);
    }

    public List<GuideActionType> GuideActionTypeList { get; private set; } = [];
    public List<GuideEventType> GuideEventTypeList { get; private set; } = [];
    public List<GuideHoleBindType> GuideHoleBindTypeList { get; private set; } = [];
    public List<Group> GroupList { get; private set; } = [];
    public List<Step> StepList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<GuideActionType>))]
[JsonSerializable(typeof(List<GuideEventType>))]
[JsonSerializable(typeof(List<GuideHoleBindType>))]
[JsonSerializable(typeof(List<Group>))]
[JsonSerializable(typeof(List<Step>))]
internal sealed partial class QZ7CfgGameGuideRows : JsonSerializerContext;
