using Engine;
using Game.Common;

namespace Game.UI;

/// <summary>Shows one entry of a <see cref="UIList{T1, T2}"/> after another.</summary>
public abstract class UIListItem<T>
{
    protected UIGameObjectWrapper _go { get; private set; } = null!;

    /// <summary>Whatever the list was given for its items.</summary>
    protected object? _context { get; private set; }

    /// <summary>The entry that it shows now.</summary>
    protected int _index { get; private set; }

    public GameObject GetGameObject() => _go.GameObject!;

    public void Init(GameObject go, object? context)
    {
        _go = new UIGameObjectWrapper(go);
        _context = context;
        go.Active = true;
        InitUI(_go);
    }

    /// <summary>Ignored unless greater than 0.</summary>
    public void SetScale(float scale)
    {
        if (scale > 0)
            GetGameObject().Scale = new Vector2(scale);
    }

    public void SetParent(GameObject parent) => GetGameObject().SetParent(parent);

    public void SetActive(bool active) => GetGameObject().Active = active;

    public void SetIndex(int index) => _index = index;

    public void ReUse(T data) => OnBindData(data);

    public void SetSelected(bool selected) => OnSelected(selected);

    public void DistancePercentFromViewCenter(float percent) => OnDistancePercentFromViewCenter(percent);

    public void Dispose() => OnDispose();

    public void Release()
    {
        Dispose();
        GetGameObject().Destroy();
    }

    /// <summary>Finds its nodes; once.</summary>
    protected abstract void InitUI(UIGameObjectWrapper go);

    /// <summary>Called when the item is taken from its entry.</summary>
    protected abstract void OnDispose();

    protected abstract void OnBindData(T data);

    protected abstract void OnSelected(bool selected);

    /// <summary>1 in the middle of the view, 0.75 at its edges.</summary>
    protected virtual void OnDistancePercentFromViewCenter(float percent) { }
}
