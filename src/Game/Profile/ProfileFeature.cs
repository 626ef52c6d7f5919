/*
 * Connects the profile to the rest of the game through the sockets that Plug is given. At the
 * start it prepares the model and hands the card and hotel sides a way to give portraits. On the
 * home screen it asks a new player for her name and looks for portraits that she has earned. The
 * rest serves testing: menu commands, a sample of the first window, and Past, which gives a player
 * set to a later level what she would have by then.
 */
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using static Game.Frame.DebugCfg;

namespace Game.Profile;

/// <summary>The player's name and her portrait.</summary>
public sealed class ProfileFeature : Feature
{
    private const int StarsALevel = 2;

    private static UserProfileModel Model => UserProfileModel.Instance;

    private static List<UserPortrait> Portraits => QZ7CfgGameConfigManager.Instance.UserPortraitList;

    public override void Plug(Sockets game)
    {
        game.AtStart("profile", static () =>
        {
            Model.Init();
            // The two givers differ: this one hands over the id of an item, which the model must
            // match to a portrait, while the hotel's calls UnlockPortrait directly.
            CardPlayerModle.Instance.PortraitGiven = static (itemId, args) =>
                Model.UnlockPortraitWithItemId(itemId, args?.reason.ToString());
            HotelItemModel.Instance.PortraitGiven = Model.UnlockPortrait;
        });
        game.AtHome("FirstEnterGameChangeNameCheck", AskWhoSheIs);
        // The window opens only when the model has just unlocked the profile, and the request
        // counts as answered only when the window really came up.
        game.OnRequest("ProfileUnlockCheck", static () =>
            Model.TryUnlockPortraitModel() && UIProfileUnlockController.Open(UIWindowType.PopupTip) is not null
        );
        game.AtHome("PortraitUnlockCheck", static () => Model.TryUnlockPortrait());
        game.Past(Past);
        game.Sample(ChoosePortraitController.Path + " first", static () =>
            ChoosePortraitController.Open(UIWindowType.PopupTip, firstChangeNameEnter: true)
        );
        game.Commands("Profile", static () =>
            [
                Closes("Profile window", static (_, _) => UIUserProfileController.Open(UIWindowType.PopupTip)),
                new("Switch the profile on", static (_, _) => Model.DebugUnlockPortraitModel()),
                Closes("Present the profile", static (_, _) => UIProfileUnlockController.Open(UIWindowType.PopupTip)),
                Closes("Win a portrait", static (_, _) => Reward("53001|1")),
                Closes("Win a card skin", static (_, _) => Reward("52010|1")),
                new("Own a portrait\nid", static (id, _) => Own(Number(id))),
                new("Own the portrait of an id\nid", static (id, _) =>
                {
                    // The player is told before the exception ends the command, so a mistyped id
                    // never reaches Own.
                    if (!int.TryParse(id, out var portrait))
                    {
                        CommonUtils.Tell("A wrong ID was entered");
                        throw new FormatException("A wrong ID was entered");
                    }
                    Own(portrait);
                }),
                new("Own all portraits", static (_, _) => Portraits.ForEach(static row => Model.UnlockPortrait(row.Id, ""))),
                new("Forget name and portraits", static (_, _) => Model.DebugClearPortrait()),
            ]
        );
    }

    /// <summary>
    /// The id is looked up in the table first, so an unknown one throws here and is not saved as
    /// owned.
    /// </summary>
    private static void Own(int portrait) =>
        Model.UnlockPortrait(
            Portraits.Find(row => row.Id == portrait)?.Id ?? throw new FormatException($"There is no portrait {portrait}."),
            "debug"
        );

    private static void Reward(string goods)
    {
        // The grant gives the goods and the window only presents them, so both calls are needed.
        // The text is an item id and a count, parted by a bar.
        Gifts.Grant([goods], new());
        CommonRewardCtrl.Instance.OpenReward([goods], Gifts.Title);
    }

    /// <summary>
    /// True only when a window was opened, which tells the caller that something is now on the
    /// screen.
    /// </summary>
    private static bool AskWhoSheIs()
    {
        // Older saves do not say that the player has chosen a name; a swept first room does.
        if (
            SetModel.Instance.FirstChangeName
            || GameOptions.Current.NoLessons
            || QZ7GameGuideManager.Instance.GetState(QZ7GameGuideType.NoticeCleanNode) == QZ7GuideState.Over
        )
            return false;
        // Noted before the window opens, so she is asked once, even if she closes it without a
        // name.
        SetModel.Instance.FirstChangeName = true;
        return ChoosePortraitController.Open(UIWindowType.PopupTip, firstChangeNameEnter: true) is not null;
    }

    private static void Past(ReadyPlayer player)
    {
        // A player made ready this way counts as having been asked, so the welcome window does not
        // get in the way.
        SetModel.Instance.FirstChangeName = true;
        // Only levels already passed count: at level 11 that is 2 * 10 = 20 stars, at level 1
        // none.
        var stars = StarsALevel * (player.Level - 1);
        Model.BehaviourModel.AddBehaviourCnt(UserBehaviourType.GetStarCnt, stars);
        // Unlocks what those stars would have earned: with 20 stars, each star portrait that asks
        // for 20 or fewer. Portraits tied to other behaviour are left alone.
        foreach (var row in Portraits)
            if (row.UnlockBehaviourType == (int)UserBehaviourType.GetStarCnt && row.UnlockParam <= stars)
                Model.UnlockPortrait(row.Id, "");
    }
}
