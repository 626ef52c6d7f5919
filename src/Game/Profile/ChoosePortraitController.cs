/*
 * Lets the player type a name and pick a portrait, and saves both only when she confirms. The pick
 * itself is kept by PortraitWindow, which also follows the taps on the portraits. The button and
 * the submit of the text field both lead to Confirm, which saves and then leaves; the close button
 * leaves without saving. An action handed to Open waits until the window closes, whichever of
 * these ways was taken.
 */
using System.Globalization;
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Protocol.BiEventQuillane.Types;

namespace Game.Profile;

/// <summary>Name and portrait in one window. At her first start the pelican asks, and one tap takes what he suggests.</summary>
[WindowPath(Path)]
public sealed class ChoosePortraitController : PortraitWindow
{
    public const string Path = "Osk3UI/Setting/ChoosePortrait";

    private InputField name = null!;
    private Action? checkChainCB;

    public static ChoosePortraitController? Open(
        UIWindowType type = UIWindowType.PopupTip,
        bool firstChangeNameEnter = false,
        Action? cb = null
    ) => UIManager.Instance.OpenWindow(Path, type, firstChangeNameEnter, cb!) as ChoosePortraitController;

    protected override void PrivateAwake()
    {
        name = GetItem<InputField>("Root/NicknameGroup/InputField");
        name.Submitted += Confirm;
        BindClick("Root/BGGroup/CloseButton", Leave, "sfx_button_s");
        BindClick("Root/Button", Confirm, "sfx_button_s");
    }

    protected override void AddEventListener()
    {
        base.AddEventListener();
        // A name saved from elsewhere while the window is open replaces the text in the field.
        AddEvent<string>(EventEnum.ChangeNickName, now => name.Text = now);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        name.Text = Model.GetNickName();
        var isFirst = Optional<bool>(objs, 0);
        // Both arguments are optional: without them this is the plain window with no guide and
        // nothing to run afterwards.
        checkChainCB += Optional<Action>(objs, 1);
        GetItem("Root/GuideNpc").Active = isFirst;
        GetItem<Label>("Root/BGGroup/Ribbon/Title").Key = isFirst ? "UI_profile_welcome" : "UI_profile_title";
        GetItem<Label>("Root/NicknameGroup/Question").Key = isFirst ? "UI_profile_ask" : "UI_profile_name";
        GetItem<Label>("Root/Button/Label").Key = isFirst ? "UI_profile_go" : "UI_profile_save";
        var list = GetItem("Root/ChooseGroup/Viewport/Content");
        // Must run before the loop below, which reads the lock of each cell that is filled here.
        ShowPortraits(list, QZ7CfgGameConfigManager.Instance.UserPortraitList);
        // A tap on a locked portrait does nothing here, so it does not rise under the mouse either.
        foreach (var cell in list.Children)
            cell.GetOrAdd<Group>().Interactable = !cell.Find("Lock")!.Active;
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref checkChainCB);

    private void Confirm()
    {
        // Submitting the text and tapping the button can both arrive; the second finds the window
        // closing and saves nothing again.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        SaveName(name.Text);
        // False when the portrait is the one she already has, so only a real change is reported.
        if (SavePick())
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventPortraitConfirm",
                extras: ("portrait_id", CurChooseId.ToString(CultureInfo.InvariantCulture))
            );
        Leave();
    }

    private void Leave()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private static void SaveName(string typed)
    {
        // A blank or unchanged name is passed over silently: the old one stays, and the portrait
        // is still saved and the window closed.
        if (string.IsNullOrWhiteSpace(typed) || typed == Model.GetNickName())
            return;
        Model.SetNickName(typed);
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventProfileNameChange, typed, $"{true}");
    }
}
