using Game.Cards.Rules;
using Game.Config.Cooking;
using Game.Config.Race;
using Game.Events.Activity;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Cooking;

/// <summary>
/// The cooking contest. The player's own days in it begin with her and not with the run, because she may come late. Times are
/// milliseconds of the server's clock.
/// </summary>
public sealed partial class CookingModel : ModelBase<CookingModel>
{
    public const string Type = "OPS_EVENT_TYPE_MARCHCOOKING2022";
    public const string GUID = "MarchCooking2022";
    public const string BIActivityType = "cooking_reward_pop";
    public const string RESOURCE_PATH = "EventMarchCooking2022/";
    public const string DebugTitle = "Cooking";

    // Of runs older than this only the result is kept.
    private const long TidyAfterMs = 14 * TimeSpan.MillisecondsPerDay;

    private readonly EventListeners events = new();

    public static MarchCooking2022ConfigManager ConfigMgr => MarchCooking2022ConfigManager.Instance;

    public static Base? ConfigBase => ConfigMgr.BaseList.FirstOrDefault();

    public static StorageDictionary<string, StorageMarchCooking2022> Data => Configure.GetData().ActivityMarchCooking2022;

    public override string ActivityType => Type;

    public Dictionary<int, List<CookBook>> CookbookGroupDic { get; private set; } = [];

    public Dictionary<int, CookBook> CookbookDic { get; private set; } = [];

    public Dictionary<int, FoodMaterial> FoodDicDic { get; private set; } = [];

    /// <summary>New bags, until the button at home has shown them.</summary>
    public int AddNewFood { get; set; }

    /// <summary>Makes the button at home shake when it appears. The game only clears it.</summary>
    public bool IsAddFoodbg { get; set; }

    public int FoodBagCount
    {
        get => GetData().FoodBag;
        set => GetData().FoodBag = value;
    }

    public Kitchen Kitchen => new(ConfigMgr, GetData());

    // 0 until somebody has found the contest open.
    private long OwnStartMs => Data.GetValueOrDefault(StorageKey)?.ActivityStartTime ?? 0;

    // A contest that the player began late runs into the day of rewards, but not beyond it. A server may name no such day.
    private long OwnEndMs => Math.Min(OwnStartMs + (long)(EndTime - StartTime), (long)Math.Max(EndTime, RewardEndTime));

    public static long GetServerTime() => (long)Activity.Utils.GetServerTime();

    public bool HasData() => Data.ContainsKey(StorageKey);

    public StorageMarchCooking2022 GetData() => Data.GetOrAdd(StorageKey, static _ => new());

    /// <summary>
    /// Without the kitchen's sheets the shipped ones are used; without the race's sheets there is no race. The sheets that are
    /// there must make sense.
    /// </summary>
    public override string? FaultIn(string configJson)
    {
        var tables = new MarchCooking2022ConfigManager();
        if (tables.Read(configJson) is null && Kitchen.FaultIn(tables) is { } fault)
            return fault;
        return new RankConfigManager().Read(configJson) is null ? Race.Model.FaultIn(configJson) : null;
    }

    protected override void ReadRun(ResActivity entry)
    {
        ConfigMgr.InitConfig(entry.Config);
        CookbookGroupDic = ConfigMgr
            .CookBookList.GroupBy(static recipe => recipe.Group)
            .ToDictionary(static group => group.Key, static group => group.ToList());
        CookbookDic = ConfigMgr.CookBookList.ToDictionary(static recipe => recipe.Id);
        FoodDicDic = ConfigMgr.FoodMaterialList.ToDictionary(static food => food.Id);
        foreach (
            var old in Data.Values.Where(record =>
                record.ActivityStartTime < (long)StartTime - TidyAfterMs && record.RankData.RunTimeAIList.Count > 0
            )
        )
        {
            old.RankData.RunTimeAIList.Clear();
            old.FoodList.Clear();
        }
        // Before the race, which counts from the player's own start.
        IsActivityOpened();
        InitFromServerRank();
        if (!HasData())
            return;
        // Only kept in the save: the contest itself never reads it.
        var left = GetLeftOpenTime();
        GetStorageRank().CompleteTime = left > 0 ? left : (long)EndTime;
    }

    public override void Dispose()
    {
        Rank?.Release();
        Rank = null;
        AddNewFood = 0;
        IsAddFoodbg = false;
        base.Dispose();
    }

