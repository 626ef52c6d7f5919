namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class ListExtension
{
    /// <summary>The first item, which stays.</summary>
    public static T QueuePeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[0] : throw new InvalidOperationException(NoQueue);

    /// <summary>The last item, which stays.</summary>
    public static T StackPeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[^1] : throw new InvalidOperationException(NoStack);
}
