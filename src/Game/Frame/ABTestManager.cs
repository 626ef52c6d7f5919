using Sdk.Assets;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Whether the server has put the player into a test group. The server's answer is read anew each time.</summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public string groups => ChangeableConfig.Instance.GetGroups();

    public bool isTargetPlayer => ChangeableConfig.Instance.IsTargetPlayer();

    protected override void InitImmediately() => ReloadData();

    /// <summary>Nothing has to be loaded again.</summary>
    public void ReloadData() { }

    /// <summary>Without a key the answer is yes for everybody.</summary>
    public bool CheckABTest(string? ABTestKey) => string.IsNullOrEmpty(ABTestKey) || isTargetPlayer && groups == ABTestKey;
}
