using Engine;
using Engine.UI;
using Game.Config.Cooking;

namespace Game.Events.Cooking;

/// <summary>An ingredient in the fridge.</summary>
public sealed class UIFoodCell : Component
{
    public static UIFoodCell Create(GameObject parent, FoodMaterial foodMaterial)
    {
        var cell = CookingLook.Make<UIFoodCell>("UIFoodItem", parent);
        cell.Init(foodMaterial);
        return cell;
    }

    public void Init(FoodMaterial foodMaterial)
    {
        var isUnlocked = CookingModel.Instance.IsUnlockFood(foodMaterial.Id);
        CookingLook.Picture(Node, "Icon", foodMaterial.Icon, isGrey: !isUnlocked);
        // This tag holds the count, which is shown once the ingredient is known.
        Node.Find("LockTag")!.Active = isUnlocked;
        Node.Find("Lock")!.Active = !isUnlocked;
        Node.Find<Label>("LockTag/Num")!.Text = $"{CookingModel.Instance.GetFoodCount(foodMaterial.Id)}";
        Node.Find<Label>("Name")!.Key = foodMaterial.Name;
    }
}
