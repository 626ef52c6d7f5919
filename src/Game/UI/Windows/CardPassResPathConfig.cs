/*
 * Gives resource paths that already start with UI/, which suits UIRoot.CreateButton, since it
 * loads a path as it stands. UIManager and UIRoot.LoadPrefab put UI/ in front themselves, and
 * would turn one of these into UI/UI/CardLoginUI/Prefabs/InviteButton.
 */
namespace Game.UI;

/// <summary>Paths of the card game's trees that are no windows: rows, buttons, curtains.</summary>
public static partial class CardPassResPathConfig
{
    public const string CardPassFBMailBoxFriendItemResName = "UI/CardPassMapUI/TipPrefabs/FBMailBoxFriendItem";
    public const string CardPassFBMailBoxSystemItemResName = "UI/CardPassMapUI/TipPrefabs/FBMailBoxSystemItem";
    public const string CardPassMailCellResName = "UI/CardPassMapUI/TipPrefabs/MailCell";
    public const string CardPassFBLoginFirstButtonResName = "UI/CardLoginUI/Prefabs/FBLoginFirstButton";
    /// <summary>
    /// Given to CreateButton, this makes a copy named InviteButton, after the last part of the
    /// path.
    /// </summary>
    public const string CardPassInviteButtonResName = "UI/CardLoginUI/Prefabs/InviteButton";
    public const string CommonCutSceneAniResName = "UI/CardPassUI/CardPassEffects/Cutscene_Ani";
    public const string CommonCutSceneShipAniResName = "UI/CardPassUI/CardPassEffects/Cutscene_ship";
    public const string WatchVideoButtonResName = "UI/CardPassActivity/Prefabs/WatchVideoButton";
}
