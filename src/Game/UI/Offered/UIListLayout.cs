namespace Game.UI;

/// <summary>Which layout arranges the content of a <see cref="UIList{T1, T2}"/>.</summary>
public enum UIListLayout
{
    Vertical = 0,
    Horizontal = 1,
    Grid = 2,
}
