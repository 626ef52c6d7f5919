using Engine;

namespace Game.Frame;

/// <summary>
/// A button of the home bar. <paramref name="Create"/> makes it below the given node, or answers null while it has nothing to
/// offer; <paramref name="News"/> names the message after which it may have changed its mind.
/// </summary>
public sealed record HomeButtonPlug(HomeColumn Column, int Order, Func<GameObject, GameObject?> Create, string? News);
