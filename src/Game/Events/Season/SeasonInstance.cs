using Game.Config.Season;
using Game.Frame;
using Game.Guide;
using static Game.Homecoming.HomeBar;

namespace Game.Events.Season;

/// <summary>Everything in which the two seasons differ; code and trees are the same.</summary>
/// <param name="Suffix">The end of the names of its steps at home and of its events.</param>
/// <param name="FirstLesson">The first of its six lessons, whose ids follow one another.</param>
/// <param name="TicketShopId">The first of its three shop rows: the ticket, the ticket with levels, levels alone.</param>
public sealed record SeasonInstance(
    int Id,
    string Suffix,
    SceneType Scene,
    ButtonType Button,
    QZ7GameGuideType FirstLesson,
    int TicketShopId
)
{
    public static SeasonInstance Regatta { get; } =
        new(60001, "", SceneType.SeasonMap, ButtonType.SeasonMap, QZ7GameGuideType.SeasonMapEnter, 26);

    public static SeasonInstance Lanterns { get; } =
        new(60002, "60002", SceneType.SeasonMap60002, ButtonType.SeasonMap60002, QZ7GameGuideType.SeasonMapEnter60002, 37);

    public static IReadOnlyList<SeasonInstance> All { get; } = [Regatta, Lanterns];

    public SeasonEvent Ctrl => Id == Regatta.Id ? SeasonMapCtrl.Instance : SeasonMapCtrl60002.Instance;

    public SeasonMapModle Model => Ctrl.Rules;

    public string ActivityType => $"OPS_EVENT_TYPE_SEASON_MAP_MAP{Id}";

    /// <summary>Its folder below <c>UI</c>, and what it tells the store as the source of a purchase.</summary>
    public string Folder => $"SeasonMap{Id}";

    public string Atlas => $"SeasonMapUI{Id}";

    public string NameKey => $"UI_season_name_{Id}";

    public string MapPath => Folder + "/SeasonPanel";

    public string TaskPath => Folder + "/SeasonTaskPanel";

    public string TicketPath => Folder + "/SeasonBuyTicketPanel";

    public string LevelsPath => Folder + "/SeasonBuyLevelPanel";

    public string HelpPath => Folder + "/SeasonMapHelpPanel";

    public int TicketUpLevelShopId => TicketShopId + 1;

    public int LevelsShopId => TicketShopId + 2;

    public static SeasonInstance? Of(int id) => All.FirstOrDefault(season => season.Id == id);

    /// <summary>Found by the row, because a restored purchase has no source text.</summary>
    public static SeasonInstance? Selling(int shopId) =>
        All.FirstOrDefault(season => shopId >= season.TicketShopId && shopId <= season.LevelsShopId);

    /// <summary>Whether the shop rows that a run names, in its first level and in its offer of levels, are this season's.</summary>
    public bool Sells(SeasonMapConfig first, SeasonUpLevelConfig? offer) =>
        first.ShopId == TicketShopId
        && first.TicketUpLevelShopId == TicketUpLevelShopId
        && (offer is null || offer.ShopId == LevelsShopId);

    public QZ7GameGuideType Lesson(GameGuideTypeEnum step) => FirstLesson + (step - GameGuideTypeEnum.SeasonMapEnter);

    public string Sprite(string name) => $"{Atlas}/{name}";
}
