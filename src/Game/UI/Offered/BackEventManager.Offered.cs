using Engine;
using Engine.UI;

namespace Game.UI;

public sealed partial class BackEventManager
{
    /// <summary>While set, <see cref="HandleBackAction"/> passes the press on.</summary>
    public bool ForbidenExit { get; set; }

    /// <summary>A handler that asks whether to leave the game; the press is used up even if the question fails. Leaving saves it and plans its reminders.</summary>
    public bool HandleBackAction()
    {
        if (ForbidenExit)
        {
            Log("ForbidenExit");
            return false;
        }
        try
        {
            UIInterface.Instance.ShowMsgBox(
                new PopupInfo
                {
                    title = Label.Translate(UIMsgBoxController.UI_POPUP_EXIT_Title),
                    content = Label.Translate(UIMsgBoxController.UI_POPUP_EXIT_Content),
                    txtOk = Label.Translate(UIMsgBoxController.COMMON_BUTTON_OK),
                    onButtonOk = Host.Quit,
                    okLeaves = true,
                }
            );
        }
        catch (Exception error)
        {
            Engine.Log.Error("The question before leaving", error);
        }
        return true;
    }

    public static void UnSubscribe(string name) => Instance.actionHandlers.RemoveAll(item => item.Name == name);
}
