/*
 * Holds a script of steps for each scene and plays it in a new game with a ready-made player in a
 * temporary folder. Play waits for home, closes what opens there, runs the steps, has the picture
 * taken, and then checks the screen while the game still runs. Gallery uses Names both to leave
 * out the samples that are replaced and to choose the scenes to play. At the end the session is
 * back on a stage, and the temporary folder is gone.
 */
using Engine;
using Engine.Data;
using Engine.Platform;
using Game.Debug;
using Game.UI;

namespace Play;

/// <summary>
/// Scenes that only a running game shows, and the steps that lead the veteran there from home. A scene named like a window
/// replaces its sample.
/// </summary>
internal static class GalleryScenes
{
    // Not a step of scripts: sends away whatever opens by itself at home.
    private const string Calm = "calm";

    // Moves the mouse into a corner, because a button under it is drawn larger.
    private const string Away = "point 1 1";

    /// <summary>
    /// The line break inside the text does no harm, because Play splits at semicolons and trims
    /// each step. The calm at the end closes the windows that these commands open.
    /// </summary>
    private const string AllButtons = $"""
        debug "Start an event" cooking; debug "Switch reputation on"; debug "Show the starter pack"; debug "Show the fail pack";
        debug "Show the promotion"; debug "Show a hotel offer" 1; {Calm}
        """;

    private const string HalfRoom =
        $"""debug "Go to room" 3; wait 1; debug "Reset room"; wait 1; debug "Furnish room" 4; {Calm}""";
    /// <summary>
    /// Waits for the table to appear, then gives it 4 more to settle.
    /// </summary>
    private const string Table = "wait-for CardPassPanel(Clone)/Table; wait 4";
    private const string Level = $"""debug "Open level" 20031; {Table}""";
    private const string Hotel = """debug "Start a hotel level" 11012; wait-for Timer/Pop/ItemImage 30""";

    /// <summary>
    /// A key equal to a sample's name takes that sample's place in Gallery. One with a word added,
    /// as 'Home/UIDecorationMain designs', differs from it and makes one more picture. No step may
    /// hold a semicolon within its text, since Play splits there.
    /// </summary>
    private static readonly Dictionary<string, string> Scenes = new()
    {
        ["Osk3UI/MainUI/UIMainGroup"] = $"{HalfRoom}; {AllButtons}",
        ["Home/UIDecorationMain"] = $"{HalfRoom}; tap PlaceBg_Rectangle; wait 0.6",
        ["Home/UIDecorationMain designs"] =
            $"{HalfRoom}; tap PlaceBg_Rectangle; wait 0.7; tap PlaceBg_Rectangle; wait-for FurnitureItem1; wait 1; tap FurnitureItem1; wait 1.5",
        ["Home/UIUnlockPanel"] = "open Home/UIUnlockPanel; wait 1",
        ["Home/UIPublicTextFly"] = "open Home/UIPublicTextFly; wait 0.7",
        ["Osk3UI/Postcards/UIPostcardsRoomUI"] = """debug "Post card room"; wait 3""",
        ["Osk3UI/Postcards/UIPostcardsShare"] = """debug "Photograph the room"; wait 2.5""",
        ["Osk3UI/GameUI/HotelGameUI"] = Hotel,
        ["CardPassUI/Prefabs/CardPassPanel menu"] = $"{Level}; tap menuBtn; {Away}; wait 1",
        ["CardPassUI/Prefabs/CardPassPanel out of cards"] = $"{Level}; bot badly; wait-for OutOfCards 90; wait 1.5",
        ["CardPassUI/Prefabs/CardPassPanel leaving"] =
            $"""{Level}; card; wait 1; card; wait 1; tap menuBtn; wait 0.7; tap MenuTip/Root/ExitBtn; {Away}; wait 1.5""",
        ["CardPassUI/Prefabs/CardPassPanel loss"] =
            $"""debug "Sample: bombs"; {Table}; bot badly; wait-for LoseSettleTip 90; {Away}; wait 2""",
        ["CardPassUI/Prefabs/CardPassPanel win"] = $"{Level}; bot surely; wait-for WinSettleTip 180; wait 6",
    };

    public static IEnumerable<string> Names => Scenes.Keys;

    /// <summary>Plays a new game up to the scene, and tells what is wrong with it.</summary>
    public static List<string> Play(string name, Session session, Action shown)
    {
        session.End();
        // Opened before the game begins and read after it has ended, so that warnings from both
        // ends count for this scene.
        using var log = new LogWatch(LogLevel.Warning);
        var temporary = Directory.CreateTempSubdirectory("gallery");
        var script = Steps.For(session);
        var faults = new List<string>();
        using (var folder = UserFolder.TryOpen(temporary.FullName, out _)!)
        {
            session.Begin(folder, ReadyPlayers.Find("veteran"));
            try
            {
                // 'Home/UIUnlockPanel' thus becomes four steps: wait for the button, calm, open
                // the window, wait 1. The calm is compared as a whole step and never reaches the
                // script.
                var steps = $"wait-for BtnNextGoToLevel 90; {Calm}; {Scenes[name]}";
                foreach (var step in steps.Split(';', StringSplitOptions.TrimEntries))
                    if (step == Calm)
                        CloseWhatOpens(script);
                    else
                        script.Run(step);
            }
            catch (ScriptException failure)
            {
                // A failed step ends the script but not the scene: the picture below shows where
                // it stopped, and Gallery still gets a file for its sheet.
                faults.Add(failure.Message);
            }
            shown();
            faults.AddRange(WindowCheck.OnScreen().Concat(WindowFinish.FaultsOf(UIRoot.Instance.mRoot)));
            // Comes after the picture and the other checks because it lets the game run on, which
            // may change the screen.
            faults.AddRange(TapCheck.Silent(script.Frame));
            // The session ends while its folder is still open. Only after both are closed can the
            // folder be deleted below.
            session.End();
        }
        // The gallery goes on with a game that keeps nothing.
        session.SetStage();
        temporary.Delete(true);
        // Several checks may tell the same fault, so each text is kept once. The scene's name goes
        // in front, as Gallery prints the faults of all scenes together.
        return [.. faults.Concat(log.Take()).Distinct().Select(fault => $"{name}: {fault}")];
    }

    private static void CloseWhatOpens(Script script)
    {
        // Counts the waits in a row after which no window was open; three are needed. If one opens
        // during the second wait, the count runs 1, 0, 1, 2, 3, which makes five waits.
        var quiet = 0;
        for (var tries = 0; quiet < 3; tries++)
        {
            // Gives up after 61 waits of 0.5, about 30 in all. Play catches the exception and
            // lists it among the scene's faults.
            if (tries > 60)
                throw new ScriptException("the home does not come to rest");
            script.Run("wait 0.5");
            // Read before the closing below, so that it tells what has opened since the last
            // round; read after it, the count would say little about windows that keep coming.
            quiet = UIManager.Instance.Stack.Count == 0 ? quiet + 1 : 0;
            UIManager.Instance.CloseAllOpenWindows();
        }
    }
}
