using Engine.Drawing;
using Engine.UI;
using Game.Cards.Skins;
using Game.Config.General;
using Game.Frame;
using Game.Profile;

namespace Game.Events.Season;

public static class SeasonMapUiUtils
{
    /// <summary>Shows the first card skin or portrait among the entries; without one the image is hidden.</summary>
    public static void SetSeasonMapCompleteRewardImage(Image image, IEnumerable<string> entries)
    {
        image.Sprite = Reward.Parse(entries).Select(static each => PictureOf(each.Item.Id)).FirstOrDefault(static picture => picture is not null);
        image.Node.Active = image.Sprite is not null;
    }

    private static Sprite? PictureOf(int itemId)
    {
        var file = QZ7CfgGameConfigManager.Instance;
        if (file.CardSkinList.Find(row => row.ItemId == itemId) is { } skin) return CardSkinModel.Instance.GetSpecialIcon(skin.Id);
        return file.UserPortraitList.Find(row => row.ItemId == itemId) is { } portrait ? UserProfileModel.Instance.GetPortraitSprite(portrait.Id) : null;
    }
}
