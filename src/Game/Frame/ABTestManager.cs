using Engine;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Whether the server has put the player into a test group. The server's answer is read anew each time.</summary>
public sealed class ABTestManager : Singletion<ABTestManager>
{
    public string groups => ChangeableConfig.Instance.GetGroups();

    public bool isTargetPlayer => ChangeableConfig.Instance.IsTargetPlayer();

    /// <summary>For developers: writes the player's group to the log.</summary>
    public void ReloadData() => Log.Info($"Test group '{groups}', target player: {isTargetPlayer}");

    /// <summary>Without a key the answer is yes for everybody.</summary>
    public bool CheckABTest(string? ABTestKey) => string.IsNullOrEmpty(ABTestKey) || isTargetPlayer && groups == ABTestKey;
}
