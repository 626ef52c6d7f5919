/*
 * Gives each participant a node under a common root, which the first AddBehavior creates and
 * ReleaseBehaviors destroys.
 */
using Engine;

namespace Game.Events.Race;

/// <summary>The simulated participants of one race, each on a node of its own.</summary>
public abstract class BaseAISystem
{
    private GameObject? aiRoot;

    public abstract void Initialize();

    public abstract void UpdateBehaviors();

    public virtual void ReleaseBehaviors() => aiRoot?.Destroy();

    protected T AddBehavior<T>(int gid)
        where T : Component, IAIBehavior, new()
    {
        if (!aiRoot)
        {
            aiRoot = new GameObject(GetType().Name);
            aiRoot.SetParent(AIManager.Instance.Node);
        }
        var node = new GameObject($"{AIManager.NPCNAME}{gid}");
        node.SetParent(aiRoot);
        var behavior = node.Add<T>();
        // Runs before the caller receives the component, so an Initialize cannot count on values
        // that the caller sets afterwards.
        behavior.Initialize();
        return behavior;
    }
}
