using Engine;

namespace Game.UI;

/// <summary>One row or column of a <see cref="TableView"/>.</summary>
public class TableViewCell : Component
{
    /// <summary>The data source calls it once, when it has made the cell; the list does for the copy that travels.</summary>
    public virtual void OnCreated() { }

    /// <summary>This copy of a cell sets out for another place, and can count its rank on the way.</summary>
    public virtual void OnUpdate(int startIndex, int targetIndex, float duration) { }

    /// <summary>A moved cell has arrived here.</summary>
    public virtual void ShowComplete() { }
}
