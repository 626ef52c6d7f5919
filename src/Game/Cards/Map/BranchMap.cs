using Game.Config.BranchMap;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// What a branch map answers about its own levels. <paramref name="Won"/> is told a level's id in one write with what it pays.
/// </summary>
public sealed record BranchMap(
    Func<int, StorageCardPassData> RecordOf,
    Func<int, bool> IsComplete,
    Func<int> CurrentMap,
    Func<CardPassMapState> State,
    Action<int> Won,
    Func<int, MapEctypeConfig?> ConfigOf
);
