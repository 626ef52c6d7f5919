/*
 * Holds resource paths as compile-time constants and neither loads nor checks them. An assembly
 * built against them carries the values in itself, so a changed path reaches it only when it is
 * built again.
 */
namespace Game.UI;

// For partners and tables: the game itself finds these trees by an event's id, or in the trees that include them.
public static partial class CardPassResPathConfig
{
    public const string CardPassFBLikeButtonResName = "UI/CardLoginUI/Prefabs/FBLikeButton";
    public const string watchAdCellResName = "UI/CardPassActivity/Prefabs/watchAdCell";
    public const string CardPassContactUsItemResName = "UI/CardPassMapUI/TipPrefabs/ContactUsItem";
    public const string CardPassContactUsItemReplyResName = "UI/CardPassMapUI/TipPrefabs/ContactUsItemReply";
    public const string CardPassDailyBonusDayResName = "UI/CardPassActivity/Prefabs/DailyBonusDay";
    public const string CardPassFlyDecorationTipResName = "UI/HotelEffects/vfx_FlyTrail_Light";
    /// <summary>
    /// Differs from TipBoxItemsController.Path by more than the final "s": this path begins with
    /// "UI/", that one does not.
    /// </summary>
    public const string CardPassTipBoxItemResName = "UI/CardCommonUI/Prefabs/TipBoxItem";
    public const string MapEctype70001ButtonResName = "UI/EventButtons/MapEctypeButton70001";
    public const string MapEctype70002ButtonResName = "UI/EventButtons/MapEctypeButton70002";
    public const string SeasonMapBtn60001ResName = "UI/EventButtons/SeasonMapBtn60001";
    public const string SeasonMapBtn60002ResName = "UI/EventButtons/SeasonMapBtn60002";
    /// <summary>
    /// Only the folder tells the two seasons' buttons apart: the constant without a number belongs
    /// to 60001.
    /// </summary>
    public const string SeasonLevelBtnResName = "UI/SeasonMap60001/SeasonLevelBtn";
    public const string SeasonLevelBtnResName60002 = "UI/SeasonMap60002/SeasonLevelBtn";
}
