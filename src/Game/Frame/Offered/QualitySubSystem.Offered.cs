using Engine;

namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class QualitySubSystem
{
    public void AdjustForHome(int fps) => Time.TargetFrameRate = Math.Max(fps, 1);
}
