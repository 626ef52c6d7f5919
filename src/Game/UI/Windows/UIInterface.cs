using System.Collections;
using Game.Frame;
using Sdk.Core;

namespace Game.UI;

/// <summary>Shows messages for features that know no windows. Each opens in the next frame, whatever closes in this one.</summary>
public sealed class UIInterface : Singletion<UIInterface>
{
    public void ShowMsgBox(PopupInfo info) => NextFrame(() => UIMsgBoxController.Popup(info));

    /// <summary>The box with a picture.</summary>
    public void ShowMsgBoxWithTexture(PopupInfo info) => NextFrame(() => UIMsgBoxWithTextureController.Popup(info));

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
