using Engine;

namespace Game.Common;

/// <summary>Stands for a node that may be gone by now: then it answers neutral values and changes nothing.</summary>
public class GameObjectWrapper
{
    public GameObjectWrapper(GameObject? gameObject)
    {
        GameObject = gameObject;
        if (gameObject is null) Log.Error("GameObjectWrapper: gameObject is null");
    }

    /// <summary>The node itself, whether it still lives or not.</summary>
    public GameObject? GameObject { get; }

    public string? Name
    {
        get => GameObject ? GameObject.Name : null;
        set { if (GameObject) GameObject.Name = value ?? ""; }
    }

    /// <summary>The node's own switch.</summary>
    public bool GetActive() => GameObject && GameObject.Active;

    public void SetActive(bool active)
    {
        if (GameObject) GameObject.Active = active;
    }

    public Vector2 GetPosition(Space relativeTo) =>
        !GameObject ? default : relativeTo == Space.World ? GameObject.WorldPosition : GameObject.Position;

    public void SetPosition(Vector2 position, Space relativeTo)
    {
        if (!GameObject) return;
        if (relativeTo == Space.World) GameObject.WorldPosition = position;
        else GameObject.Position = position;
    }

    /// <summary>Scales evenly; 0 and less change nothing.</summary>
    public void SetScale(float scale)
    {
        if (GameObject && scale > 0) GameObject.Scale = new Vector2(scale);
    }

    /// <summary>Moves the node below another one, into its middle, or to where it is seen now.</summary>
    public void SetParent(GameObject? parent, bool worldPositionStays)
    {
        if (!GameObject) return;
        GameObject.SetParent(parent, worldPositionStays);
        if (!worldPositionStays) (GameObject.Position, GameObject.Rotation) = (default, 0);
    }
}
