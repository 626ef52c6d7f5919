using System.Collections;
using Game.Frame;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu. Each message opens in the
// next frame, whatever closes in this one.
public sealed partial class UIInterface
{
    public void ShowMsgBox(PopupInfo info) => NextFrame(() => UIMsgBoxController.Popup(info));

    /// <summary>The box with a picture.</summary>
    public void ShowMsgBoxWithTexture(PopupInfo info) => NextFrame(() => UIMsgBoxWithTextureController.Popup(info));

    /// <summary>Says that the player lacks something, with its picture. Either answer calls back.</summary>
    public void ShowLackResMsgBox(int resourceId, Action? onClose) =>
        ShowMsgBoxWithTexture(
            new PopupInfo
            {
                title = UIMsgBoxController.UI_HOME_LACKCOINS_Title,
                content = UIMsgBoxController.UI_HOME_LACKCOINS_Content,
                txtOk = UIMsgBoxController.UI_HOME_LACKCOINS_BUTTON_StartLevel,
                picture = UserData.GetResourceIcon(resourceId),
                onButtonOk = onClose,
                onButtonCancel = onClose,
            }
        );

    private static void NextFrame(Action show)
    {
        CoroutineManager.Instance.StartCoroutine(Run());

        IEnumerator Run()
        {
            yield return null;
            show();
        }
    }
}
