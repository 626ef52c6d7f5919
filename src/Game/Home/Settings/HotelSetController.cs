/*
 * Runs the settings window. PrivateAwake binds the buttons and toggles and adds a button for each
 * link that features have registered; OnOpenWindow then fills in profile, toggles, version and
 * account. Visibility is settled first and Arrange stacks what is visible, so whoever shows or
 * hides a part must call Arrange afterwards. Login and profile events refresh the same parts.
 * Subclasses change what is offered, which windows open and how statistics are sent by overriding
 * the virtual members.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Skins;
using Game.Common;
using Game.Downloads;
using Game.Frame;
using Game.Guide;
using Game.Hotel;
using Game.Profile;
using Game.Social;
using Game.Store;
using Game.UI;
using Game.Wallet;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Home;

/// <summary>The settings: name and portrait, music and sound, and the way to everything about the player's account.</summary>
[WindowPath("Osk3UI/Setting/Setting")]
public class HotelSetController : UIWindow
{
    // Opened by its path, because the settings know nothing of the accounts' own code.
    private const string AccountsWindow = "Osk3UI/AppleLogin/AppleLogin";
    /// <summary>
    /// Paths below the body, without "Set/". Rows and Links share them, so the button that is bound
    /// is also the one that is arranged.
    /// </summary>
    private const string Language = "ButtonObject/ButtonMultilingual";
    private const string CardSkin = "CardSkinButton";
    private const string Contact = "ContactButton";
    private const float PopSeconds = 0.35f;
    /// <summary>
    /// Space kept above the first row and below the last. BetweenRows is the widest gap; Arrange
    /// makes it smaller when the rows grow too tall.
    /// </summary>
    private const float AboveRows = 90;
    private const float BelowRows = 58;
    private const float BetweenRows = 6;

    // The screen has no room for more below the caption. Rows may then overlap by their margins.
    private const float TallestBody = 688;
    private const float BetweenButtons = 14;
    /// <summary>
    /// The width that a row of three shares, gaps included; rows of one or two ignore it.
    /// </summary>
    private const float RowWidth = 510;
    private const float LinkHeight = 72;

    // At this size the longest of three words fits; all three get it.
    private const float NarrowLetters = 25;

    // A toggle of the tree, and the setting behind it.
    private static readonly (string Row, Func<bool> IsOn, Action<bool> Set)[] Switches =
    [
        (
            "ButtonObject/ButtonMusic",
            static () => !SetModel.Instance.MusicClose,
            static isOn => SetModel.Instance.MusicClose = !isOn
        ),
        (
            "ButtonObject/ButtonSound",
            static () => !SetModel.Instance.SoundClose,
            static isOn => SetModel.Instance.SoundClose = !isOn
        ),
    ];

    // The buttons that features have added stand in pairs, each pair in a row of its own.
    private static string[][] Rows =>
        [
            ["ChoosePortraitButton"],
            .. Switches.Select(static each => new[] { each.Row }),
            ["AppleButton"],
            ["FBButton"],
            [Language, CardSkin, Contact],
            .. Sockets.Instance.SettingsLinks.Select(static link => link.Text).Chunk(2),
            ["Hyperlinks", "RestoreButton"],
            ["Text"],
        ];

    /// <summary>Buttons that lead to other windows.</summary>
    private (string Button, string Window, bool IsOffered)[] Links =>
        [
            (Language, ChooseLanguageController.Path, ShowsLooks),
            (CardSkin, ChooseSkinController.AssetPath, ShowsLooks && CardSkinModel.Instance.ShouldShow()),
            (Contact, Opens.Support, true),
        ];

    protected override string Body => "Set";

    /// <summary>Whether name, portrait, language and card skins are changed here.</summary>
    protected virtual bool ShowsLooks => true;

    /// <summary>
    /// A replacement for Club should be an FBLoginFirstController, since only such a window is told
    /// that it was opened from the settings.
    /// </summary>
    protected virtual (string Club, UIWindowType ClubType, string Support) Opens =>
        (HotelFBLoginFirstController.Path, UIWindowType.Normal, ContactUsController.Path);

    /// <summary>How the windows of the accounts open: over these settings, which she sees again afterwards.</summary>
    protected virtual UIWindowType Over => UIWindowType.PopupTip;

    /// <summary>The row that leads to the accounts.</summary>
    public GameObject AccountButton =>
        GetItem(AppleLoginManager.Instance.IsCurrentPlatformSupported() ? "Set/AppleButton" : "Set/FBButton");

    /// <summary>
    /// Returns the button even while it is hidden, so callers that need it on screen check Active.
    /// </summary>
    public GameObject GetCardSkinButton() => GetItem("Set/" + CardSkin);

    public void OnClickAccount() => AccountButton.Get<Button>()!.Click();

    /// <summary>
    /// BindLinks has to come before the loop at the end, so that the added buttons become careful
    /// too, and before the first Arrange, which looks them up by name.
    /// </summary>
    protected override void PrivateAwake()
    {
        BindClick("Set/BGGroup/CloseButton", Leave, "");
        // The toggles say "on" and the model stores "closed", so each setter in Switches inverts
        // the value.
        foreach (var (row, _, set) in Switches)
            GetItem<Toggle>("Set/" + row).Changed += set;
        BindClick(
            "Set/ChoosePortraitButton",
            () =>
            {
                SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClick", extras: ("btn_name", "profile_btn"));
                ChoosePortraitController.Open(UIWindowType.PopupTip);
            },
            ""
        ).Node.Active = ShowsLooks;
        GivesWayTo<ChoosePortraitController>();
        GivesWayTo<ChooseLanguageController>();
        GivesWayTo<LegalTextController>();
        GivesWayTo<Social.SupportWindow>();
        // The class is looked up by path, and one must be registered under it.
        GivesWayTo(WindowClasses.Find(AccountsWindow)!);
        BindAccountRows();
        BindLinks();
        BindClick("Set/RestoreButton", StoreModel.Instance.RestorePurchases);
        EnterAssetCheck.Hide(GetItem("Set/Text/UserID"), GetItem("Set/Text/Version"));
        BindClick("Set/Hyperlinks/BtnPrivacy", LegalTextController.OpenPrivacy, "");
        BindClick("Set/Hyperlinks/BtnService", LegalTextController.OpenTerms, "");
        GetItem($"Set/{Contact}/Image/Reminder").GetOrAdd<RedPointController>().SetData(ContactUsModel.RedDot);
        GetItem("Set/ChoosePortraitButton/Reminder").GetOrAdd<RedPointController>().SetData(RedPointCfgModel.UserPortrait);
        // They come back under the finger that has closed a window over them.
        foreach (var button in Node.GetBelow<Button>())
            button.Careful = true;
    }

    protected override void AddEventListener()
    {
        // Signing in or out can change the id, the check marks and the visible rows, so all of
        // them are shown anew.
        AddEvent(EventEnum.LOGIN_STATE_CHANGED, _ => ShowAccount());
        AddEvent(EventEnum.ChangePortrait, _ => ShowProfile());
        AddEvent(EventEnum.ChangeNickName, _ => ShowProfile());
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            // Lessons about other things send this event too; only the card skin's is turned into
            // a tap here.
            if (lesson.guideType == GameGuideTypeEnum.CardSkinEnter)
                GetCardSkinButton().Get<Button>()!.Tap();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        ShowProfile();
        CommonUtils.DressBackdrop(GetItem("Set/BGGroup"));
        Report(GameEventType.GameEventSettingsOpen);
        // Lessons wait until the window has popped up, as their targets are still moving before
        // that.
        Tweens.Delay(PopSeconds, CheckLessons, Node);
        // The stored settings go into the toggles here, the reverse of the Changed handlers, which
        // need not run for it.
        foreach (var (row, isOn, _) in Switches)
            GetItem<Toggle>("Set/" + row).SetSilently(isOn());
        GetItem<Label>("Set/Text/Version").Text = VersionManager.Instance.GetResDesplayVersion();
        ShowAccount();
    }

    private void CheckLessons()
    {
        HotelWorldGuideManager.Instance.CheckContinue();
        // BindLinks decided once, in PrivateAwake, whether this button is shown; without it the
        // lesson would have nothing to point at.
        if (GetCardSkinButton().Active)
            QZ7GameGuideManager.Instance.DoGuide(QZ7GameGuideType.CardSkinEnter, QZ7GameGuideType.CardSkinSetting);
    }

    protected virtual void Report(GameEventType type, string? data1 = null) => HotelBI.Instance.SendGameEvent(type, data1);

    // Other ways out sound like the close button, too.
    private void Leave()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private void ShowAccount()
    {
        var player = StorageManager.Instance.GetStorage<StorageCommon>().PlayerId;
        GetItem<Label>("Set/Text/UserID").Text = "UID:" + Utils.PlayerIdToString(player);
        // An id of 0 means that there is no player yet, so the line is hidden.
        GetItem("Set/Text/UserID").Active = player != 0;
        ShowAccountRows();
        // Either account ticks this row, because it leads to both; the other row asks for its own
        // account only.
        ShowBound("Set/AppleButton", AccountManager.Instance.HasBindApple() || AccountManager.Instance.HasBindFacebook());
        ShowBound("Set/FBButton", AccountManager.Instance.HasBindFacebook());
    }

    private void ShowProfile()
    {
        GetItem<Image>("Set/ChoosePortraitButton/Frame/Icon").Sprite = UserProfileModel.Instance.GetCurPortraitSprite();
        GetItem<Label>("Set/ChoosePortraitButton/Image/Text").Text = UserProfileModel.Instance.GetNickName();
    }

    private void Follow(string button, string window)
    {
        if (button == Contact)
            Report(GameEventType.GameEventContactUs, "settings");
        // Only the card skins replace the settings, which close before the new window opens.
        // Language and support open while the settings stay.
        if (button == CardSkin)
            Leave();
        UIManager.Instance.OpenWindow(window);
    }

    private void BindLinks()
    {
        // A button whose window has no registered class is bound but hidden, and Arrange then
        // leaves it out.
        foreach (var (button, window, isOffered) in Links)
            BindClick("Set/" + button, () => Follow(button, window)).Node.Active =
                isOffered && WindowClasses.Find(window) is not null;
        // The language button is the template. It is copied before Narrow can touch it, so the
        // copies keep its full width.
        foreach (var (text, window) in Sockets.Instance.SettingsLinks)
        {
            var button = GameObject.Instantiate(GetItem("Set/" + Language), GetItem(Body));
            // The untranslated text becomes the node's name, by which Rows finds it again, so two
            // links must not share a text.
            button.Name = text;
            // The template may be hidden, as where ShowsLooks is false, and its copy would be
            // hidden with it.
            button.Active = true;
            button.Size = button.Size with { Y = LinkHeight };
            button.GetBelow<Label>().First().Text = Label.Translate(text);
            BindClick("Set/" + text, () => UIManager.Instance.OpenWindow(window));
        }
    }

    private void BindAccountRows()
    {
        BindClick("Set/AppleButton", () => UIManager.Instance.OpenWindow(AccountsWindow, Over, true));
        BindClick("Set/FBButton", () =>
        {
            // A member's tap leads nowhere: only the statistics hear of it.
            if (AccountManager.Instance.HasBindFacebook())
            {
                Report(GameEventType.GameEventBindFacebookBind, "settings");
                return;
            }
            (UIManager.Instance.OpenWindow(Opens.Club, Opens.ClubType) as FBLoginFirstController)?.SendOpenBI("settings");
            // The settings close even if no window of the expected class came up and nothing was
            // reported.
            Leave();
        });
    }

    // One row leads to both accounts. Where only the account with friends exists, its own row is shown instead.
    private void ShowAccountRows()
    {
        // Not inside a level, because signing in may bring another save, and the choice between two of them.
        var canBind = APIManager.Instance.Link is not null && SceneFsm.mInstance.GetCurrSceneType() != SceneType.CardPass;
        var hasBoth = AppleLoginManager.Instance.IsCurrentPlatformSupported();
        // At most one of the two rows is shown: the platform picks which, and without canBind both
        // go.
        GetItem("Set/AppleButton").Active = canBind && hasBoth;
        GetItem("Set/FBButton").Active = canBind && !hasBoth;
        Arrange();
    }

    private void Arrange()
    {
        // Rows with nothing visible drop out here, so they take neither height nor a gap.
        var rows = Rows.Select(ActiveParts).Where(static row => row.Length > 0).ToArray();
        var body = GetItem(Body);
        var full = AboveRows + rows.Sum(static row => row[0].Size.Y) + BelowRows;
        // There is one gap fewer than rows. With nine rows and a full height of 650 the gap is
        // (688 - 650) / 8 = 4.75 instead of 6; at 704 it is -2, and the rows overlap. The body is
        // 688 high in both cases.
        var gap = Math.Min(BetweenRows, (TallestBody - full) / (rows.Length - 1));
        body.Size = body.Size with { Y = full + gap * (rows.Length - 1) };
        // Positions count from the body's middle, upwards. A body of 688 starts its rows at 344 -
        // 90 = 254, and a first row 72 high is centred at 218.
        var top = body.Size.Y / 2 - AboveRows;
        foreach (var row in rows)
        {
            // Two buttons keep their full size; three are made narrower.
            if (row.Length > 2)
                Narrow(row);
            // Each part brings a gap and the last one is taken off again. Two parts of 248 make
            // 510, so left starts at -255 and their centres lie at -131 and 131.
            var width = row.Sum(static part => part.Size.X + BetweenButtons) - BetweenButtons;
            var left = -width / 2;
            foreach (var part in row)
            {
                part.Anchored = new Vector2(left + part.Size.X / 2, top - part.Size.Y / 2);
                left += part.Size.X + BetweenButtons;
            }
            // The first part's height stands for its whole row, here as in the sum above.
            top -= row[0].Size.Y + gap;
        }

        GameObject[] ActiveParts(string[] names) =>
            [.. names.Select(name => GetItem("Set/" + name)).Where(static part => part.Active)];
    }

    private static void Narrow(GameObject[] row)
    {
        foreach (var part in row)
        {
            // Three buttons get (510 + 14) / 3 - 14, about 160.7 each, which with two gaps fills
            // 510 again. The result does not depend on the present size, so arranging repeatedly
            // shrinks nothing further.
            part.Size = part.Size with { X = (RowWidth + BetweenButtons) / row.Length - BetweenButtons };
            part.GetBelow<Label>().First().FontSize = NarrowLetters;
        }
    }

    /// <summary>
    /// The two captions exclude each other, so all three nodes are set on each call, whichever
    /// state was shown before.
    /// </summary>
    private void ShowBound(string row, bool isBound)
    {
        GetItem(row + "/Image/checked").Active = isBound;
        GetItem(row + "/Image/BurronText_LogedIn").Active = isBound;
        GetItem(row + "/Image/BurronText_Black").Active = !isBound;
    }
}
