/*
 * Connects the club to the rest of the game. At launch it listens for wins at cards and gives the
 * home bar the rule for its club buttons; for developers it registers samples and commands. The
 * table of windows feeds both of these, and the commands also reach the sign-in and friend
 * services directly, without the usual prompts.
 */
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Network;
using static Game.Frame.DebugCfg;

namespace Game.Social;

/// <summary>The Beach Club: joining it, its guests and the gifts between them.</summary>
public sealed class FriendsFeature : Feature
{
    /// <summary>
    /// Each row becomes a sample under its path and a command under its title, so a new window
    /// needs only a row here.
    /// </summary>
    private static readonly (string Title, string Path)[] Windows =
    [
        ("Friends", HotelInviteBackgroundController.Path),
        ("Invitation", InviteFriendWindow.Path),
        ("Join the club", HotelFBLoginFirstController.Path),
        ("Join the club, for cards", FBLoginFirstController.Path),
    ];

    public override void Plug(Sockets game)
    {
        game.SubSystem<FaceBookSubSystem>();
        // Players reach the hotel game only through the developer menu, so a win at cards has to count too.
        game.AtLaunch(static () =>
            EventDispatcher.Instance.AddEventListener<int>(EventEnum.CardPass_CardPassSuccess, static level =>
            {
                // No note is kept of earlier thanks: every win at InvitedUntil or above calls
                // ThankInviter again.
                if (level >= ShareModel.InvitedUntil)
                    Hotel.ClientMgr.ThankInviter();
            })
        );
        // The home bar calls this with the membership, and both buttons are set each time so that
        // the one no longer wanted disappears. A member sees only the invitation; others see only
        // the way to join, or neither button while Link is null.
        game.AtLaunch(static () =>
            HomeBar.ShowClubButton = static isMember =>
            {
                HotelInviteButtonController.AttachOnPath(isMember);
                // Without a server there is nothing to join.
                HotelFBLoginFirstButtonController.AttachOnPath(!isMember && APIManager.Instance.Link is not null);
            }
        );
        foreach (var (_, path) in Windows)
            game.Sample(path, () => UIManager.Instance.OpenWindow(path));
        // The list is built inside a function, with the window commands first and the single
        // actions after them.
        game.Commands("Account, mail", static () =>
            [
                .. Windows.Select(static window => Closes(window.Title, (_, _) => UIManager.Instance.OpenWindow(window.Path))),
                new("Fetch friends and gifts", static (_, _) => FBModel.Instance.DebugRequestFacebookFriendsList()),
                Closes("The map's club buttons", static (_, _) =>
                {
                    // The buttons need a parent node, and the home bar lends its own; without a
                    // bar the command does nothing.
                    if (HomeBar.Instance is not { } bar)
                        return;
                    // Both appear at once, whatever the membership, 120 apart. A tap on the first
                    // still does nothing for a member, because its OnClick checks for that.
                    FBLoginFirstButtonController.CreateButton(bar.Node).Node.Position = new(-60, 80);
                    InviteButtonController.CreateButton(bar.Node).Node.Position = new(60, 80);
                }),
                Closes("Join without a prompt", static (_, _) =>
                    FaceBookSubSystem.Instance.Login(FaceBookSubSystem.PositionSetting)
                ),
                new("Count friends", static (_, _) =>
                    FacebookManager.Instance.GetFBFriendInGame(static friends =>
                        CommonTipsCtrl.Instance.OpenTips($"{friends.Count}")
                    )
                ),
                new("Ask a friend to play\nid", static (id, _) => FacebookManager.Instance.SendRequest([id])),
                new("App Request", static (_, _) =>
                    FacebookManager.Instance.AppRequest("Come play this great game (test message)!")
                ),
                new("FBFeedShare", static (_, _) =>
                    FacebookManager.Instance.FeedShare(
                        ShareModel.CombineUrl("share", "name=test"),
                        "test",
                        "test",
                        "test",
                        "",
                        ""
                    )
                ),
                Closes("Leave the club", static (_, _) => FaceBookSubSystem.Instance.Logout()),
            ]
        );
    }
}
