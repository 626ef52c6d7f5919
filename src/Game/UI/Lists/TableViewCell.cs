using Engine;

namespace Game.UI;

/// <summary>One row or column of a <see cref="TableView"/>.</summary>
public partial class TableViewCell : Component
{
    /// <summary>Called once by the data source when it has made the cell; not on the copy that moves to another place.</summary>
    public virtual void OnCreated() { }

    /// <summary>Called on the copy as it starts to move, so that it can count its rank up or down on the way.</summary>
    public virtual void OnUpdate(int startIndex, int targetIndex, float duration) { }

    /// <summary>Called on the cell at the new place when the copy has arrived.</summary>
    public virtual void ShowComplete() { }
}
