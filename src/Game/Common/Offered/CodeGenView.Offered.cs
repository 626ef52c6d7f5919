using Engine;
using Engine.UI;

namespace Game.Common;

public abstract partial class CodeGenView
{
    public GameObject gameObject => transform;

    public GameObject RectTransform => transform;

    /// <summary>The tree's own picture, if it has one.</summary>
    public Image? Image => transform.Get<Image>();

    /// <summary>Null in a window whose order is that of the stack.</summary>
    public Canvas? Canvas => transform.Get<Canvas>();
}
