using Game.UI;

namespace Game.Profile;

/// <summary>Asks only for the player's name.</summary>
[WindowPath(Path)]
public sealed class UIChangeNameController : UIWindow
{
    public const string Path = "Osk3UI/PersonalInformation/PersonalInformationChangeName";

    private NameField name = null!;

    public static UIChangeNameController? Open(UIWindowType type) => UIManager.Instance.OpenWindow<UIChangeNameController>(type);

    protected override void PrivateAwake()
    {
        name = new NameField(GetItem("Root/ChangeName"), Confirm);
        BindClick("Root/BGGroup/CloseButton", () => Close());
        BindClick("Root/BottomGroup/ConfirmButton", Confirm, "sfx_ui_Common_ClickButton");
    }

    private void Confirm()
    {
        if (name.TrySave())
            Close();
    }
}
