using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>One ingredient of the chosen recipe: how many she has, of how many it needs.</summary>
public sealed class UICookingFoodCell : Component
{
    private const float ThrowSeconds = 0.45f;
    private const float ThrowHeight = 110;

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
        (needFoodId, needFoodCount) = (cookBook.FoodMaterialIds[index], cookBook.FoodMaterialCount[index]);
        CookingLook.Picture(Node, "Icon", CookingModel.Instance.FoodDicDic[needFoodId].Icon);
        ShowCount();
    }

    public void ShowCount()
    {
        var (label, held) = (Node.Find<Label>("Tag/Num")!, CookingModel.Instance.GetFoodCount(needFoodId));
        PriceLabel.Show(label, $"{held}/{needFoodCount}", held >= needFoodCount);
    }

    /// <summary>Throws a copy of the picture into the pot.</summary>
    public Tween Cook(GameObject cookPan, Action onFoodArrivePan)
    {
        ShowCount();
        var icon = Node.Find("Icon")!;
        var copy = GameObject.Instantiate(icon, cookPan);
        var from = copy.Position = cookPan.FromCanvas(icon.CanvasMiddle);
        return Tweens
            .Number(
                0,
                1,
                ThrowSeconds,
                share =>
                {
                    copy.Position = CommonUtils.Parabola(from, new Vector2(from.X / 4, 0), ThrowHeight, share);
                    (copy.Rotation, copy.Scale) = (share * from.X, new Vector2(1 - share * share * 0.35f));
                },
                Node
            )
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                copy.Destroy();
                onFoodArrivePan();
            });
    }
}
