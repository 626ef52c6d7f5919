using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Makes the font of a label smaller until the text fits its height: by whole sizes, between two limits, while its window
/// settles.
/// </summary>
public sealed class BMFontScale : Component
{
    private const float SettleSeconds = 3;

    private Label? label;
    private float ownSize;
    private float age;

    public int min_size { get; set; } = 10;

    public int max_size { get; set; } = 40;

    protected override void Update(float dt)
    {
        if (age > SettleSeconds)
            return;
        age += dt;
        if (label is null)
        {
            label = Node.Get<Label>();
            if (label is null)
                return;
            ownSize = label.FontSize > 0 ? label.FontSize : TextStyle.Get(label.Style).Size;
            label.BestFit = false;
            if (label.Key.Length == 0)
                label.Key = label.Text.Trim();
        }
        var least = Math.Max(min_size, 1);
        label.FontSize = Math.Max(Math.Min(max_size, ownSize), least);
        while (label.FontSize > least && label.Measure(Node.Size.X).Y > Node.Size.Y)
            label.FontSize--;
    }
}
