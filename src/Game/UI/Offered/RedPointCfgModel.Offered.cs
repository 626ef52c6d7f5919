using Sdk.Core;

namespace Game.UI;

public sealed partial class RedPointCfgModel : Singletion<RedPointCfgModel>
{
    /// <summary>All dots by their keys.</summary>
    public Dictionary<string, RedPointConfig> Cfg => RedPointCenter.Instance.RedPointCfgs;

    /// <summary>Adds the dots that the tables name.</summary>
    public void Init() => RedPointCenter.Instance.Init();
}
