namespace Game.Common;

/// <summary>Uses a list as a queue (first in, first out) or a stack (last in, first out), as saved lists need it.</summary>
public static class ListExtension
{
    private const string NoQueue = "The Queue is empty.";
    private const string NoStack = "The Stack is empty.";

    public static void Enqueue<T>(this IList<T>? list, T item) => list?.Add(item);

    /// <summary>Takes the first item.</summary>
    public static T Dequeue<T>(this IList<T>? list) => Take(list, 0, NoQueue);

    /// <summary>The first item, which stays.</summary>
    public static T QueuePeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[0] : throw new InvalidOperationException(NoQueue);

    public static void Push<T>(this IList<T>? list, T item) => list?.Add(item);

    /// <summary>Takes the last item.</summary>
    public static T Pop<T>(this IList<T>? list) => Take(list, ^1, NoStack);

    /// <summary>The last item, which stays.</summary>
    public static T StackPeek<T>(this IList<T>? list) =>
        list is { Count: > 0 } ? list[^1] : throw new InvalidOperationException(NoStack);

    private static T Take<T>(IList<T>? list, Index place, string error)
    {
        if (list is not { Count: > 0 })
            throw new InvalidOperationException(error);
        var at = place.GetOffset(list.Count);
        var item = list[at];
        list.RemoveAt(at);
        return item;
    }
}
