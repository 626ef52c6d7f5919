/*
 * Fills the cook book's page and the row of ingredients below the stove's dish. CreateCookbookMenu
 * makes the tabs, a tab calls CreateCookboolList, and that or a tapped card calls
 * SetShowFoodDetail. The choice is kept in currentSelectBook, which the stove cooks from.
 * ShowStock brings counts, cards and the cook button in line with it.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

// The cook book, and the ingredients of the recipe that the player has chosen.
public sealed partial class UIMain
{
    private const int PlatesInLine = 4;
    private const int CardsOnPage = 6;

    // The same value as in the tree.
    private const float PlateGap = -4;
    private const float FoldSeconds = 0.2f;
    private const float FirstFoldSeconds = 0.05f;

    private readonly List<UICookBookMenuItem> menuItems = [];
    private List<UICookBookCell> cards = [];
    private List<UICookingFoodCell> foodCells = [];
    private CookBook? currentSelectBook;
    /// <summary>
    /// Waits for the row to open. Cooking cuts the opening short and runs it at once.
    /// </summary>
    private Action? whenOut;

    public GameObject GetCookBookListTr() => GetItem(Left + "CookBookList");

    public GameObject? FindFristCookbook() => cards.FirstOrDefault()?.Node;

    /// <summary>Opens the page of a group, with its cheapest recipe chosen.</summary>
    public void CreateCookboolList(int groupId)
    {
        var list = GetItem<ScrollView>(Left + "CookBookList");
        var recipes = Contest.CookbookGroupDic[groupId].OrderBy(static recipe => recipe.Points).ToList();
        cards = [];
        foreach (var (index, recipe) in recipes.Index())
            cards.Add(UICookBookCell.Create(list, index, recipe, id => SetShowFoodDetail(id)));
        CookingLook.HideFrom(list.Content!, cards.Count);
        // More than six cards scroll and fewer than six show MoreBags; exactly six do neither.
        list.Vertical = cards.Count > CardsOnPage;
        GetItem(Left + "MoreBags").Active = cards.Count < CardsOnPage;
        menuItems.ForEach(tab => tab.ShowChosen(groupId));
        foreach (var (index, card) in cards.Index())
            PopIn(card.Node, index);
        // Forced, because this recipe may be chosen already and the newly filled cards still need
        // their state. The group must hold at least one recipe.
        SetShowFoodDetail(recipes[0].Id, isForce: true);
    }

    /// <summary>Chooses a recipe: the row of ingredients folds up, and opens with the new ones.</summary>
    public void SetShowFoodDetail(int id, bool isForce = false, Action? onComplete = null)
    {
        var isShown = id == currentSelectBook?.Id && !isForce;
        // A recipe already chosen, or an unknown id, changes nothing, but the callback still runs.
        if (isShown || !Contest.CookbookDic.TryGetValue(id, out var recipe))
        {
            onComplete?.Invoke();
            return;
        }
        currentSelectBook = recipe;
        // Another choice on the way does not lose it.
        whenOut = onComplete ?? whenOut;
        SetOut(recipe);
        ShowStock();
        var row = GetItem(Middle + "FoodGroup");
        var plates = row.Get<HorizontalLayout>()!;
        var seconds = foodCells.Count > 0 ? FoldSeconds : FirstFoldSeconds;
        // A gap of minus one plate's width stacks the plates on one spot. With no plates yet the
        // gap stays as it is.
        var folded = foodCells.Count > 0 ? -foodCells[0].Node.Size.X : PlateGap;
        // An unfinished fold would otherwise still lay out the recipe chosen before.
        row.KillTweens();
        Tweens
            .Sequence(row)
            .Append(Spread(PlateGap, folded, seconds))
            .Append(row.ScaleTo(0, seconds).SetEase(Ease.Linear))
            .AppendCall(() => LayOut(recipe, row))
            .Append(row.ScaleTo(RowScale(recipe), FoldSeconds).SetEase(Ease.Linear))
            .Append(Spread(folded, PlateGap, FoldSeconds))
            .AppendCall(() => Once.Run(ref whenOut));

        Tween Spread(float from, float to, float time) =>
            Tweens.Number(from, to, time, gap => plates.Spacing = gap, row).SetEase(Ease.Linear);
    }

    /// <summary>
    /// Four plates fit at full size; five shrink the row to 4 / 5 = 0.8.
    /// </summary>
    private static float RowScale(CookBook recipe) => Math.Min(1, (float)PlatesInLine / recipe.FoodMaterialIds.Count);

    private void LayOut(CookBook recipe, GameObject row)
    {
        foodCells = [];
        for (var index = 0; index < recipe.FoodMaterialIds.Count; index++)
            foodCells.Add(UICookingFoodCell.Create(row, recipe, index));
        CookingLook.HideFrom(row, foodCells.Count);
    }

    // Whoever cooks does not wait for the row to open.
    private void LayOutAtOnce(CookBook recipe)
    {
        var row = GetItem(Middle + "FoodGroup");
        // This also drops the sequence's call of whenOut, so OnClickCookCall runs it itself.
        row.KillTweens();
        LayOut(recipe, row);
        row.Scale = new Vector2(RowScale(recipe));
        row.Get<HorizontalLayout>()!.Spacing = PlateGap;
        // The plates must stand in their places before the throw reads where their pictures are.
        Layouts.Rebuild(row);
    }

    private void CreateCookbookMenu()
    {
        // Starting after the tabs that exist keeps a second call from doubling them. Group ids
        // must run from 1 without gaps.
        for (var group = menuItems.Count + 1; group <= Contest.CookbookGroupDic.Count; group++)
            menuItems.Add(UICookBookMenuItem.Create(GetItem(Left + "CookBookMenu"), group, CreateCookboolList));
        CreateCookboolList(shownLevel + 1);
    }

    /// <summary>Updates everything that depends on the ingredients in the fridge.</summary>
    private void ShowStock()
    {
        foodCells.ForEach(static plate => plate.ShowCount());
        cards.ForEach(card => card.ShowState(currentSelectBook?.Id));
        cookBtn.Interactable = currentSelectBook is { } recipe && Contest.CanCook(recipe);
        Answers.ShowReady(cookBtn.Node, cookBtn.Interactable);
    }

    private static void PopIn(GameObject node, int index)
    {
        node.KillTweens();
        node.Scale = new Vector2(0.7f);
        // All cards start together and each ends 0.04 seconds after the one before.
        node.ScaleTo(1, 0.2f + 0.04f * index).SetEase(Ease.OutBack);
    }
}
