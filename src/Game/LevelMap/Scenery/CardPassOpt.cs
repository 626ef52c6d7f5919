/*
 * Gives a button to each level near the visible part of the road and takes it back when the level
 * leaves. A button is either in mShowCells, under its level's index, or in mCellsPool. The
 * constructor already places buttons, so the road must be built before.
 */
using Engine;
using Engine.Animation;

namespace Game.LevelMap;

/// <summary>Moves a few buttons between the places of all levels, as those come into sight.</summary>
public sealed partial class CardPassOpt
{
    private const float Margin = 100;

    private readonly Dictionary<int, GameObject> mShowCells = [];
    private readonly Stack<GameObject> mCellsPool = [];
    private readonly CoastRoad road;
    private readonly Action<GameObject, int> fill;

    /// <param name="fill">Sets a button up for the level with this index.</param>
    public CardPassOpt(CoastRoad road, Action<GameObject, int> fill)
    {
        this.road = road;
        this.fill = fill;
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        var mounts = road.Levels.Children;
        // With 0 to 1600 in sight, a level at -99 has a button and one at -100 has none.
        bool IsNear(int index) =>
            mounts[index].Position.X > road.InSight.Left - Margin && mounts[index].Position.X < road.InSight.Right + Margin;
        // A dictionary may lose entries while its keys are read.
        foreach (var index in mShowCells.Keys)
            if (!IsNear(index))
                TakeBack(index);
        // Runs after the far buttons are back in the pool, so those are used before new ones are
        // made.
        for (var index = 0; index < mounts.Count; index++)
        {
            var isNear = IsNear(index);
            mounts[index].Active = isNear;
            if (!isNear || mShowCells.ContainsKey(index))
                continue;
            if (!mCellsPool.TryPop(out var cell))
                cell = GameObject.Instantiate(Resources.Load<GameObject>("UI/CardPassMapUI/Prefabs/LevelButton")!, mounts[index]);
            mShowCells[index] = cell;
            cell.SetParent(mounts[index]);
            cell.Name = "Button";
            cell.Position = Vector2.Zero;
            cell.Active = true;
            // A button from the pool still looks as its last level left it, so fill must set all
            // that differs between levels.
            fill(cell, index);
        }
    }

    private void TakeBack(int index)
    {
        var cell = mShowCells[index];
        // Ends running motions, so that none goes on after the button has moved to another level.
        cell.KillTweens(complete: true, below: true);
        cell.Active = false;
        road.Levels.Children[index].Active = false;
        mCellsPool.Push(cell);
        mShowCells.Remove(index);
    }
}
