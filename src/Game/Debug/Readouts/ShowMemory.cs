using Engine.UI;

namespace Game.Debug;

/// <summary>What the program takes of the machine's memory.</summary>
public sealed class ShowMemory() : Readout(TextAlign.BottomLeft)
{
    protected override bool IsWanted => true;

    protected override string Read() =>
        $"MEMORY: {Environment.WorkingSet >> 20} MB\nOBJECTS: {GC.GetTotalMemory(false) >> 20} MB\nCOLLECTIONS: {GC.CollectionCount(0)}";
}
