/*
 * Declares console entries whose Option attributes do all the work: they give the category and
 * caption, and some a Sort or Closes. The properties only store what is set, and the methods have
 * empty bodies, so a press changes nothing in the game.
 */
namespace Game.Debug;

// Options of features that are gone. Their buttons close the console or do nothing; the values are kept and not used.
public sealed partial class DebugOptions
{
    [Option(categoryCurrency, "Key count")]
    public int LockKeyCount { get; set; }

    [Option(categoryFunction, "Lesson id")]
    public int GuideID { get; set; }

    [Option(categoryFunction, "Story id")]
    public int StoryID { get; set; }

    /// <summary>
    /// JumpCooking does not read this, though its caption speaks of a level id.
    /// </summary>
    [Option(categoryFunction, "Level id", Sort = 1)]
    public int LevelId { get; set; }

    [Option(categoryFunction, "Level stars", Sort = 2)]
    public int StarMNum { get; set; }

    /// <summary>
    /// Begins as an empty text, since the type does not allow null.
    /// </summary>
    [Option(categoryFunction, "Cooking boosters (1239", Sort = 2)]
    public string BoostId { get; set; } = "";

    [Option(categoryUI, "Start cooking", Closes = true)]
    public void OpenMapWindow() { }

    [Option(categoryUI, "Quit window", Sort = 2, Closes = true)]
    public void OpenQuitWindow() { }

    /// <summary>
    /// Has no Closes in its attribute, unlike the window entries around it.
    /// </summary>
    [Option(categoryUI, "Statistics test")]
    public void Debug111() { }

    [Option(categoryUI, "Notice of no network", Closes = true)]
    public void showNetworkLess() { }

    [Option(categoryUI, "Rewards for a winning streak", Closes = true)]
    public void OpenMysteryBoxGetBuffRewardWindow() { }

    [Option(categoryFunction, "Open the map's levels", Closes = true)]
    public void UnlocalCurrentMapLevel() { }

    [Option(categoryFunction, "Reset the starter pack")]
    public void StarterPackReset() { }

    [Option(categoryFunction, "Jump to a cooking level, level id", Sort = 4, Closes = true)]
    public void JumpCooking() { }

    [Option(categoryProperty, "Renew the daily tasks")]
    public void refreshDailyTask() { }

    /// <summary>
    /// Leaves the daily tasks as they are, as refreshDailyTask does.
    /// </summary>
    [Option(categoryProperty, "Finish all daily tasks")]
    public void finishAllDailyTask() { }
}
