using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>A bar, a <see cref="Slider"/> or a filled image, with "12/30" on it.</summary>
public sealed partial class UIProgress : UIGameObjectWrapper
{
    private readonly Image? imgFill;
    private readonly Slider? slider;
    private readonly Label? textFill;
    private int _max = 1;
    private double _current;
    private string _textFormat = "{0}/{1}";
    private Tween? running;

    public UIProgress(GameObject? go, string imgOrSliderKey, string txtKey)
        : base(go)
    {
        slider = TryGetItem<Slider>(imgOrSliderKey);
        if (slider is null)
            imgFill = GetItem<Image>(imgOrSliderKey);
        else
        {
            slider.Min = 0;
            slider.Max = 1;
        }
        textFill = GetItem<Label>(txtKey);
    }

    /// <summary>The share that is filled.</summary>
    public double GetProgress() => Math.Min(_current / _max, 1);

    /// <summary>
    /// Shows a value of a whole. The format has the value as {0} and the whole as {1}; without one the table of texts says it.
    /// </summary>
    public void SetData(int current, int max, string? textFormat = null)
    {
        _textFormat = textFormat ?? Label.Translate("UI_progress");
        _max = AtLeastOne(max);
        SetCurrent(current);
    }

    public void SetCurrent(int current) => _SetCurrent(current);

    public void SetMax(int max)
    {
        _max = AtLeastOne(max);
        _SetCurrent(_current);
    }

    /// <summary>Runs to a value; a new run takes the place of the old one and its callback.</summary>
    public void AnimateTo(int value, float duration, Action? onFinish = null)
    {
        running?.Kill();
        // On the bar's own node, so that a motion of the whole does not end it.
        var bar = slider?.Node ?? imgFill?.Node;
        var from = _current;
        running = Tweens
            .Number(0, 1, duration, share => _SetCurrent(from + (value - from) * share), bar)
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                SetCurrent(value);
                onFinish?.Invoke();
            });
        if (duration <= 0)
            running.Complete();
    }

    /// <summary>Stops and writes something else on the bar.</summary>
    public void ForceSetText(string text)
    {
        running?.Kill();
        if (textFill is not null)
            textFill.Text = text;
    }

    private void _SetCurrent(double current)
    {
        _current = Math.Clamp(current, 0, _max);
        if (slider is not null)
            slider.SetSilently((float)GetProgress());
        if (imgFill is not null)
            imgFill.Fill = (float)GetProgress();
        if (textFill is not null)
            textFill.Text = string.Format(CultureInfo.InvariantCulture, _textFormat, (int)_current, _max);
    }

    private static int AtLeastOne(int max)
    {
        if (max < 1)
            Log.Warning($"A bar cannot end at {max}");
        return Math.Max(max, 1);
    }
}
