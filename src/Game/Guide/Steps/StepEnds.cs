/*
 * Registers one handler under the number of each step, from Listen until Stop, and passes on only
 * messages that say End.
 */
using Game.Frame;

namespace Game.Guide;

/// <summary>Calls a feature when one of these steps has ended.</summary>
public sealed class StepEnds(Action<QZ7GameGuideType> goOn, params IReadOnlyList<QZ7GameGuideType> steps) : IMsgReceiver
{
    public void Listen()
    {
        // Keeps a second Listen from registering the handler twice.
        Stop();
        foreach (var step in steps)
            GloabelMessageManager.RegistMsg(this, (int)step, OnMessage);
    }

    public void Stop()
    {
        foreach (var step in steps)
            GloabelMessageManager.RemoveMsg(this, (int)step, OnMessage);
    }

    private void OnMessage(AEventData? data)
    {
        if (data is not QZ7GameGuideEvent { processState: QZ7GuideProcessState.End, configId: var id })
            return;
        var guides = QZ7GameGuideManager.Instance;
        var step = (QZ7GameGuideType)id;
        // EndGuide clears IsRunning, so it is not repeated for a learned step: the next lesson may
        // be running already.
        if (guides.GetState(step) != QZ7GuideState.Over)
            guides.EndGuide(step);
        goOn(step);
    }
}
