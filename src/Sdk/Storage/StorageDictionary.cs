using System.Text.Json;

namespace Sdk.Storage;

/// <summary>A dictionary in the save. Every change counts; lookups are those of any dictionary.</summary>
public sealed class StorageDictionary<TKey, TValue>(bool syncForce = false, bool syncForceRemote = false)
    : Dictionary<TKey, TValue>,
        IDictionary<TKey, TValue>,
        ISaved
    where TKey : notnull
{
    /// <summary>A change is saved on the next frame.</summary>
    public bool SyncForce { get; set; } = syncForce;

    /// <summary>A change is uploaded on the next frame that allows it.</summary>
    public bool SyncForceRemote { get; set; } = syncForceRemote;

    /// <inheritdoc cref="Dictionary{TKey, TValue}.this"/>
    public new TValue this[TKey key]
    {
        get => base[key];
        set
        {
            if (TryGetValue(key, out var old) && EqualityComparer<TValue>.Default.Equals(old, value))
                return;
            base[key] = value;
            Changed();
        }
    }

    /// <summary>Adds an entry; a key already present fails.</summary>
    public new void Add(TKey key, TValue value)
    {
        base.Add(key, value);
        Changed();
    }

    /// <summary>Adds an entry unless the key is present.</summary>
    public new bool TryAdd(TKey key, TValue value)
    {
        if (!base.TryAdd(key, value))
            return false;
        Changed();
        return true;
    }

    /// <summary>The value of the key; a missing one is made and added.</summary>
    public TValue GetOrAdd(TKey key, Func<TKey, TValue> make)
    {
        if (!TryGetValue(key, out var value))
        {
            value = make(key);
            Add(key, value);
        }
        return value;
    }

    /// <summary>Removes an entry. Counts as a change even when there was none.</summary>
    public new bool Remove(TKey key) => Remove(key, out _);

    /// <summary>Removes an entry and hands it over. Counts as a change even when there was none.</summary>
    public new bool Remove(TKey key, out TValue? value)
    {
        var isRemoved = base.Remove(key, out value);
        StorageWarning.Deleted(isRemoved ? 1 : 0);
        Changed();
        return isRemoved;
    }

    /// <summary>Removes all entries.</summary>
    public new void Clear()
    {
        StorageWarning.Deleted(Count);
        base.Clear();
        Changed();
    }

    void ISaved.Write(SaveWriter save)
    {
        save.Json.WriteStartObject();
        foreach (var (key, value) in this)
        {
            if (key is string text)
                save.Json.WritePropertyName(text);
            else
                WriteNumber(save.Json, Convert.ToInt64(key, null));
            save.Item(value);
        }
        save.Json.WriteEndObject();
    }

    void ISaved.Read(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Object)
            return;
        foreach (var member in json.EnumerateObject())
            if (SaveReader.TryParse<TKey>(member.Name, out var key) && SaveReader.TryRead<TValue>(member.Value, out var value))
                base[key] = value;
    }

    void ISaved.Clear() => Clear();

    private static void WriteNumber(Utf8JsonWriter json, long number)
    {
        Span<byte> text = stackalloc byte[20];
        number.TryFormat(text, out var length);
        json.WritePropertyName(text[..length]);
    }

    private void Changed() => StorageManager.Instance.Changed(SyncForce, SyncForceRemote);
}
