using Engine;
using Game.Config;
using Sdk.Core;

namespace Game.Frame;

/// <summary>
/// Where features register what they add to the game. The code that reads these lists knows no feature by name. Every list keeps
/// the order in which the features registered.
/// </summary>
public sealed class Sockets : Singletion<Sockets>
{
    private readonly List<StartStep> tableSteps = [];
    private readonly List<StartStep> fileSteps = [];
    private readonly List<StartStep> modelSteps = [];
    private readonly Dictionary<Type, object> others = [];

    /// <summary>The faults in the registrations, one sentence each.</summary>
    internal List<string> Faults { get; } = [];

    internal List<Action<SubSystemManager>> SubSystems { get; } = [];

    internal List<Action> Launches { get; } = [];

    internal List<ConfigManager> Tables { get; } = [];

    /// <summary>All tables first, then the files that they name, then the models.</summary>
    internal IReadOnlyList<StartStep> StartSteps => [.. tableSteps, .. fileSteps, .. modelSteps];

    internal Dictionary<SceneType, Func<FsmState<SceneFsm>>> Scenes { get; } = [];

    internal List<(SceneType Scene, Func<IEnumerable<string>> Files)> SceneFiles { get; } = [];

    internal Dictionary<string, Func<bool>> HomeChecks { get; } = [];

    internal Dictionary<string, string?> HomePlaces { get; } = [];

    internal List<Action> Arrivals { get; } = [];

    internal List<Action> LevelBreaks { get; } = [];

    internal List<Func<bool>> HomeHolds { get; } = [];

    internal List<HomeButtonPlug> HomeButtons { get; } = [];

    internal List<(string Text, string Window)> SettingsLinks { get; } = [];

    internal Dictionary<int, ResourceKeeper> Keepers { get; } = [];

    internal List<Action<ConfigCheck>> TableChecks { get; } = [];

    internal Dictionary<string, Action> Samples { get; } = [];

    internal List<Action<ReadyPlayer>> Pasts { get; } = [];

    internal List<(string Tab, Func<IEnumerable<DebugCfg>> Make)> DebugCommands { get; } = [];

    internal Dictionary<string, Func<string>> Readouts { get; } = [];

    /// <summary>A service that lives from start to end.</summary>
    public void SubSystem<T>()
        where T : SubSystem, new() => SubSystems.Add(static all => all.AddSubSystem<T>());

    /// <summary>Runs work once a run, before the first frame: the save is there, the tables are not.</summary>
    public void AtLaunch(Action work) => Launches.Add(work);

    /// <summary>A configuration file that is read at the start.</summary>
    public void Table(ConfigManager file)
    {
        Tables.Add(file);
        tableSteps.Add(new StartStep(file.ResourcePath ?? "", () => file.InitConfig(), Aside: true));
    }

    /// <summary>Reads other files, after the tables, on another thread while the loading bar fills.</summary>
    public void ReadAtStart(string name, Action work) => fileSteps.Add(new StartStep(name, work, Aside: true));

    /// <summary>Makes a model ready when all files are read. Runs again after another save replaced this one.</summary>
    public void AtStart(string name, Action work) => modelSteps.Add(new StartStep(name, work));

    /// <summary>Runs work after each sign-in, whether it reached a server or not, before the home is loaded.</summary>
    public void BeforeHome(Action work) => Arrivals.Add(work);

    /// <summary>Runs on the way home from a level, unless the player has just watched a video: the place for an advert.</summary>
    public void BetweenLevels(Action show) => LevelBreaks.Add(show);

    /// <summary>The state that shows a scene.</summary>
    public void Scene<T>(SceneType type)
        where T : FsmState<SceneFsm>, new() => Scenes.Add(type, static () => new T());

    /// <summary>
    /// Files below <c>resources</c> that a scene cannot do without; asked for each time it is about to be shown.
    /// </summary>
    public void Need(SceneType scene, Func<IEnumerable<string>> files) => SceneFiles.Add((scene, files));

    /// <summary>
    /// Registers a step for when the player comes home. It returns true when it has opened something: the next one then waits
    /// until that has gone. A new step names in <paramref name="after"/> the one before it; a name that does not exist is logged at
    /// the start.
    /// </summary>
    public void AtHome(string name, Func<bool> step, string? after = null)
    {
        if (Add(HomeChecks, name, step, "steps at home"))
            HomePlaces.Add(name, after);
    }

    /// <summary>
    /// A step that has no turn when she comes home. It runs when it is asked for by name, with <c>WorldCheckModel.RunStep</c>.
    /// </summary>
    public void OnRequest(string name, Func<bool> step) => Add(HomeChecks, name, step, "steps at home");

    /// <summary>
    /// Holds back the steps at home while this returns true: for lessons and screens that must not be interrupted.
    /// </summary>
    public void HoldHomeWhile(Func<bool> isBusy) => HomeHolds.Add(isBusy);

    /// <summary>
    /// A button of the home bar; the lower order comes first. Those from 1 to 20 are kept for timed events, whose buttons are
    /// found by their order. One that did not want to come is asked again after the message <paramref name="news"/>.
    /// </summary>
    public void HomeButton(HomeColumn column, int order, Func<GameObject, GameObject?> create, string? news = null) =>
        HomeButtons.Add(new HomeButtonPlug(column, order, create, news));

    /// <summary>A button in the settings that leads to a window: the key of its text, and the window's path.</summary>
    public void InSettings(string text, string window) => SettingsLinks.Add((text, window));

    /// <summary>Lets the feature read and change a resource itself.</summary>
    public void Keep(int resourceId, ResourceKeeper keeper) => Add(Keepers, resourceId, keeper, "keepers of the resource");

    /// <summary>Checks the rows of the feature's tables against items, sprites and texts.</summary>
    public void Check(Action<ConfigCheck> check) => TableChecks.Add(check);

    /// <summary>
    /// Opens the window at that path with typical data: for the content test and for looking at. More of one window: "PATH won".
    /// </summary>
    public void Sample(string path, Action open) => Add(Samples, path, open, "samples");

    /// <summary>
    /// Adds the feature's part to a ready-made player: what she would have after that many days and levels. Runs on a new game,
    /// after the start steps and the features before this one.
    /// </summary>
    public void Past(Action<ReadyPlayer> make) => Pasts.Add(make);

    /// <summary>The list of a socket that a feature offers to the others, as the lessons do.</summary>
    public List<T> Plugged<T>()
    {
        if (!others.TryGetValue(typeof(T), out var list))
        {
            list = new List<T>();
            others[typeof(T)] = list;
        }
        return (List<T>)list;
    }

    /// <summary>A line among the developers' readouts on the screen.</summary>
    public void Readout(string name, Func<string> read) => Add(Readouts, name, read, "readouts");

    /// <summary>A command on a tab of the developer menu.</summary>
    public void Command(string tab, string title, Action<string, string> run) => Commands(tab, () => [new DebugCfg(title, run)]);

    /// <summary>Commands that depend on the state of the game: made anew whenever the tab is shown.</summary>
    public void Commands(string tab, Func<IEnumerable<DebugCfg>> make) => DebugCommands.Add((tab, make));

    private bool Add<TKey, TValue>(Dictionary<TKey, TValue> socket, TKey key, TValue value, string what)
        where TKey : notnull
    {
        var isNew = socket.TryAdd(key, value);
        if (!isNew)
            Faults.Add($"There are two {what} called '{key}', and only the first counts: give the other its own name.");
        return isNew;
    }
}
