using System.Text.Json;

namespace Sdk.Storage;

/// <summary>Base of all save records. Their classes come from records.txt.</summary>
public abstract class StorageBase : ISaved
{
    /// <summary>Sets every value to 0, false or the empty text and empties every container. Counted amounts stay.</summary>
    public virtual void Clear() => Visit(FieldReset.Instance);

    void ISaved.Write(SaveWriter save)
    {
        save.Json.WriteStartObject();
        Visit(save);
        save.Json.WriteEndObject();
    }

    void ISaved.Read(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.Object)
            Visit(new SaveReader(json));
    }

    /// <summary>Passes every field to the visitor, in the order of the save.</summary>
    protected internal abstract void Visit(RecordFields fields);

    /// <summary>Stores a value; one that differs counts as a change.</summary>
    protected static void Set<T>(ref T field, T value, bool force)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        StorageManager.Instance.Changed(force);
    }

    private sealed class FieldReset : RecordFields
    {
        public static readonly FieldReset Instance = new();

        public override void Value<T>(string name, ref T value, bool force) =>
            Set(ref value, typeof(T) == typeof(string) ? (T)(object)"" : default!, force);

        public override void Part(string name, ISaved part) => part.Clear();
    }
}
