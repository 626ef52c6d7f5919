using Engine;

namespace Game.Common;

/// <summary>Makes nodes that belong to no screen; copies and removes nodes that may be missing.</summary>
public static class GameObjectFactory
{
    private const string RootName = "GameObjectFactoryRoot";

    public static GameObject GetDefaultRoot() => Root.TryFind(RootName) ?? new GameObject(RootName);

    public static GameObject Create(string name = "GameObject") => new(name, GetDefaultRoot());

    /// <summary>No node here ends with its scene, so the flag changes nothing.</summary>
    public static GameObject Create(bool dontDestroyOnLoad) => Create();

    /// <summary>
    /// A copy below the parent, or else beside the template; null without a template. It stands on screen where the template does.
    /// </summary>
    public static GameObject? Clone(GameObject? templateGo, GameObject? parObj = null)
    {
        if (!templateGo)
            return null;
        if (!parObj || parObj == templateGo.Parent)
            return GameObject.Instantiate(templateGo, templateGo.Parent);
        // What is made below a loaded tree never wakes.
        var copy = GameObject.Instantiate(templateGo, templateGo.IsTemplate ? null : templateGo.Parent);
        copy.SetParent(parObj, keepPlace: true);
        return copy;
    }

    public static void Destroy(GameObject? go) => go?.Destroy();

    /// <summary>Takes only the component off its node.</summary>
    public static void Destroy(Component? component) => component?.Destroy();
}
