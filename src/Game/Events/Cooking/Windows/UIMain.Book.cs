using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

// The cook book, and the ingredients of the recipe that the player has chosen.
public sealed partial class UIMain
{
    private const int PlatesInLine = 4;
    private const int CardsOnPage = 6;

    private readonly List<UICookBookMenuItem> menuItems = [];
    private List<UICookBookCell> cards = [];
    private List<UICookingFoodCell> foodCells = [];
    private CookBook? currentSelectBook;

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
        list.Vertical = cards.Count > CardsOnPage;
        GetItem(Left + "MoreBags").Active = cards.Count < CardsOnPage;
        menuItems.ForEach(tab => tab.ShowChosen(groupId));
        foreach (var (index, card) in cards.Index())
            PopIn(card.Node, index);
        SetShowFoodDetail(recipes[0].Id, isForce: true);
    }

    public void SetShowFoodDetail(int id, bool isForce = false)
    {
        if (id == currentSelectBook?.Id && !isForce)
            return;
        if (!Contest.CookbookDic.TryGetValue(id, out var recipe))
            return;
        var row = GetItem(Middle + "FoodGroup");
        currentSelectBook = recipe;
        foodCells = [];
        for (var index = 0; index < recipe.FoodMaterialIds.Count; index++)
            foodCells.Add(UICookingFoodCell.Create(row, recipe, index));
        CookingLook.HideFrom(row, foodCells.Count);
        SetOut(recipe);
        row.Scale = new Vector2(Math.Min(1, (float)PlatesInLine / foodCells.Count));
        foreach (var (index, plate) in foodCells.Index())
            PopIn(plate.Node, index);
        ShowStock();
    }

    private void CreateCookbookMenu()
    {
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
        node.ScaleTo(1, 0.2f + 0.04f * index).SetEase(Ease.OutBack);
    }
}
