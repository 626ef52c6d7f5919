using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>The look of everything that is still locked: a grey picture, and on it the piece Lock with the condition.</summary>
public static class Locked
{
    /// <summary>Shows the lock with its condition, as "Level 48", or with "" the lock alone. Null: it is open.</summary>
    public static void Show(Image picture, GameObject @lock, string? condition)
    {
        var isLocked = condition is not null;
        @lock.Active = isLocked;
        picture.Grey = isLocked;
        var label = @lock.Find<Label>("Condition")!;
        label.Text = condition ?? "";
        label.Node.Active = condition is { Length: > 0 };
    }
}
