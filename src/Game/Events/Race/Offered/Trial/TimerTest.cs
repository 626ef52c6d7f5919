/*
 * Runs an endless routine that the Space key stops. Start also adds the key listener, and
 * OnDestroy has to remove it, since the event would otherwise keep a reference to the destroyed
 * component and go on calling it.
 */
using System.Collections;
using Engine;
using Engine.Input;

namespace Game.Events.Race;

/// <summary>Writes a line to the log every second, until Space is pressed.</summary>
public sealed class TimerTest : Component
{
    private Routine? timer;

    protected override void Start()
    {
        timer = StartRoutine(Tick());
        Keys.Pressed += OnKey;
    }

    protected override void OnDestroy() => Keys.Pressed -= OnKey;

    private static IEnumerator Tick()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            Log.Info("timer trigger every one seconds!");
        }
    }

    private void OnKey(string key)
    {
        if (key == "Space")
            timer?.Stop();
    }
}
