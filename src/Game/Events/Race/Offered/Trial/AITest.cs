/*
 * Runs a trial race from Start until Space or the component's end. Start has AIManager create the
 * system, whose callback ranks everyone anew when a rival changes; OnPlayerComplete does the same
 * after counting a clear for the player. Rank writes the places into the participants and hands
 * the player's place back to the system. After Space, System is null and further player clears are
 * ignored.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Config.Hotel;
using static Game.Events.Race.AIProperty;

namespace Game.Events.Race;

/// <summary>Runs a trial race and writes a line for each rival into its labels. Space ends the race.</summary>
public sealed class AITest : Component
{
    /// <summary>
    /// Not among the system's rivals; Rank adds this entry each time.
    /// </summary>
    private readonly RaceAIRuntimeProperty player = new();

    public static AITest? Instance { get; private set; }

    public RaceAIGlobalConfig Global { get; set; } =
        new()
        {
            TotalCount = 10,
            CompletionBuff = 2000,
            FirstRankBuff = 1500,
            SubRank = 2,
            SubRankBuff = 2500,
            ItemBuffRate = 5000,
            ItemBuffValue = -1000,
        };

    public List<RaceAIDataConfig> Rivals { get; set; } =
    [
        new() { Interval = 2, CompleteRate = 8000 },
        new()
        {
            Interval = 3,
            CompleteRate = 4000,
            CompleteInterval = 2,
        },
    ];

    /// <summary>For each rival its position in <see cref="Rivals"/>.</summary>
    public List<int> Field { get; set; } = [0, 0, 1, 1];

    public bool[] BuffStates { get; set; } = [true];

    public bool FirstlyRace { get; set; }

    public List<Label> Rows { get; set; } = [];

    public int PlayerCompeleteCount => player.CompleteCount;

    public int PlayerRank => player.MyRanak;

    public RaceAISystem? System { get; private set; }

    public void OnPlayerComplete()
    {
        if (System is null)
            return;
        System.SetPlayerCompeleteCount(player.CompleteCount + 1);
        // Read back from the system, so that both hold the same count whatever it stored.
        player.CompleteCount = System._AIGlobalProperty.PlayerCompeleteCount;
        // Must be set before Rank, which uses it to break ties.
        player.CompleteTime = (float)Time.Now;
        Rank();
    }

    protected override void Awake()
    {
        Instance = this;
        Keys.Pressed += OnKey;
    }

    protected override void Start()
    {
        Global.Init();
        // Rank needs System, which is assigned only when this call returns, so the callback must
        // not run during creation.
        System = AIManager.Instance.CreateRaceAISystem(Field, _ => Rank());
        System.SetPlayerBuffBehavior(BuffStates);
        Rank();
    }

    protected override void LateUpdate(float dt)
    {
        // Zip ends with the shorter list, so spare labels or rivals are skipped. Without a system
        // the labels keep their last text.
        foreach (var (row, rival) in Rows.Zip(System?.AIProperties ?? []))
            row.Text =
                $"{AIManager.NPCNAME}{rival.GlobalID}   {rival.RuntimeCompletionInterval:0.0} s   place {rival.MyRanak}   {rival.RuntimeCompleteRate / 100} %   {rival.CompleteCount} of {rival.CompletionCount}";
    }

    protected override void OnDestroy()
    {
        Keys.Pressed -= OnKey;
        System?.ReleaseBehaviors();
        // Another AITest may have taken Instance since; that one must stay.
        if (Instance == this)
            Instance = null;
    }

    private void OnKey(string key)
    {
        if (key != "Space")
            return;
        AIManager.Instance.ReleaseAISystem(System);
        System = null;
    }

    private void Rank()
    {
        // More clears rank higher, then the earlier time. The sort is stable and the player is
        // appended last, so a full tie puts her behind: with four rivals and everything at zero
        // she is fifth.
        foreach (
            var (index, entry) in System!
                .AIProperties.Append(player)
                .OrderByDescending(static each => each.CompleteCount)
                .ThenBy(static each => each.CompleteTime)
                .Index()
        )
            entry.MyRanak = index + 1;
        // Comes after the loop, since PlayerRank reads the place just given.
        System._AIGlobalProperty.PlayerRank = PlayerRank;
    }
}
