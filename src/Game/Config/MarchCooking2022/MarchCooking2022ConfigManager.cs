/*
 * Binds five sheets of the cooking event's file to typed lists. The constructor gives each sheet's
 * name, the generated metadata for its rows and a callback that replaces the matching list. Loaded
 * then passes the same JSON text to a new RankConfigManager, so the event and its race are always
 * filled from one text.
 */
using System.Text.Json.Serialization;
using Game.Config.Rank;

namespace Game.Config.MarchCooking2022;

/// <summary>The cooking event.</summary>
public sealed class MarchCooking2022ConfigManager : ConfigManager<MarchCooking2022ConfigManager>
{
    public MarchCooking2022ConfigManager() : base("Configs/Events/MarchCooking2022/eventmarchcooking2022")
    {
        Sheet("base", MarchCooking2022Rows.Default.ListBase, rows => BaseList = rows);
        Sheet("bi", MarchCooking2022Rows.Default.ListBI, rows => BIList = rows);
        Sheet("tutorial", MarchCooking2022Rows.Default.ListTutorial, rows => TutorialList = rows);
        Sheet("cookbook", MarchCooking2022Rows.Default.ListCookBook, rows => CookBookList = rows);
        Sheet("foodmaterial", MarchCooking2022Rows.Default.ListFoodMaterial, rows => FoodMaterialList = rows);
    }

    /// <summary>The race that runs beside the event, from the same text.</summary>
    public RankConfigManager RankConfig { get; private set; } = new();

    protected override void Loaded(string? configJson)
    {
        // A new manager is made at each load, so a reference to RankConfig kept from before points
        // to the old race tables; read the property again after a reload.
        RankConfig = new RankConfigManager();
        RankConfig.InitConfig(configJson);
    }

    /// <summary>
    /// Each list is empty rather than null until its sheet's callback replaces it as a whole.
    /// </summary>
    public List<Base> BaseList { get; private set; } = [];
    public List<BI> BIList { get; private set; } = [];
    public List<Tutorial> TutorialList { get; private set; } = [];
    public List<CookBook> CookBookList { get; private set; } = [];
    public List<FoodMaterial> FoodMaterialList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<Base>))]
[JsonSerializable(typeof(List<BI>))]
[JsonSerializable(typeof(List<Tutorial>))]
[JsonSerializable(typeof(List<CookBook>))]
[JsonSerializable(typeof(List<FoodMaterial>))]
internal sealed partial class MarchCooking2022Rows : JsonSerializerContext;
