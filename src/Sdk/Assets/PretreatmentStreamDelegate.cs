using Engine;

namespace Sdk.Assets;

/// <summary>A studio's own step before its resources are packed. One that was named and not written says so.</summary>
public class PretreatmentStreamDelegate
{
    public virtual void ExecutePretreatment() => Log.Error("PretreatmentStreamDelegate.ExecutePretreatment");
}
