using System.Collections;
using Engine;
using Game.Frame;
using Sdk.Core;

namespace Game.UI;

/// <summary>
/// Opens message boxes for partners, each in the next frame, whatever closes in this one, and asks the player what she thinks of
/// the game.
/// </summary>
public sealed class UIInterface : Singletion<UIInterface>
{
    /// <summary>Opens the window that asks for a rating; the feature that has it puts it here.</summary>
    public Action? PopUpRateUs { get; set; }

    /// <summary>Asks for a rating. The flag, whether the game asks by itself, changes nothing.</summary>
    public void ShowRateUsUI(bool auto) => PopUpRateUs.Run();

    /// <summary>Does nothing: the game asks for a like at home, once.</summary>
    public void ShowLikeUsUI(bool auto) { }

    /// <summary>Does nothing: the Beach Club has no page outside the game.</summary>
    public void _OpenFacebookFanpage() { }

    /// <summary>Does nothing: a desktop has no rating of its own.</summary>
    public void RateUsIOS() { }

    public void ShowMsgBox(PopupInfo info) => NextFrame(() => UIMsgBoxController.Popup(info));

    /// <summary>The box with a picture.</summary>
    public void ShowMsgBoxWithTexture(PopupInfo info) => NextFrame(() => UIMsgBoxWithTextureController.Popup(info));

    /// <summary>Says that the player lacks something: stars or diamonds with their picture. Either answer calls back.</summary>
    public void ShowLackResMsgBox(int resourceId, Action? onClose) =>
        ShowMsgBoxWithTexture(
            new PopupInfo
            {
                title = UIMsgBoxController.UI_HOME_LACKCOINS_Title,
                content = UIMsgBoxController.UI_HOME_LACKCOINS_Content,
                txtOk = UIMsgBoxController.UI_HOME_LACKCOINS_BUTTON_StartLevel,
                picture = resourceId is ResourceId.Star or ResourceId.Diamond
                    ? UserData.Instance.GetResourceIcon(resourceId)
                    : null,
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