    public override void EndWithSchedule()
    {
        if (OwnStartMs == 0)
            return;
        // As if the player had begun with the run itself, so that her time ends with it. A run counts as open only after its
        // start, so one millisecond is added.
        GetData().ActivityStartTime = (long)StartTime + 1;
        if (Kitchen.Score > 0)
            SaveRankOnActivityEnd();
    }

    /// <summary>
    /// The player's remaining time. A changed clock cannot make it longer than the contest, and it is 0 once the prize was paid.
    /// </summary>
    public long GetLeftOpenTime()
    {
        if (ConfigBase is null || OwnStartMs == 0 || IsSettled)
            return 0;
        var now = Math.Max(GetServerTime(), OwnStartMs);
        return Math.Max(OwnEndMs - now, 0);
    }

    /// <summary>The player's own time begins when somebody finds the contest open for the first time.</summary>
    public override bool IsActivityOpened()
    {
        if (base.IsActivityOpened())
            Begin();
        else if (!base.IsActivityInReward())
            return false;
        return GetLeftOpenTime() > 0;
    }

    public override bool IsActivityInReward() => base.IsActivityInReward() && OwnStartMs > 0 && GetLeftOpenTime() == 0;

    /// <summary>The text of a count-down.</summary>
    public string LeftTimeText() =>
        IsActivityOpenedWithRes()
            ? CommonUtils.FormatLongToTimeStr(GetLeftOpenTime())
            : Engine.UI.Label.Translate("UI_activity_ends");

    public bool IsUnlockFood(int id) =>
        Enumerable.Range(1, Kitchen.Level + 1).Any(group => GetAllCookBookByLevel(group).Contains(id));

    public bool IsUnlockCookBookGroup(int groupId) => Kitchen.Level + 1 >= groupId;

    /// <summary>The ingredients of a group's recipes.</summary>
    public List<int> GetAllCookBookByLevel(int level) => Kitchen.MaterialsOf(level);

    public int GetFoodCount(int id) => Kitchen.CountOf(id);

    public void AddFood(int id, int count) => Kitchen.Add(id, count);

    public bool CanCook(CookBook recipe) => IsActivityOpenedWithRes() && Kitchen.CanCook(recipe);

    /// <summary>Empties all bags into the fridge in one write. The result is only for showing.</summary>
    public OrderedDictionary<int, int> OpenBags()
    {
        OrderedDictionary<int, int> found = [];
        var bags = FoodBagCount;
        if (bags < 1 || !IsActivityOpenedWithRes())
            return found;
        StorageManager.Instance.InOneWrite(() => found = Kitchen.OpenBags(new RandomUtil(Race.AIManager.Instance.Random)));
        AddNewFood = 0;
        ShowBagsAtHome();
        Tell("Foodbag", bags, 0, ItemChangeType.GetFood);
        foreach (var (food, count) in found)
            Tell("Food", count, GetFoodCount(food), ItemChangeType.FoodBag, ("food_id", food));
        return found;
    }

    /// <summary>
    /// Changes ingredients, points, level and the promised prize in one write; false when ingredients are missing.
    /// </summary>
    public bool Cook(CookBook recipe)
    {
        if (!CanCook(recipe))
            return false;
        StorageManager.Instance.InOneWrite(() => ChangeScore(() => Kitchen.Cook(recipe)));
        foreach (var (food, count) in Kitchen.Needs(recipe))
            Tell("Food", count, GetFoodCount(food), ItemChangeType.Cooking, ("cookbook_id", recipe.Id), ("food_id", food));
        Tell("CookingScore", recipe.Points, Kitchen.Score, ItemChangeType.CookingGet, ("cookbook_id", recipe.Id));
        return true;
    }

    internal void ShowBagsAtHome() => RedPointCenter.Instance.Set(RedPointCfgModel.MarchCooking2022Activity, FoodBagCount);

    protected override void OnEnable() => events.Add<int>(EventEnum.ADD_FOODBAG_COUNT, OnAddFoodBagCount);

    protected override void OnDisable() => events.RemoveAll();

    private void OnAddFoodBagCount(int bags)
    {
        if (!IsActivityOpened())
            return;
        AddNewFood += Math.Max(bags, 0);
        FoodBagCount += bags;
        ShowBagsAtHome();
        Tell("Foodbag", bags, FoodBagCount, ItemChangeType.PassLevel, ("level_id", CardPassModle.LevelsWon));
    }

    private void Begin()
    {
        if (OwnStartMs > 0)
            return;
        GetData().ActivityStartTime = GetServerTime();
        for (var tour = Guide1; tour <= Guide3; tour++)
            HotelWorldGuideManager.Instance.ClearStep((HotelWorldGuideStepEnum)tour);
    }
}
