namespace Game.LevelMap;

public sealed partial class CardPassOpt
{
    /// <summary>The level in the middle of those that have a button. Another one is brought into sight, all buttons anew.</summary>
    public int curIndex
    {
        get => mShowCells.Count == 0 ? 0 : (mShowCells.Keys.Min() + mShowCells.Keys.Max()) / 2;
        set
        {
            foreach (var index in mShowCells.Keys)
                TakeBack(index);
            road.ScrollTo(road.Levels.Children[Math.Clamp(value, 0, road.Levels.Children.Count - 1)]);
            UpdatePosition();
        }
    }

    /// <summary>How far the road is scrolled, from 0 to 1.</summary>
    public float deltaX => road.Share;

    /// <summary>Takes all buttons off the road.</summary>
    public void Clear()
    {
        foreach (var cell in mShowCells.Values.Concat(mCellsPool))
            cell.Destroy();
        mShowCells.Clear();
        mCellsPool.Clear();
    }
}
