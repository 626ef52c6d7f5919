using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>An unseen button in an <see cref="RvScrollView"/>, which does the clicking.</summary>
public sealed class RvEmptyButton : Component
{
    public event Action? OnPointClick;

    public void OnClick() => OnPointClick.Run();

    protected override void Awake() => Node.GetOrAdd<HitArea>();
}
