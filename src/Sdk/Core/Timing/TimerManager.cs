using Engine;

namespace Sdk.Core;

/// <summary>Calls all registered actions every frame, with the frame's time.</summary>
public sealed class TimerManager : Manager<TimerManager>
{
    private readonly List<Action<float>> timerDelegates = [];

    /// <summary>Calls the action from the next frame on, to the end of the run.</summary>
    public void AddDelegate(Action<float>? action)
    {
        if (action is not null)
            timerDelegates.Add(action);
    }

    protected override void Update(float dt)
    {
        for (int i = 0, count = timerDelegates.Count; i < count; i++)
        {
            try
            {
                timerDelegates[i](dt);
            }
            catch (Exception error)
            {
                Log.Error(timerDelegates[i].Method.DeclaringType?.Name, error);
            }
        }
    }
}
