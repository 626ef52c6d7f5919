using Game.Config.Cooking;
using Sdk.Storage;

namespace Game.Events.Cooking;

/// <summary>
/// The rules of one run: bags open into ingredients, recipes turn those into points, points open the next page of the cook book.
/// </summary>
public sealed class Kitchen(MarchCooking2022ConfigManager tables, StorageMarchCooking2022 saved)
{
    /// <summary>Before the first dish, a bag holds exactly the ingredients of this recipe.</summary>
    public const int FirstRecipe = 1;

    public int Score => saved.RankData.PlayerScore;

    /// <summary>From 0. Level n opens the groups 1 to n + 1.</summary>
    public int Level => Math.Clamp(saved.CurrentLevel, 0, TopLevel);

    public bool IsMaxlevel => Level == TopLevel;

    private int TopLevel => tables.CookBookList.Max(static recipe => recipe.Group) - 1;

    /// <summary>Why these tables cannot be played, or null.</summary>
    public static string? FaultIn(MarchCooking2022ConfigManager tables)
    {
        var recipes = tables.CookBookList;
        var foods = tables.FoodMaterialList;
        var groups = recipes.Select(static recipe => recipe.Group).Distinct().Order().ToList();
        if (tables.BaseList is not [{ FoodOutPut: > 0 } first, ..])
            return "a bag holds nothing";
        if (!recipes.Exists(static recipe => recipe is { Id: FirstRecipe, UnlockLevel: <= 1 }))
            return "the first recipe is missing or locked";
        if (!groups.SequenceEqual(Enumerable.Range(1, groups.Count)))
            return "the groups of recipes do not count from 1";
        // A recipe may open later than its page, but with none to cook she could not go on.
        if (groups.Exists(group => !recipes.Exists(recipe => recipe.Group == group && recipe.UnlockLevel <= group)))
            return "a page of the cook book opens without a recipe";
        if (
            first.UpgradeGoals.Count < groups.Count
            || first.LevelIcon.Count < groups.Count
            || first.UpgradeGoals.Skip(1).Any(static goal => goal <= 0)
        )
            return "a level lacks its goal or its picture";
        if (
            recipes.DistinctBy(static recipe => recipe.Id).Count() < recipes.Count
            || foods.DistinctBy(static food => food.Id).Count() < foods.Count
        )
            return "an id stands twice";
        if (foods.Exists(static food => food.Rate is < 0 or > 1_000_000))
            return "an ingredient has no usable rate";
        var wrong = recipes.Find(recipe => !IsSound(recipe, foods));
        return wrong is null ? null : $"recipe {wrong.Id} cannot be cooked";
    }

    private static bool IsSound(CookBook recipe, List<FoodMaterial> foods) =>
        recipe.Points > 0
        && recipe.FoodMaterialIds.Count > 0
        && recipe.FoodMaterialIds.Count == recipe.FoodMaterialCount.Count
        && recipe.FoodMaterialIds.Distinct().Count() == recipe.FoodMaterialIds.Count
        && recipe.FoodMaterialCount.TrueForAll(static count => count > 0)
        && recipe.FoodMaterialIds.TrueForAll(id => foods.Exists(food => food.Id == id));

    /// <summary>The total of points that the level asks for.</summary>
    public int GoalOf(int level) => tables.BaseList[0].UpgradeGoals[Math.Clamp(level, 0, TopLevel)];

    public List<int> MaterialsOf(int group) =>
        [
            .. tables
                .CookBookList.Where(recipe => recipe.Group == group)
                .SelectMany(static recipe => recipe.FoodMaterialIds)
                .Distinct(),
        ];

    public bool IsUnlocked(CookBook recipe) => Level + 1 >= recipe.UnlockLevel;

    public int CountOf(int food) => saved.FoodList.GetValueOrDefault(food);

    public void Add(int food, int count) => saved.FoodList[food] = CountOf(food) + count;

    public void AddLevel() => saved.CurrentLevel = Math.Min(Level + 1, TopLevel);

    public bool CanCook(CookBook recipe) => IsUnlocked(recipe) && Needs(recipe).All(need => CountOf(need.Food) >= need.Count);

    /// <summary>Takes the ingredients and pays the points; false when something is missing.</summary>
    public bool Cook(CookBook recipe)
    {
        if (!CanCook(recipe))
            return false;
        foreach (var (food, count) in Needs(recipe))
            Add(food, -count);
        AddPoints(recipe.Points);
        return true;
    }

    public void AddPoints(int points)
    {
        saved.RankData.PlayerScore += points;
        while (!IsMaxlevel && Score >= GoalOf(Level + 1))
            AddLevel();
    }

    /// <summary>
    /// Empties all bags into the fridge, and returns how many of each ingredient they held. One bag never holds the same one
    /// twice.
    /// </summary>
    public OrderedDictionary<int, int> OpenBags(RandomUtil pool)
    {
        OrderedDictionary<int, int> found = [];
        var hasFood = AddCanCreateFoodConfig(pool);
        if (!hasFood)
            return found;
        var bags = saved.FoodBag;
        if (Score == 0 && bags > 0)
        {
            bags--;
            foreach (var (food, count) in Needs(tables.CookBookList.First(static recipe => recipe.Id == FirstRecipe)))
                found[food] = count;
        }
        for (; bags > 0; bags--)
        {
            // Each bag draws from the full pool again.
            AddCanCreateFoodConfig(pool);
            for (var i = 0; i < tables.BaseList[0].FoodOutPut; i++)
            {
                if (pool.GetRandomValue() is not { } drawn)
                    break;
                found[drawn.Id] = found.GetValueOrDefault(drawn.Id) + 1;
                pool.RemoveRandomConfig(drawn);
            }
        }
        saved.FoodBag = 0;
        foreach (var (food, count) in found)
            Add(food, count);
        return found;
    }

    /// <summary>Fills the pool with the ingredients of the newest page of the cook book; false when there are none.</summary>
    public bool AddCanCreateFoodConfig(RandomUtil pool)
    {
        var foods = MaterialsOf(Level + 1);
        pool.Clear();
        pool.AddRandomConfig(
            tables
                .FoodMaterialList.Where(food => foods.Contains(food.Id))
                .Select(static food => new RandomUtil.RandomConfig(food.Id, food.Rate))
        );
        return foods.Count > 0;
    }

    public static IEnumerable<(int Food, int Count)> Needs(CookBook recipe) =>
        recipe.FoodMaterialIds.Zip(recipe.FoodMaterialCount);
}
