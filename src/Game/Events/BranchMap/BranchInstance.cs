using Game.Cards.Rules;
using Game.Frame;
using Game.Guide;
using static Game.Homecoming.HomeBar;

namespace Game.Events.BranchMap;

/// <summary>Everything in which the two branch maps differ.</summary>
/// <param name="Id">Part of its paths and its activity type; also used in the rows of its lessons and its opening scene.</param>
/// <param name="Art">The folder of its pictures.</param>
/// <param name="CoinCost">The part of the start button with a price in coins.</param>
/// <param name="Chapters">The scenes between its levels. Their lines are reported to the statistics.</param>
public sealed record BranchInstance(
    int Id,
    MapType Map,
    SceneType Scene,
    ButtonType Button,
    string Art,
    string CoinCost,
    QZ7GameGuideType EnterGuide,
    QZ7GameGuideType StartGuide,
    int[] Chapters
)
{
    public static readonly BranchInstance Island = new(
        70001,
        MapType.MapEctype,
        SceneType.MapEctype,
        ButtonType.MapEctype,
        "events/island-treasure",
        "CostItem",
        QZ7GameGuideType.MapEctypeEnter,
        QZ7GameGuideType.MapEctypeStartGame,
        [6, 7, 8, 9, 10]
    );

    public static readonly BranchInstance Reef = new(
        70002,
        MapType.MapEctype70002,
        SceneType.MapEctype70002,
        ButtonType.MapEctype70002,
        "events/coral-reef",
        "CoinGroup",
        QZ7GameGuideType.MapEctypeEnter70002,
        QZ7GameGuideType.MapEctypeStartGame70002,
        [45, 46, 47, 48, 49, 50, 51, 52]
    )
    {
        EnterSound = "sfx_ui_Common_OpenWindow",
    };

    public static readonly BranchInstance[] All = [Island, Reef];

    /// <summary>A sound for the tap that opens the map, besides the usual one.</summary>
    public string? EnterSound { get; private init; }

    public string ActivityType => $"OPS_EVENT_TYPE_MAP_ECTYPE_MAP{Id}";

    public string Folder => $"MapEctype{Id}/";

    public string WindowPath => Folder + "MapEctypePanel";

    /// <summary>The window before a level, with bet and boosters. The start button skips it.</summary>
    public string EnterTipPath => Folder + "mapEctypePassEnterTip";

    public string StartDialogue => $"{Id}_start";

    public MapEctypeCtrl Ctrl => MapEctypeCtrl.Of(this);

    public MapEctypeModle Model => Ctrl.Model;

    public MapEctypeUtil Util => new(this);
}
