using Engine;

namespace Game.Common;

/// <summary>Copies and removes nodes that may be missing.</summary>
public static class GameObjectFactory
{
    /// <summary>A copy below the parent, or else beside the template; null without a template.</summary>
    public static GameObject? Clone(GameObject? templateGo, GameObject? parObj = null) =>
        templateGo ? GameObject.Instantiate(templateGo, parObj ? parObj : templateGo.Parent) : null;

    public static void Destroy(GameObject? go) => go?.Destroy();
}
