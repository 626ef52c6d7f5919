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

    /// <summary>Calls the action about ten times a second of the game's time: in the frame after so much has passed.</summary>
    internal void AddCheck(Action action)
    {
        const float Span = 0.1f;
        var passed = 0f;
        AddDelegate(dt =>
        {
            if (passed < Span)
            {
                passed += dt;
                return;
            }
            passed = 0;
            action();
        });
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
