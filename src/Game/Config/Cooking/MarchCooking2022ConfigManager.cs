/*
 * Ties the sheets of the event's file to lists. ConfigFiles.Load does not include this manager, so
 * it must be loaded separately.
 */
using Game.Config.Race;

namespace Game.Config.Cooking;

/// <summary>The cooking event.</summary>
public sealed class MarchCooking2022ConfigManager : RacedConfigManager<MarchCooking2022ConfigManager>
{
    public MarchCooking2022ConfigManager()
        : base("Configs/Events/MarchCooking2022/eventmarchcooking2022")
    {
        Sheet<Base>("base", rows => BaseList = rows);
        Sheet<BI>("bi", rows => BIList = rows);
        // This is the Tutorial of this namespace, with a text as Id; the one in General has a
        // number.
        Sheet<Tutorial>("tutorial", rows => TutorialList = rows);
        Sheet<CookBook>("cookbook", rows => CookBookList = rows);
        Sheet<FoodMaterial>("foodmaterial", rows => FoodMaterialList = rows);
    }

    /// <summary>
    /// Empty before a load, so check the count before taking the first row.
    /// </summary>
    public List<Base> BaseList { get; private set; } = [];
    public List<BI> BIList { get; private set; } = [];
    public List<Tutorial> TutorialList { get; private set; } = [];
    public List<CookBook> CookBookList { get; private set; } = [];
    public List<FoodMaterial> FoodMaterialList { get; private set; } = [];
}
