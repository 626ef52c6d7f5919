using Engine;

namespace Game.Common;

public partial class GameObjectWrapper
{
    /// <summary>The node's own switch.</summary>
    public bool GetActive() => GameObject && GameObject.Active;

    public bool IsActive() => GetActive();

    /// <summary>The node, while it lives.</summary>
    public GameObject? Transform => GameObject ? GameObject : null;

    /// <summary>0 for a node that is gone.</summary>
    public int GetInstanceID() => GameObject ? GameObject.GetInstanceID() : 0;

    /// <summary>Its name and its parent's, in one word.</summary>
    public string GetNameMark() => Name + GetParent()?.Name;

    public string GetLayer() => GameObject ? GameObject.Layer : "";

    public virtual void SetLayer(string layer)
    {
        if (GameObject)
            GameObject.Layer = layer;
    }

    /// <summary>Null at the top of the tree.</summary>
    public GameObject? GetParent() => GameObject && GameObject.Parent != Root.Node ? GameObject.Parent : null;

    public int GetChildCount() => GameObject ? GameObject.Children.Count : 0;

    /// <summary>Moves the node below another one. It stays where it is seen, or else goes to the other one's middle.</summary>
    public void SetParent(GameObject? parent, bool worldPositionStays)
    {
        if (!GameObject)
            return;
        GameObject.SetParent(parent, worldPositionStays);
        if (!worldPositionStays)
        {
            GameObject.Position = default;
            GameObject.Rotation = 0;
        }
    }

    public void SetParent(Node? parent, bool worldPositionStays) => SetParent(parent?.Transform, worldPositionStays);

    /// <summary>Takes a node in and puts it as told; without a scale in its plain size.</summary>
    public void AttachChild(GameObject? child, Vector2 position = default, float rotation = 0, Vector2? scale = null)
    {
        if (!GameObject || !child)
            return;
        child.SetParent(GameObject);
        child.Position = position;
        child.Rotation = rotation;
        child.Scale = scale ?? Vector2.One;
    }

    /// <summary>Moves a node to the top of the tree; it stays where it is seen.</summary>
    public void DetachChild(GameObject? child)
    {
        if (GameObject && child)
            child.SetParent(null, keepPlace: true);
    }

    /// <summary>The same for a wrapped node, which keeps its size when the given one has a side of 0 or less.</summary>
    public void AttachChild(GameObjectWrapper? child, Vector2 position = default, float rotation = 0, Vector2? scale = null)
    {
        if (!GameObject)
            return;
        if (child is null)
        {
            Log.Error($"There is no child to attach to {Name}");
            return;
        }
        child.SetParent(GameObject, false);
        child.SetPosition(position, Space.Self);
        child.SetRotation(rotation, Space.Self);
        child.SetScale(scale ?? Vector2.One, Space.Self);
    }

    public void DetachChild(GameObjectWrapper? child) => DetachChild(child?.Transform);
}
