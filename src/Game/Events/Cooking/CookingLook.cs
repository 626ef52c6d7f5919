using Engine;
using Engine.UI;
using Game.Config.Race;
using Game.Frame;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>The common look of the contest's windows.</summary>
internal static class CookingLook
{
    /// <summary>Puts one of the contest's pictures on a part of a node.</summary>
    public static void Picture(GameObject node, string path, string icon, bool isGrey = false)
    {
        var image = node.Find<Image>(path)!;
        image.Show($"{CookingModel.ConfigBase?.Atlas}/{icon}");
        image.Grey = isGrey;
    }

    /// <summary>A new copy of one of the contest's trees.</summary>
    public static T Make<T>(string tree, GameObject parent)
        where T : Component, new() =>
        GameObject.Instantiate(Resources.Load<GameObject>($"UI/{CookingModel.RESOURCE_PATH}{tree}")!, parent).GetOrAdd<T>();

    /// <summary>The parent's child at that index; a new copy of the tree when there is none yet.</summary>
    public static T Reuse<T>(string tree, GameObject parent, int index)
        where T : Component, new()
    {
        var cell = index < parent.Children.Count ? parent.Children[index].GetOrAdd<T>() : Make<T>(tree, parent);
        cell.Node.Active = true;
        return cell;
    }

    public static void HideFrom(GameObject parent, int index)
    {
        for (; index < parent.Children.Count; index++)
            parent.Children[index].Active = false;
    }

    /// <summary>A stage's chest: the later, the finer.</summary>
    public static string ChestOf(RankReward stage)
    {
        var colour = stage.BoxType switch
        {
            "1" or "2" => "blue",
            "3" or "4" => "red",
            _ => "purple",
        };
        return "icons/chest-" + colour;
    }

    public static void ShowGoods(RankReward? row, GameObject under, string title = "")
    {
        if (row is null)
            return;
        TipBoxItemsController.ShowTip(
            title,
            Reward.Parse(row.Rewards).ConvertAll(TipBoxItemsController.TipBoxItemInfo.Of),
            under,
            TipBoxItemsController.TipBoxItemDir.Up,
            new Vector2(0, -under.Size.Y / 2)
        );
    }
}
