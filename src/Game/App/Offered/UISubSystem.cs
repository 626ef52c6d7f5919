using Game.Frame;

namespace Game.App;

/// <summary>Makes the windows one of the subsystems; their root is made at its first use.</summary>
public sealed class UISubSystem : GlobalSystem<UISubSystem>, IInitable
{
    public void Init() { }

    public void Release() { }
}
