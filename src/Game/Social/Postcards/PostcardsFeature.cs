/*
 * Connects the album to the game through the sockets that Plug receives. At the start
 * PostCardModel asks for the activity dates, and PostCardRoomModel is given the action that opens
 * the album; at home comes the step that reveals the album's button. The texts and sprites that
 * each card names are checked, and developer commands and a sample window are added. WithRooms
 * adds and furnishes the event rooms before it opens the album, so that their cards have progress
 * to show.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Game.UI;

namespace Game.Social;

/// <summary>The album of post cards, and what else can be shared. Only the developer menu leads there.</summary>
public sealed class PostcardsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.AtStart("post cards", static () =>
        {
            PostCardModel.I.Init();
            PostCardRoomModel.I.OpenPostCards = PostCardModel.I.OnClickPostCardEntry;
        });
        game.AtHome("PostCardUnlockCheck", static () => PostCardModel.I.PostCardUnlockCheck());
        // The atlas folder is written out here and again in UIPostCardController, so the two must
        // change together, or the check looks at other sprites than the album shows.
        game.Check(static check => check.Each(HotelConfigManager.Instance, "postcard", PostCardModel.Cards, card =>
            {
                Array.ForEach([card.RoomName, card.ActivityDesc, card.ShareTitle, card.ShareDesc], check.Text);
                Array.ForEach(
                    [
                        PostCardModel.RoomMainPath + card.RoomImage,
                        PostCardModel.RoomMainPath + card.ShareImage,
                        "PostcardAtlas/" + card.TabImage,
                        "PostcardAtlas/" + card.TitleImage,
                    ],
                    check.Sprite
                );
            }));
        // Each command is copied with ClosesMenu set, so a new entry in the list needs no mark of
        // its own.
        game.Commands("Post cards", static () => Commands().Select(static command => command with { ClosesMenu = true }));
        game.Sample(PostCardModel.MainUIPath, static () => WithRooms(static () => UIPostCardController.Show()));
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            new("Album", static (_, _) => WithRooms(PostCardModel.I.OnClickPostCardEntry)) { NeedsHome = true },
            new("Post cards\nwithout sample rooms", static (_, _) => UIPostCardController.Show()) { NeedsHome = true },
            new("Album's help", static (_, _) => UIPostCardHelpController.Show(null)),
            new("Share the room", static (_, _) => UIManager.Instance.OpenWindow(PostCardModel.ShareUIPath, UIWindowType.Normal))
            {
                NeedsHome = true,
            },
            new("Forget the chosen card", static (_, _) =>
                Array.ForEach([PostCardModel.ResetKey, PostCardModel.IndexKey], Engine.Data.Preferences.DeleteKey)
            ),
            new("Reward sharing again", static (_, _) =>
            {
                // GetRoom may give null for a card's room, and the assignment is then skipped.
                foreach (var card in PostCardModel.Cards)
                    RoomManager.Instance.GetRoom(card.RoomId)?.Data.AlreadyShared = false;
            }),
            new("Share an endless game\n1 score, 2 rank; a number: a record", static (kind, record) =>
            {
                // Both kinds give the same path, because the two methods ignore percent, score,
                // rank and record. Another number gives null and logs nothing.
                var picture = DebugCfg.NumberOr0(kind) switch
                {
                    1 => ShareModel.EndlessScoreShare(99, 998, int.TryParse(record, out _)),
                    2 => ShareModel.EndlessRankShare(2),
                    _ => null,
                };
                if (picture is not null)
                    Log.Info($"The picture's place: {picture}");
            }),
            new("Album's button arrives", static (_, _) => ShowEntry()) { NeedsHome = true },
            new("Share a feat", static (_, _) => ShareModel.Instance.ShareAchievement("Debug: share a feat")),
            new("Share a new room\nthe third", static (_, _) => ShareModel.Instance.ShareRestaurant(3)),
            new("Invite by message", static (_, _) => ShareModel.Instance.MessagerInvite()),
            new("Invite by clipboard", static (_, _) => ShareModel.Instance.SystemInvite()),
            new("Photograph a tree\npath (pieces/RewardSlot)", static (path, _) =>
            {
                if (GameOptions.Current.Folder?.PathOf("snapshot.jpg") is { } file)
                    UISnapShotModel.Instance.SnapShot<Image>(path.Length > 0 ? path : "pieces/RewardSlot", file, null, _ =>
                        Log.Info($"Saved {file}")
                    );
            }),
        ];

    /// <summary>
    /// Plays the arrival with the button that is already known, or else makes one first. The first
    /// attempt fails without a living button or without a bar, and only the missing button can be
    /// made up for here.
    /// </summary>
    private static void ShowEntry()
    {
        if (PostCardModel.I.ShowPostCardUnlockAni() || HomeBar.Instance is not { } bar)
            return;
        var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/Postcards/EntryButton")!, bar.Node);
        button.GetOrAdd<Button>().OnClick(PostCardModel.I.OnClickPostCardEntry);
        // Has to come before the second attempt, which needs entryBtn. It also hides the button
        // while the album is locked, until the end of the animation shows it.
        PostCardModel.I.InitEntryBtn(button);
        PostCardModel.I.ShowPostCardUnlockAni();
    }

    // Event rooms are not in the hotel's lists, so they are added and furnished here. The others stay as the player has furnished
    // them.
    private static void WithRooms(Action open)
    {
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        foreach (var card in PostCardModel.Cards.Where(static card => RoomManager.IsEventRoom(card.RoomId)))
            RoomsPast.Furnish(RoomsPast.Arrive(card.RoomId), int.MaxValue);
        // Opened last, because the page reads the furnished count when it is drawn.
        open();
    }
}
