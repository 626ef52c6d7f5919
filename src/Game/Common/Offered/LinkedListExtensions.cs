/*
 * Filters a linked list in place in one pass from first to last, testing each item once.
 */
namespace Game.Common;

/// <summary>Additions to linked lists.</summary>
public static class LinkedListExtensions
{
    /// <summary>Removes every item that matches.</summary>
    public static void RemoveAll<T>(this LinkedList<T> linkedList, Predicate<T> predicate)
    {
        for (var node = linkedList.First; node is not null; )
        {
            // Read before the removal, because Remove clears the node's links.
            var next = node.Next;
            if (predicate(node.Value))
                linkedList.Remove(node);
            node = next;
        }
    }
}
