/*
 * Builds the developer menu's entries for lessons, and the sample windows that GuideFeature
 * registers. Lessons with a name go through QZ7GameGuideManager, which keeps their state and opens
 * their window, while portrait lessons are rows of GuideSubSystem, found by number. A name or
 * number that matches nothing ends in a FormatException.
 */
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Protocol;
using static Game.Frame.DebugCfg;

namespace Game.Guide;

/// <summary>The lessons in the developer menu.</summary>
internal static class GuideCommands
{
    public const int RoomsRow = 2;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public static IEnumerable<DebugCfg> All() =>
        [
            new("Learn all lessons", static (_, _) => LearnAll()),
            new("Forget lessons\nname or id; none: all", static (name, _) =>
                Array.ForEach(name.Length > 0 ? [Named(name)] : Enum.GetValues<QZ7GameGuideType>(), Guides.ClearGuide)
            ),
            Closes("Show lesson\nname or id", static (name, _) => Guides.OpenGameGuideWindow(Named(name))),
            Closes("Welcome letter", static (_, _) => ShowLetter()),
            Closes("Portrait lesson\nid", static (id, _) => ShowPortrait(Number(id, 1))),
        ];

    /// <summary>
    /// Sets each value of the enum to Over, even one that has no row in the table, and then closes
    /// a lesson that may be open.
    /// </summary>
    public static void LearnAll()
    {
        foreach (var guide in Enum.GetValues<QZ7GameGuideType>())
            Guides.SetState(guide, QZ7GuideState.Over);
        Guides.CloseGameGuideWindow();
    }

    public static void ShowSample()
    {
        HomeBar.Show();
        Guides.OpenGameGuideWindow(QZ7GameGuideType.CardPass);
    }

    public static NewPlayerMail? ShowLetter() =>
        UIManager.Instance.OpenWindow<NewPlayerMail>(
            NewPlayerMail.Path,
            UIWindowType.PopupTip,
            Guides.GetGuideConfig(QZ7GameGuideType.NewPlayerMail)!
        );

    /// <summary>
    /// Opens the letter as usual, then replaces its content with a made-up mail with two rewards.
    /// When no window opens, nothing is filled in.
    /// </summary>
    public static void ShowLetterWithGifts() =>
        ShowLetter()
            ?.ResetUI(
                new Mail
                {
                    MailInfo = new()
                    {
                        Title = "Lost and found",
                        Message = "Dear owner,\nThe sofa has given up its secrets.\nPomeroy, Manager",
                    },
                    Rewards =
                    {
                        new Mail.Types.Reward { RewardId = ResourceId.Gold, RewardValue = 500 },
                        new Mail.Types.Reward { RewardId = ResourceId.Star, RewardValue = 1 },
                    },
                    Link = "https://example.org",
                }
            );

    /// <summary>
    /// Needs the home bar, because its room list button is registered as the target before the
    /// lesson begins. The bar is opened before the row is looked up, so an unknown id still leaves
    /// it on screen.
    /// </summary>
    public static void ShowPortrait(int id, bool atOnce = false)
    {
        var guide = GuideSubSystem.Instance;
        var bar = HomeBar.Instance ?? HomeBar.Show()!;
        var row = guide.Rows.Find(row => row.id == id) ?? throw new FormatException($"There is no row {id}.");
        guide.RegisterTarget(GuideTargetType.MapButton, bar.GetRoomListBtn);
        // At once means opening the window directly with the row; otherwise GuideSubSystem is
        // asked to trigger it.
        if (atOnce)
            UIManager.Instance.OpenWindow(UINameConst.UIGuidePortrait, row);
        else
            guide.DebugTrigger(id);
    }

    /// <summary>
    /// Upper and lower case count as the same. TryParse also accepts any number, so "9999" would
    /// pass as a lesson; the search for its row is what rejects it.
    /// </summary>
    private static QZ7GameGuideType Named(string name) =>
        Enum.TryParse<QZ7GameGuideType>(name, true, out var guide) && Guides.GetGuideConfig(guide) is not null
            ? guide
            : throw new FormatException($"There is no lesson '{name}'.");
}
