using Engine.UI;

namespace Game.Debug;

/// <summary>The memory of the process, and the part of it that objects take.</summary>
public sealed class ShowMemory() : Readout(TextAlign.BottomLeft)
{
    protected override string Read() => $"MEMORY: {Environment.WorkingSet >> 20} MB  HEAP: {GC.GetTotalMemory(false) >> 20} MB";
}
