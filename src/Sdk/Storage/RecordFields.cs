namespace Sdk.Storage;

/// <summary>An operation on every field of a record, in the order of the save: writing, reading, resetting.</summary>
public abstract class RecordFields
{
    /// <summary>A number, flag or text; <paramref name="force"/> when its changes are saved on the next frame.</summary>
    public abstract void Value<T>(string name, ref T value, bool force);

    /// <summary>A record or container inside the record.</summary>
    public abstract void Part(string name, ISaved part);
}
