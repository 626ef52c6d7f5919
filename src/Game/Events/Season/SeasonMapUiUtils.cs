using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Cards.Skins;
using Game.Config.General;
using Game.Frame;
using Game.Profile;

namespace Game.Events.Season;

/// <summary>The picture of a grand prize: the first card skin or portrait among its entries.</summary>
public static class SeasonMapUiUtils
{
    /// <summary>Without such an entry the image stays as it is.</summary>
    public static void SetSeasonMapCompleteRewardImage(Image image, IEnumerable<string> entries)
    {
        if (FirstOf(entries).Picture is { } picture)
            Show(image, picture);
    }

    /// <summary>
    /// For a holder with a place for each kind: a card lies in "RewardCard", a portrait stands framed in "RewardIcon".
    /// </summary>
    public static void SetSeasonMapCompleteRewardImage(GameObject holder, IEnumerable<string> entries)
    {
        var (picture, isPortrait) = FirstOf(entries);
        if (picture is null)
            return;
        holder.Find("RewardCard")!.Active = !isPortrait;
        holder.Find("RewardIcon")!.Active = isPortrait;
        Show(holder.Find<Image>(isPortrait ? "RewardIcon/icon" : "RewardCard/icon")!, picture);
    }

    /// <summary>Works with either form of the tree: the holder with two places, or the one image at the path below it.</summary>
    internal static void ShowPrize(GameObject holder, string image, IEnumerable<string> entries)
    {
        if (holder.TryFind("RewardCard"))
            SetSeasonMapCompleteRewardImage(holder, entries);
        else
            SetSeasonMapCompleteRewardImage(holder.Find<Image>(image)!, entries);
    }

    /// <summary>
    /// Whether she has the card back among these entries. A season that returns brings it only once, and the rest again.
    /// </summary>
    internal static bool OwnsCardOf(IEnumerable<string> entries) =>
        Reward.Parse(entries).Exists(static each => CardSkinModel.Instance.OwnsItem(each.Item.Id));

    internal static bool IsPortrait(int itemId) => PictureOf(itemId).IsPortrait;

    private static void Show(Image image, Sprite picture)
    {
        image.Sprite = picture;
        image.Node.Active = true;
    }

    private static (Sprite? Picture, bool IsPortrait) FirstOf(IEnumerable<string> entries) =>
        Reward
            .Parse(entries)
            .Select(static each => PictureOf(each.Item.Id))
            .FirstOrDefault(static each => each.Picture is not null);

    private static (Sprite? Picture, bool IsPortrait) PictureOf(int itemId)
    {
        var file = QZ7CfgGameConfigManager.Instance;
        if (file.CardSkinList.Find(row => row.ItemId == itemId) is { } skin)
            return (CardSkinModel.Instance.GetSpecialIcon(skin.Id), false);
        return file.UserPortraitList.Find(row => row.ItemId == itemId) is { } portrait
            ? (UserProfileModel.Instance.GetPortraitSprite(portrait.Id), true)
            : default;
    }
}
