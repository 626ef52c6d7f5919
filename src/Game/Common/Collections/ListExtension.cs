namespace Game.Common;

/// <summary>Uses a list as a queue (first in, first out) or a stack (last in, first out), as saved lists need it.</summary>
public static partial class ListExtension
{
    private const string NoQueue = "The Queue is empty.";
    private const string NoStack = "The Stack is empty.";

    public static void Enqueue<T>(this IList<T>? list, T item) => list?.Add(item);

    /// <summary>Takes the first item.</summary>
    public static T Dequeue<T>(this IList<T>? list) => Take(list, 0, NoQueue);

    public static void Push<T>(this IList<T>? list, T item) => list?.Add(item);

    /// <summary>Takes the last item.</summary>
    public static T Pop<T>(this IList<T>? list) => Take(list, ^1, NoStack);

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
