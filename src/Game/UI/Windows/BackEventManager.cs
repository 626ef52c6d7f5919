using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>Offers each press of the back key to its handlers, the smallest priority first, until one takes it.</summary>
public sealed partial class BackEventManager : GlobalSystem<BackEventManager>, IInitable
{
    /// <summary>
    /// Priorities: what blocks everything, what lies over all windows, the windows, what lies behind them, and leaving the game.
    /// </summary>
    public const int First = 0;
    public const int OverWindows = 100;
    public const int Windows = 200;
    public const int BehindWindows = 300;
    public const int Last = 1000;

    private readonly List<ActionItem> actionHandlers = [];

    /// <summary>
    /// Adds a handler that answers whether it used the press up. The same one at the same priority counts once.
    /// </summary>
    public static void Subscribe(Func<bool>? handler, int priority, string name = "")
    {
        var all = Instance.actionHandlers;
        if (handler is null || all.Exists(item => item.Is(handler, priority)))
            return;
        all.Insert(all.FindLastIndex(item => item.Priority <= priority) + 1, new ActionItem(name, priority, handler));
    }

    public static void UnSubscribe(Func<bool>? handler, int priority) =>
        Instance.actionHandlers.RemoveAll(item => item.Is(handler, priority));

    public void Init() => Sdk.Core.Device.Instance.AddBackButtonCallback(Back);

    public void Release()
    {
        Sdk.Core.Device.Instance.RemoveBackButtonCallback(Back);
        actionHandlers.Clear();
    }

    /// <summary>One press. A handler that fails has not used it.</summary>
    public void Back()
    {
        Log("Start Back");
        foreach (var item in actionHandlers.ToArray())
        {
            var isTaken = false;
            try
            {
                isTaken = item.Action();
            }
            catch (Exception error)
            {
                Engine.Log.Error($"Back key handler '{item.Name}'", error);
            }
            Log(isTaken ? "{0}:true,priority:{1}" : "{0}:false,priority:{1}", item.Name, item.Priority);
            if (!isTaken)
                continue;
            // What blocks everything has only held it off, and the second half of a double press does nothing.
            if (item.Priority > First && !UIManager.Instance.HasJustClosed)
                UIManager.Instance.NoteClosed();
            return;
        }
    }

    /// <summary>Tells developers what became of a press.</summary>
    public void Log(string str, params ReadOnlySpan<object?> args) => Sdk.Core.DebugUtil.Log($"BackEvent:{str}", args);

    private sealed record ActionItem(string Name, int Priority, Func<bool> Action)
    {
        public bool Is(Func<bool>? handler, int priority) => Action == handler && Priority == priority;
    }
}
