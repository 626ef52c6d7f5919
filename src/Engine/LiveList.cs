using System.Collections;

namespace Engine;

/// <summary>
/// A list that may change during a <c>foreach</c>, which goes on over the elements that were there when it began.
/// </summary>
public sealed class LiveList<T> : IReadOnlyList<T>
    where T : class
{
    private T[] items = [];

    // Whether a "foreach" has begun on this array and may still use it. The next change that would disturb it makes a new array.
    private bool isWalked;

    /// <summary>How many there are now.</summary>
    public int Count { get; private set; }

    /// <summary>The element at an index, as the list is now.</summary>
    public T this[int index] => index < Count ? items[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Enumerates the list without allocating memory.</summary>
    public Walk GetEnumerator()
    {
        isWalked = true;
        return new Walk(items, Count);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal int IndexOf(T item) => Array.IndexOf(items, item, 0, Count);

    internal void Add(T item)
    {
        if (Count == items.Length)
            Copy(Math.Max(4, Count * 2));
        items[Count] = item;
        Count++;
    }

    internal void Insert(int index, T item)
    {
        if (isWalked || Count == items.Length)
            Copy(Math.Max(4, Count * 2));
        Array.Copy(items, index, items, index + 1, Count - index);
        items[index] = item;
        Count++;
    }

    internal void Remove(T item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return;
        if (isWalked)
            Copy(items.Length);
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
        items[Count] = null!;
    }

    private void Copy(int capacity)
    {
        var copy = new T[capacity];
        Array.Copy(items, copy, Count);
        items = copy;
        isWalked = false;
    }

    /// <summary>One enumeration of a list.</summary>
    public struct Walk : IEnumerator<T>
    {
        private readonly T[] items;
        private readonly int count;
        private int index;

        internal Walk(T[] items, int count)
        {
            this.items = items;
            this.count = count;
            index = -1;
        }

        /// <inheritdoc/>
        public readonly T Current => items[index];

        readonly object IEnumerator.Current => Current;

        /// <inheritdoc/>
        public bool MoveNext()
        {
            index++;
            return index < count;
        }

        /// <inheritdoc/>
        public void Reset() => index = -1;

        /// <inheritdoc/>
        public readonly void Dispose() { }
    }
}
