/*
 * Looks up, removes and replaces the inspector's visualizers, kept in two tables by type and one
 * list by special kind. Every change calls CheckSetup first; the lookup does not.
 */
namespace Game.Debug;

public sealed partial class Inspector
{
    public VisualizerBase GetVisualizer(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        // An entry in rules wins; markRules is consulted only without one.
        return rules.GetValueOrDefault(type) ?? markRules[type];
    }

    public void RemoveVisualizer(Type type)
    {
        ArgumentNullException.ThrowIfNull(type);
        CheckSetup();
        rules.Remove(type);
        markRules.Remove(type);
    }

    public void RemoveAllVisualizers()
    {
        CheckSetup();
        rules.Clear();
        markRules.Clear();
    }

    public void SetSpecialVisualizer(SpecialVisualizer kind, VisualizerBase income)
    {
        ArgumentNullException.ThrowIfNull(income);
        CheckSetup();
        special[IndexOf(kind)] = income;
    }
}
