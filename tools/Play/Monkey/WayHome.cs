/*
 * Brings the player back to a home screen that is ready for play. Walk looks again and again
 * whether she is there, and otherwise lets Step take one of the ways that the present screen
 * offers. Step counts each way by screen in a table that outlives a single walk, so later walks
 * still prefer what was tried least.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Input;
using Engine.Platform;
using Engine.UI;
using Game.Debug;
using Game.Frame;
using Game.Home;
using Game.Homecoming;

namespace Play;

/// <summary>
/// Leaves whatever is open by a player's means. On each screen she takes the way that she has tried least there, so she walks in
/// no circle.
/// </summary>
internal sealed partial class WayHome(Outing outing, Random dice)
{
    // The first lessons lead through a whole level.
    private const float LongestWay = 600;
    private const float Look = 0.4f;

    private readonly Dictionary<(string Screen, string Way), int> tried = [];

    /// <summary>
    /// The scene is tested first, because the main group may be null away from home. Then the play
    /// button must be within reach at its middle and interactable, so a window that covers it
    /// counts as not there.
    /// </summary>
    private static bool IsThere
    {
        get
        {
            if (SceneFsm.mInstance.GetCurrSceneType() != SceneType.Home || !WorldCheckModel.IsHomeFree || Time.Scale == 0)
                return false;
            var play = UIMainGroupController.Instance!.GoTinyGame;
            return Targets.Reaches(Middle(play), play) && play.Get<Button>()!.Interactable;
        }
    }

    public void Walk()
    {
        outing.Note("goes home");
        var end = outing.Now + LongestWay;
        var rested = 0;
        while (true)
        {
            // One failed look sets the count back to zero. Looks are 0.4 or 0.8 seconds apart.
            rested = IsThere ? rested + 1 : 0;
            // Windows that were about to open have opened by the third look.
            if (rested == 3)
                return;
            if (outing.Now > end)
                throw new ScriptException($"no way home in {LongestWay} seconds");
            // After a good look she touches nothing, or she might open something anew. While the
            // game loads with no window open, she only waits.
            if (rested == 0 && (DebugModel.IsPastLoading || Game.UI.UIManager.Instance.Stack.Count > 0))
                Step();
            outing.Wait(Look * dice.Next(1, 3));
        }
    }

    private static Vector2 Middle(GameObject node) => Targets.PixelIn(node, new Vector2(0.5f));

    private static bool IsWayOut(GameObject node) =>
        LeadsOut().IsMatch(node.Name) || node is { Name: "RewardButton", Parent.Parent.Parent.Name: "PassExitTip" };

    private void Step()
    {
        List<(string Name, Action Take)> ways = [("waits", static () => { }), ("Escape", static () => Keys.Press("Escape"))];
        foreach (var node in Targets.Listening().Where(static node => IsWayOut(node) && Targets.Reaches(Middle(node), node)))
            ways.Add(($"tap {node.PathInTree}", () => Pupil.Tap(Camera.Interface.ScreenToCanvas(Middle(node)))));
        ways.Add(("goes on", Pupil.GoOn));
        var screen = $"{Travels.Where} {ways.Count}";
        // While there are words, three throws in four take the last entry, so "goes on" must stay
        // last. Otherwise the dice add less than 1 and only break ties: of counts 1, 1 and 2, one
        // of the first two wins.
        var way =
            Pupil.Words is not null && dice.Next(4) > 0
                ? ways[^1]
                : ways.MinBy(each => tried.GetValueOrDefault((screen, each.Name)) + dice.NextDouble());
        tried[(screen, way.Name)] = tried.GetValueOrDefault((screen, way.Name)) + 1;
        outing.Note(way.Name);
        way.Take();
    }

    /// <summary>
    /// The anchor holds only for the last alternative: without it, "BookButton" would match as an
    /// "okbutton".
    /// </summary>
    [GeneratedRegex(
        "close|exit|quit|pause|back(btn|button)|cancel|skip|endgame|giveup|home(btn|button)|^(ok|no)button",
        RegexOptions.IgnoreCase
    )]
    private static partial Regex LeadsOut();
}
