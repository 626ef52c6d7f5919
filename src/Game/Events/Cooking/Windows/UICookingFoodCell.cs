/*
 * Shows one ingredient of a recipe as a plate and animates it into the pot. Create takes the plate
 * at that index in the row and Init binds it to the recipe. ShowCount reads the stock anew, so it
 * must be called after the stock changes; Cook changes no counts.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>One ingredient of the chosen recipe: how many the player has, of how many it needs.</summary>
public sealed class UICookingFoodCell : Component
{
    private const float ThrowSeconds = 0.3f;

    private int needFoodId;
    private int needFoodCount;

    public static UICookingFoodCell Create(GameObject parent, CookBook cookBook, int index)
    {
        var cell = CookingLook.Reuse<UICookingFoodCell>("UICookingFoodCell", parent, index);
        cell.Init(cookBook, index);
        return cell;
    }

    public void Init(CookBook cookBook, int index)
    {
        // The two lists run in parallel: the same index gives an ingredient and its amount.
        needFoodId = cookBook.FoodMaterialIds[index];
        needFoodCount = cookBook.FoodMaterialCount[index];
        CookingLook.Picture(Node, "Icon", CookingModel.Instance.FoodDicDic[needFoodId].Icon);
        ShowCount();
    }

    public void ShowCount()
    {
        var label = Node.Find<Label>("Tag/Num")!;
        var held = CookingModel.Instance.GetFoodCount(needFoodId);
        PriceLabel.Show(label, $"{held}/{needFoodCount}", held >= needFoodCount);
    }

    /// <summary>Throws a copy of the picture into the pot.</summary>
    public Tween Cook(GameObject cookPan)
    {
        var icon = Node.Find("Icon")!;
        var copy = GameObject.Instantiate(icon, cookPan);
        // The copy is a child of the pot, so its start is converted to the pot's coordinates and
        // zero is the pot's origin.
        copy.Position = cookPan.FromCanvas(icon.CanvasMiddle);
        copy.ScaleTo(0, ThrowSeconds).SetEase(Ease.Linear);
        return copy.MoveTo(Vector2.Zero, ThrowSeconds).SetEase(Ease.Linear).OnComplete(copy.Destroy);
    }
}
