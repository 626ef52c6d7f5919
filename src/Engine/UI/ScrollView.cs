namespace Engine.UI;

/// <summary>Moves a content larger than its own rectangle: by drag, flick and wheel.</summary>
public sealed class ScrollView : Component
{
    /// <summary>The content moved, also when code moves it.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>What is moved.</summary>
    public GameObject? Content { get; set; }

    /// <summary>Scrolls sideways.</summary>
    public bool Horizontal { get; set; }

    /// <summary>Scrolls up and down.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>Goes on for a while after a flick.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Reacts to the player.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Place as shares: x from the left, y from the foot (1 is the top).</summary>
    public Vector2 Normalised { get; set; }

    /// <summary>Ends a running motion.</summary>
    public void Halt() => Changed?.Invoke(Normalised);

    /// <summary>Moves softly until the node is in the middle, as far as the content allows.</summary>
    public void ShowNode(GameObject node, float seconds = 0.3f) { }
}
