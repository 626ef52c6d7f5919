using Sdk.Assets;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Says whether the server has put the player into a test group. It asks anew each time.</summary>
public sealed class ABTestManager : Singletion<ABTestManager>
{
    public string groups => ChangeableConfig.Instance.GetGroups();

    public bool isTargetPlayer => ChangeableConfig.Instance.IsTargetPlayer();

    /// <summary>For developers: logs the group, of which nothing is kept here.</summary>
    public void ReloadData() => DebugUtil.Log($"Test group '{groups}', target player: {isTargetPlayer}");

    /// <summary>No key means everybody.</summary>
    public bool CheckABTest(string? ABTestKey) => string.IsNullOrEmpty(ABTestKey) || isTargetPlayer && groups == ABTestKey;
}
