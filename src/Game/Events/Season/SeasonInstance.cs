using Game.Config.Season;
using Game.Frame;
using Game.Guide;
using static Game.Homecoming.HomeBar;

namespace Game.Events.Season;

/// <summary>Everything in which the seasons differ; code and trees are the same. The README says how to add one.</summary>
/// <param name="TicketShopId">The first of its three shop rows: the ticket, the ticket with levels, levels alone.</param>
/// <param name="FirstLesson">The first of its six lessons, whose ids follow one another.</param>
public sealed record SeasonInstance(int Id, int TicketShopId, QZ7GameGuideType FirstLesson)
{
    public static SeasonInstance Regatta { get; } =
        new(60001, 26, QZ7GameGuideType.SeasonMapEnter)
        {
            Suffix = "",
            Button = ButtonType.SeasonMap,
            FramesPortraits = false,
        };

    public static SeasonInstance Lanterns { get; } =
        new(60002, 37, QZ7GameGuideType.SeasonMapEnter60002)
        {
            Scene = SceneType.SeasonMap60002,
            Button = ButtonType.SeasonMap60002,
        };

    public static IReadOnlyList<SeasonInstance> All { get; } = [Regatta, Lanterns];

    /// <summary>The end of the names of its steps at home and of its events.</summary>
    public string Suffix { get; private init; } = $"{Id}";

    /// <summary>Seasons may share a scene: it shows the one that runs.</summary>
    public SceneType Scene { get; private init; } = SceneType.SeasonMap;

    /// <summary>Its order among the buttons at home.</summary>
    public ButtonType Button { get; private init; } = (ButtonType)Id;

    /// <summary>Whether a portrait that is a level's reward stands in a frame.</summary>
    public bool FramesPortraits { get; private init; } = true;

    public SeasonEvent Ctrl => Activity.Model.Of<SeasonEvent>(this);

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
