namespace Game.Frame;

/// <summary>The place for whatever will collect <see cref="IRecyclable"/> things; nodes have the engine's pool.</summary>
public sealed class RecycleSystem : GlobalSystem<RecycleSystem>;
