namespace Engine.UI;

/// <summary>Layers of a camera, back to front.</summary>
public enum SortingLayer
{
    /// <summary>Everything except tutorials.</summary>
    Default,

    /// <summary>Tutorials, over everything else.</summary>
    Guide,
}
