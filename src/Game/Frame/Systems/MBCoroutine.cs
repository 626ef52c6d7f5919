using Engine;

namespace Game.Frame;

/// <summary>Does nothing but own routines.</summary>
public sealed class MBCoroutine : Component;
