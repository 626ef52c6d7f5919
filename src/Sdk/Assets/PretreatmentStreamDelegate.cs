using Engine;

namespace Sdk.Assets;

/// <summary>A step that a studio can add before its resources are packed. Without code of its own it logs an error.</summary>
public class PretreatmentStreamDelegate
{
    public virtual void ExecutePretreatment() => Log.Error("PretreatmentStreamDelegate.ExecutePretreatment");
}
