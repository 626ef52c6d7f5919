using System.Text.Json;

namespace Sdk.Storage;

/// <summary>
/// A list in the save. Every change counts, also through <see cref="IList{T}"/>; lookups are those of any list.
/// </summary>
public sealed class StorageList<T>(bool syncForce = false, bool syncForceRemote = false) : List<T>, IList<T>, ISaved
{
    /// <summary>A change is saved on the next frame.</summary>
    public bool SyncForce { get; set; } = syncForce;

    /// <summary>A change is uploaded on the next frame that allows it.</summary>
    public bool SyncForceRemote { get; set; } = syncForceRemote;

    /// <inheritdoc cref="List{T}.this"/>
    public new T this[int index]
    {
        get => base[index];
        set
        {
            if (EqualityComparer<T>.Default.Equals(base[index], value))
                return;
            base[index] = value;
            Changed();
        }
    }

    /// <summary>Appends an item.</summary>
    public new void Add(T item)
    {
        base.Add(item);
        Changed();
    }

    /// <summary>Appends all items as one change.</summary>
    public new void AddRange(IEnumerable<T> collection)
    {
        base.AddRange(collection);
        Changed();
    }

    /// <summary>Inserts an item.</summary>
    public new void Insert(int index, T item)
    {
        base.Insert(index, item);
        Changed();
    }

    /// <summary>Inserts all items as one change.</summary>
    public new void InsertRange(int index, IEnumerable<T> collection)
    {
        base.InsertRange(index, collection);
        Changed();
    }

    /// <summary>Removes the first equal item. Counts as a change even when there was none.</summary>
    public new bool Remove(T item)
    {
        var isRemoved = base.Remove(item);
        StorageWarning.Deleted(isRemoved ? 1 : 0);
        Changed();
        return isRemoved;
    }

    /// <summary>Removes every item that matches. Counts as a change even when none did.</summary>
    public new int RemoveAll(Predicate<T> match)
    {
        var removed = base.RemoveAll(match);
        StorageWarning.Deleted(removed);
        Changed();
        return removed;
    }

    /// <summary>Removes the item at the index.</summary>
    public new void RemoveAt(int index)
    {
        base.RemoveAt(index);
        StorageWarning.Deleted(1);
        Changed();
    }

    /// <summary>Removes some items as one change.</summary>
    public new void RemoveRange(int index, int count)
    {
        base.RemoveRange(index, count);
        StorageWarning.Deleted(count);
        Changed();
    }

    /// <summary>Removes all items.</summary>
    public new void Clear()
    {
        StorageWarning.Deleted(Count);
        base.Clear();
        Changed();
    }

    /// <summary>Reverses the order.</summary>
    public new void Reverse()
    {
        StorageWarning.Reordered(Count);
        base.Reverse();
        Changed();
    }

    /// <summary>Sorts the items.</summary>
    public new void Sort(Comparison<T> comparison)
    {
        StorageWarning.Reordered(Count);
        base.Sort(comparison);
        Changed();
    }

    /// <summary>Sorts the items by their own order.</summary>
    public new void Sort() => Sort(Comparer<T>.Default.Compare);

    void ISaved.Write(SaveWriter save)
    {
        save.Json.WriteStartArray();
        foreach (var item in this)
            save.Item(item);
        save.Json.WriteEndArray();
    }

    void ISaved.Read(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Array)
            return;
        foreach (var item in json.EnumerateArray())
            if (SaveReader.TryRead<T>(item, out var value))
                base.Add(value);
    }

    void ISaved.Clear() => Clear();

    private void Changed() => StorageManager.Instance.Changed(SyncForce, SyncForceRemote);
}
