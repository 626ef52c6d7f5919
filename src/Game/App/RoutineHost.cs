using Engine;

namespace Game.App;

/// <summary>Does nothing but own routines.</summary>
public sealed class RoutineHost : Component;
