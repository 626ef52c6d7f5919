namespace Game.Debug;

/// <summary>Draws the nodes of one kind of value. It keeps nothing about them: one serves all.</summary>
public abstract class VisualizerBase
{
    public virtual bool HasCustomCreator(Type type, IMark? mark) => false;

    public virtual object CustomCreateInstance(Type type, IMark? mark) => throw new NotImplementedException();

    public virtual string? GetLabelPostfix(Inspector inspector, object? data, Type? type) => null;

    /// <summary>Draws the node's own row; true when it replaced the value.</summary>
    public virtual bool InspectSelf(Inspector inspector, string name, ref object? data, Type? type)
    {
        Gui.Current.FlexibleSpace();
        return false;
    }

    public virtual bool HasChildren() => false;

    /// <summary>The children stand below the row without a foldout.</summary>
    public virtual bool AlwaysShowChildren() => false;

    /// <summary>Draws each child through the inspector; true when the value or something in it was changed.</summary>
    public virtual bool InspectChildren(Inspector inspector, string path, ref object data, Type type) => false;

    protected static bool ApplyValueIfNotEqual<T>(ref T data, T income)
    {
        var differs = !Equals(data, income);
        data = income;
        return differs;
    }

    /// <summary>Shows a row that cannot be edited.</summary>
    protected static bool Tell(string text)
    {
        GUITools.LabelField(text);
        return false;
    }
}
