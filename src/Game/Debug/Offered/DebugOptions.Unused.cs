namespace Game.Debug;

// Placeholders for later options: the buttons say so, and the values are not used.
public sealed partial class DebugOptions
{
    private const string Unused = "Unused";

    [Option(Unused, "Key count")]
    public int LockKeyCount { get; set; }

    [Option(Unused, "Lesson id")]
    public int GuideID { get; set; }

    [Option(Unused, "Story id")]
    public int StoryID { get; set; }

    [Option(Unused, "Level id")]
    public int LevelId { get; set; }

    [Option(Unused, "Level stars")]
    public int StarMNum { get; set; }

    [Option(Unused, "Cooking boosters")]
    public string BoostId { get; set; } = "";

    [Option(Unused, "Start cooking")]
    public void OpenMapWindow() => Refuse();

    [Option(Unused, "Quit window")]
    public void OpenQuitWindow() => Refuse();

    [Option(Unused, "Statistics test")]
    public void Debug111() => Refuse();

    [Option(Unused, "Notice of no network")]
    public void showNetworkLess() => Refuse();

    [Option(Unused, "Rewards for a winning streak")]
    public void OpenMysteryBoxGetBuffRewardWindow() => Refuse();

    [Option(Unused, "Open the map's levels")]
    public void UnlocalCurrentMapLevel() => Refuse();

    [Option(Unused, "Reset the starter pack")]
    public void StarterPackReset() => Refuse();

    [Option(Unused, "Jump to a cooking level")]
    public void JumpCooking() => Refuse();

    [Option(Unused, "Renew the daily tasks")]
    public void refreshDailyTask() => Refuse();

    [Option(Unused, "Finish the daily tasks")]
    public void finishAllDailyTask() => Refuse();

    private static void Refuse() => throw new FormatException("Nothing stands behind this option; try the developer menu (F1).");
}
