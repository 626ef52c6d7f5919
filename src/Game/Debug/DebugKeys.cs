using Engine;
using Engine.Input;
using Game.Cards.Map;

namespace Game.Debug;

/// <summary>T ripens the harvest.</summary>
internal sealed class DebugKeys : Component
{
    protected override void Awake() => Keys.Pressed += OnKey;

    protected override void OnDestroy() => Keys.Pressed -= OnKey;

    private static void OnKey(string key)
    {
        if (key == "T") HavrestMgr.Instance.SetDebugGrowUpTime();
    }
}
