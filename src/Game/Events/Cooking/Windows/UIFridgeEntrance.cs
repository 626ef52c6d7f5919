using Engine;
using Engine.UI;

namespace Game.Events.Cooking;

/// <summary>The fridge in the kitchen.</summary>
public sealed class UIFridgeEntrance : Component
{
    protected override void Awake() => Get<Button>()?.OnClick(static () => UIFridge.Open());
}
