namespace Game.UI;

/// <summary>
/// Paths of the card game's trees that are no windows: rows, buttons, curtains. Some are included by other trees, or found by an
/// event's id.
/// </summary>
public static class CardPassResPathConfig
{
    public const string CardPassFBMailBoxFriendItemResName = "UI/CardPassMapUI/TipPrefabs/FBMailBoxFriendItem";
    public const string CardPassFBMailBoxSystemItemResName = "UI/CardPassMapUI/TipPrefabs/FBMailBoxSystemItem";
    public const string CardPassMailCellResName = "UI/CardPassMapUI/TipPrefabs/MailCell";
    public const string CardPassFBLoginFirstButtonResName = "UI/CardLoginUI/Prefabs/FBLoginFirstButton";
    public const string CardPassFBLikeButtonResName = "UI/CardLoginUI/Prefabs/FBLikeButton";
    public const string CardPassInviteButtonResName = "UI/CardLoginUI/Prefabs/InviteButton";
    public const string CommonCutSceneAniResName = "UI/CardPassUI/CardPassEffects/Cutscene_Ani";
    public const string CommonCutSceneShipAniResName = "UI/CardPassUI/CardPassEffects/Cutscene_ship";
    public const string WatchVideoButtonResName = "UI/CardPassActivity/Prefabs/WatchVideoButton";
    public const string watchAdCellResName = "UI/CardPassActivity/Prefabs/watchAdCell";
    public const string CardPassContactUsItemResName = "UI/CardPassMapUI/TipPrefabs/ContactUsItem";
    public const string CardPassContactUsItemReplyResName = "UI/CardPassMapUI/TipPrefabs/ContactUsItemReply";
    public const string CardPassDailyBonusDayResName = "UI/CardPassActivity/Prefabs/DailyBonusDay";
    public const string CardPassFlyDecorationTipResName = "UI/HotelEffects/vfx_FlyTrail_Light";
    public const string CardPassTipBoxItemResName = "UI/CardCommonUI/Prefabs/TipBoxItem";
    public const string MapEctype70001ButtonResName = "UI/EventButtons/MapEctypeButton70001";
    public const string MapEctype70002ButtonResName = "UI/EventButtons/MapEctypeButton70002";
    public const string SeasonMapBtn60001ResName = "UI/EventButtons/SeasonMapBtn60001";
    public const string SeasonMapBtn60002ResName = "UI/EventButtons/SeasonMapBtn60002";
    public const string SeasonLevelBtnResName = "UI/SeasonMap60001/SeasonLevelBtn";
    public const string SeasonLevelBtnResName60002 = "UI/SeasonMap60002/SeasonLevelBtn";
}
