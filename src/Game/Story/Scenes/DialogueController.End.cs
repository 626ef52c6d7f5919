using Engine.Animation;
using Game.Common;
using Game.Frame;

namespace Game.Story;

// A scene ends when it is read or skipped, when code closes it, or when another window takes the screen. Each way comes by EndScene,
// and the first that has the screen back runs the callback, which is then gone for the others.
public sealed partial class DialogueController
{
    private Action? onDialogueEnd;
    private bool autoClose;
    private bool isInClose;

    /// <summary>Raised when the player has read or skipped the scene, or when another window takes the screen.</summary>
    public event Action? Ending;

    public void CloseDialogue(bool withEffect)
    {
        EndScene();
        if (withEffect)
            Disappear(CloseDialogueImmediately);
        else
            CloseDialogueImmediately();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        EndScene();
        EventDispatcher.Queue(EventEnum.OnDialogueExit);
        // Called later, because whatever closes the window may still use the screen.
        Tweens.Delay(0, () => Once.Run(ref onDialogueEnd)).SetReal();
    }

    // Without autoClose, the code that gets the callback closes the window.
    private void OnDialogueEnd()
    {
        if (autoClose)
        {
            CloseDialogue(withEffect: true);
            return;
        }
        EndScene();
        Once.Run(ref onDialogueEnd);
    }

    private void EndScene()
    {
        if (isInClose)
            return;
        isInClose = true;
        StopLine();
        transition?.Kill();
        skip.Active = false;
        more.Active = false;
        Ending?.Invoke();
    }

    private void CloseDialogueImmediately()
    {
        CloseWindowWithinUIMgr();
        Once.Run(ref onDialogueEnd);
    }
}
