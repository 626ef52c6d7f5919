using System.Text.Json;
using Game.Cards.Rules;
using Sdk.Storage;

namespace Game.Account;

/// <summary>A save as it is described to the player. Missing values are 0.</summary>
public sealed class ChooseProgressData
{
    private const int CoinArea = 1;

    private readonly int levelsWon;

    public ChooseProgressData(string json)
    {
        using var save = JsonDocument.Parse(json);
        var game = Read<StorageGame>(save);
        WorldId = game.MaxWorld;
        MapId = game.MaxWorld;
        Level = game.MaxLevel;
        Time = Read<StorageCommon>(save).UpdatedAt;
        DiamoNum = game.CoinData.TryGetValue(CoinArea, out var coins) ? coins.GetValue() : 0;
        levelsWon = Read<StorageSolitaire>(save).CurrentSolitaireLevel;
    }

    /// <summary>The highest world that the player has reached. The save has no number of its own for the map.</summary>
    public int WorldId { get; }

    /// <inheritdoc cref="WorldId"/>
    public int MapId { get; }

    /// <summary>The id of the highest level that the player has reached.</summary>
    public int Level { get; }

    /// <summary>The time of the last save, in milliseconds since 1970.</summary>
    public double Time { get; }

    /// <summary>The coins.</summary>
    public int DiamoNum { get; }

    /// <summary>
    /// The number that the level has on the home screen's button, which counts on behind the last one; 0 for an unknown level.
    /// </summary>
    public int LevelNumber
    {
        get
        {
            var inTable = CardPassModle.Instance.CardPassList.FindIndex(pass => pass.Id == Level) + 1;
            var next = levelsWon > 0 ? levelsWon + 1 : 0;
            return Math.Max(inTable, next);
        }
    }

    private static T Read<T>(JsonDocument save)
        where T : StorageBase, new()
    {
        var record = new T();
        if (save.RootElement.TryGetProperty(typeof(T).Name, out var member))
            ((ISaved)record).Read(member);
        return record;
    }
}
