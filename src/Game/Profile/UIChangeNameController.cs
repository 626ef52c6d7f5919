/*
 * Lets the player edit her nickname in one text field. The field is filled from UserProfileModel
 * on opening and again whenever ChangeNickName arrives. Submitting the field and clicking the
 * confirm button both lead to Confirm, which checks the text with NickName.FaultOf and saves it
 * through the model.
 */
using Engine.UI;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Profile;

/// <summary>Asks only for the player's name. One that is not allowed keeps it open, with a tip at the field.</summary>
[WindowPath(Path)]
public sealed class UIChangeNameController : UIWindow
{
    public const string Path = "Osk3UI/PersonalInformation/PersonalInformationChangeName";

    private InputField name = null!;

    private static UserProfileModel Model => UserProfileModel.Instance;

    public static UIChangeNameController? Open(UIWindowType type) => UIManager.Instance.OpenWindow<UIChangeNameController>(type);

    protected override void PrivateAwake()
    {
        name = GetItem<InputField>("Root/ChangeName/InputField");
        name.Submitted += Confirm;
        BindClick("Root/BGGroup/CloseButton", () => Close());
        BindClick("Root/BottomGroup/ConfirmButton", Confirm, "sfx_ui_Common_ClickButton");
    }

    protected override void AddEventListener() => AddEvent<string>(EventEnum.ChangeNickName, now => name.Text = now);

    protected override void OnOpenWindow(object[] objs) => name.Text = Model.GetNickName();

    private void Confirm()
    {
        var typed = name.Text;
        // An unchanged name closes the window without a check, an event or a report.
        if (typed == Model.GetNickName())
        {
            Close();
            return;
        }
        var fault = NickName.FaultOf(typed);
        if (fault is null)
            Model.SetNickName(typed);
        // Refused names are reported too, with "False" as the last value. An empty field is not
        // reported, but still gets its tip below.
        if (typed.Length > 0)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventProfileNameChange, typed, $"{fault is null}");
        if (fault is null)
            Close();
        else
            TipBoxController.ShowTip(fault, name.Node);
    }
}
