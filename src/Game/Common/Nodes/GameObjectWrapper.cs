using Engine;

namespace Game.Common;

/// <summary>Wraps a node that may have been destroyed: then it returns neutral values and changes nothing.</summary>
public partial class GameObjectWrapper
{
    public GameObjectWrapper(GameObject? gameObject)
    {
        GameObject = gameObject;
        if (gameObject is null)
            Log.Error("GameObjectWrapper: gameObject is null");
    }

    /// <summary>The node itself, whether it still lives or not.</summary>
    public GameObject? GameObject { get; }

    public string? Name
    {
        get => GameObject ? GameObject.Name : null;
        set
        {
            if (GameObject)
                GameObject.Name = value ?? "";
        }
    }

    public void SetActive(bool active)
    {
        if (GameObject)
            GameObject.Active = active;
    }
}
