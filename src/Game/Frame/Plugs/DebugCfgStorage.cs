namespace Game.Frame;

/// <summary>A command that stands for something kept, as a snapshot of the save: its cell has a button that deletes it.</summary>
public sealed record DebugCfgStorage : DebugCfg
{
    public Action? onDelete { get; set; }
}
