using Engine;
using Engine.UI;

namespace Game.Debug;

/// <summary>Lines for developers in a corner of the screen, written anew twice a second while they are shown.</summary>
public abstract class Readout(TextAlign corner) : Component
{
    private const float Every = 0.5f;

    private Label text = null!;
    private float age;

    protected virtual bool IsWanted => ShowFPS.IsShown;

    protected abstract string Read();

    protected override void Awake()
    {
        text = new GameObject(GetType().Name, Node).Add<Label>();
        text.Style = "number";
        text.FontSize = 16;
        text.Align = corner;
        text.Enabled = false;
        text.Node.Add<Canvas>().Layer = SortingLayer.Guide;
        text.Node.Stretch(12);
        Node.Stretch();
    }

    protected override void Update(float dt)
    {
        // A readout that was hidden is written at once when it appears.
        age = text.Enabled ? age + Time.RealDelta : Every;
        text.Enabled = IsWanted;
        if (text.Enabled && age >= Every)
        {
            text.Text = Read();
            age = 0;
        }
    }
}
