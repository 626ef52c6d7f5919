/*
 * Opens the window whose path the subclass hands to the constructor. Create loads a prefab, puts
 * it under the parent and adds the component, whose Awake connects the click.
 */
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Prompts;

/// <summary>A button that opens a like-us window.</summary>
public abstract class LikeButton(string window) : Component
{
    public void OnClick() => UIManager.Instance.OpenWindow(window, UIWindowType.Normal);

    protected static T Create<T>(string tree, GameObject parent) where T : LikeButton, new() =>
        GameObject.Instantiate(Resources.Load<GameObject>(tree)!, parent).Add<T>();

    protected override void Awake() => Node.GetOrAdd<Button>().OnClick(OnClick);
}
