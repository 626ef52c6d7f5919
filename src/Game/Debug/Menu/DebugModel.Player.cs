/*
 * Names the commands of four of the menu's first tabs and passes them to Staying or Closing.
 * FirstTabs holds these methods as delegates, so GetCfg makes the lists anew whenever it builds
 * the tabs. GetCfg then leaves each command named here out of the further tabs; a command taken
 * off these lists can turn up there under its topic.
 */
using Game.Frame;

namespace Game.Debug;

// The tabs of the player's rooms, groups, post cards and name.
public sealed partial class DebugModel
{
    /// <summary>
    /// Spreads two lists into one, so that the two resets go through Staying and the others through
    /// Closing, with their order kept.
    /// </summary>
    public List<DebugCfg> GetHomeCfgs() =>
        [
            .. Staying("Set home tables", "Reset all rooms"),
            .. Closing(
                "Announce the room complete",
                "Photograph the room",
                "Unlock and enter a room",
                "Set stars",
                "Give the falling blossoms",
                "Buy all designs",
                "Give a special design",
                "Set magic wands",
                "Album's button arrives",
                "Replay the sweep",
                "Replay the room's show"
            ),
        ];

    public List<DebugCfg> GetHotelUserGroupCfgs() =>
        Staying(
            "Show the predicted purchases",
            "Show the segment's Christmas bundles",
            "Show the segment's Valentine bundles",
            "Show the segment's blossom bundles",
            "Show the segment's bundles for a return",
            "Show her groups",
            "Set platform group",
            "Set commercial group",
            "Set country",
            "Clear her groups and quit",
            "Show a kept choice",
            "Clear a kept choice"
        );

    /// <summary>
    /// A name may recur here or on another tab, as "Photograph the room" does: GetCfg gathers the
    /// names in a set, and Find merges entries with the same title and callback method.
    /// </summary>
    public List<DebugCfg> GetPostcardCfgs() =>
        Closing(
            "Post cards",
            "Photograph the room",
            "Album's help",
            "Forget the chosen card",
            "Share the room",
            "Album's help",
            "Reward sharing again"
        );

    public List<DebugCfg> GetUserProfileCfgs() =>
        Closing("Switch the profile on", "Own the portrait of an id", "Present the profile");
}
