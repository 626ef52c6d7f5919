/*
 * Fills the portrait list from the hotel's table and handles what is special to this window, while
 * PortraitWindow supplies the list and the pick. Confirming saves the pick; the name is only
 * displayed here and is edited in UIChangeNameController. That window saves to the shared model,
 * whose ChangeNickName event brings the new name back to this one.
 */
using System.Globalization;
using Engine.UI;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Profile;

/// <summary>The hotel's view of the player's profile: the portraits, and a way to the window for her name.</summary>
[WindowPath(Path)]
public sealed class UIUserProfileController : PortraitWindow
{
    public const string Path = "Osk3UI/PersonalInformation/PersonalInformationMain";

    public static UIUserProfileController? Open(UIWindowType type = UIWindowType.PopupTip) =>
        UIManager.Instance.OpenWindow<UIUserProfileController>(type);

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", () => Close(), sound: "");
        BindClick("Root/ChangeName/ChangeNameBtn", () => UIChangeNameController.Open(m_WindowType));
        BindClick("Root/BottomGroup/ConfirmButton", () =>
        {
            // Only a pick that SavePick reports as saved is sent to the statistics; the window
            // closes either way.
            if (SavePick())
                HotelBI.Instance.SendGameEvent(
                    GameEventType.GameEventPortraitChoose,
                    CurChooseId.ToString(CultureInfo.InvariantCulture)
                );
            Close();
        });
    }

    protected override void AddEventListener()
    {
        // The base class adds listeners of its own, so this call must stay.
        base.AddEventListener();
        AddEvent(EventEnum.ChangeNickName, _ => ShowName());
    }

    protected override void OnOpenWindow(object[] objs)
    {
        ShowName();
        ShowPortraits(GetItem("Root/Scroll View/Viewport/Content"), HotelConfigManager.Instance.PortaitConfigList);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // Closing counts as having seen every portrait she owns, so their reminders go out. Locked
        // ones keep theirs.
        foreach (var row in HotelConfigManager.Instance.PortaitConfigList.Where(static row => Model.IsPortraitUnlocked(row.Id)))
            RedPointCenter.Instance.Set(RedPointCfgModel.UserPortrait_ReminderPrefix + row.Id, 0);
    }

    protected override void OnLocked(UserPortraitItem cell, UserPortrait row)
    {
        // HintOf gives an empty text for a row without a tip, and then nothing is shown.
        if (Model.HintOf(row) is { Length: > 0 } hint)
            TipBoxController.ShowTip(hint, cell.Node, 80, -50);
    }

    private void ShowName() => GetItem<InputField>("Root/ChangeName/InputField").Text = Model.GetNickName();
}
