using Engine;

namespace Game.Common;

/// <summary>Marks a node in trials of the decoration, and does nothing.</summary>
public sealed class DecoretionTestCS : Component;
