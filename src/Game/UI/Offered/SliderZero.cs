using Engine;
using Engine.UI;
using Game.Config;

namespace Game.UI;

/// <summary>
/// Sets the bar and the label below it back when they are hidden, so that a loading bar begins at nothing next time.
/// </summary>
public sealed class SliderZero : Component
{
    protected override void OnDisable()
    {
        Node.GetBelow<Slider>().FirstOrDefault()?.Value = 0;
        Node.GetBelow<Label>().FirstOrDefault()?.Text = LocalizationManager.Say("UI_loading_progress_text", "0.0");
    }
}
