using Game.Frame;

namespace Game.App;

/// <summary>The windows' place among the subsystems; their root makes itself at its first use.</summary>
public sealed class UISubSystem : GlobalSystem<UISubSystem>;
