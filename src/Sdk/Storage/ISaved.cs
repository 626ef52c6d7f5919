using System.Text.Json;

namespace Sdk.Storage;

/// <summary>A part of the save: a record or a container.</summary>
public interface ISaved
{
    /// <summary>Writes the part.</summary>
    void Write(SaveWriter save);

    /// <summary>Fills the part in place, without counting as a change.</summary>
    void Read(JsonElement json);

    /// <summary>Resets the part.</summary>
    void Clear();
}
