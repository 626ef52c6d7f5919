using Game.Config.BranchMap;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// The functions of a branch map for its own levels. <paramref name="Won"/> is called with a level's id, in the same write as the
/// level's reward.
/// </summary>
public sealed record BranchMap(
    Func<int, StorageCardPassData> RecordOf,
    Func<int, bool> IsComplete,
    Func<int> CurrentMap,
    Func<CardPassMapState> State,
    Action<int> Won,
    Func<int, MapEctypeConfig?> ConfigOf
);
