using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>Counts the number on its node's label up or down.</summary>
public sealed partial class UITweenNumber : Component
{
    private static int sound = -1;
    private static UITweenNumber? sounding;

    private string format = "{0}";
    private Label label = null!;
    private Action<int>? onShow;
    private Action? onComplete;
    private Tween? running;

    /// <summary>The number that the label shows; of "12/30" the first.</summary>
    public int current =>
        int.TryParse(label.Text.Split('/')[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public bool IsCounting => running is { IsActive: true };

    /// <summary>
    /// Counts from the number shown now, or from a given one. A new count replaces a running one and its callback. A format like
    /// "+{0}" stays until another is given.
    /// </summary>
    public static UITweenNumber Create(
        Label label,
        int to,
        float duration = 0.3f,
        Action? onComplete = null,
        int? from = null,
        string? format = null,
        Action<int>? onShow = null,
        Ease ease = Ease.Linear
    )
    {
        var counter = label.Node.GetOrAdd<UITweenNumber>();
        counter.label = label;
        counter.format = format ?? counter.format;
        counter.onShow = onShow;
        counter.onComplete = onComplete;
        counter.Play(from ?? counter.current, to, duration, ease);
        return counter;
    }

    /// <summary>
    /// Lets coins tick while this counter runs. All counters share one sound, which ends with the last counter that asked for it.
    /// </summary>
    public UITweenNumber WithSound()
    {
        // One that has nothing to count has ended already, and would never end the sound of another.
        if (!IsCounting)
            return this;
        if (sound < 0)
            sound = AudioManager.Instance.PlaySound("Solitaire_coinChangeScroll", true);
        sounding = this;
        return this;
    }

    /// <summary>Stops where it is.</summary>
    public void Kill()
    {
        running?.Kill();
        running = null;
        StopSound();
    }

    protected override void OnDestroy() => Kill();

    private void Play(int from, int to, float duration, Ease ease)
    {
        running?.Kill();
        if (duration <= 0 || from == to)
        {
            End(to);
            return;
        }
        Show(from);
        running = Tweens
            .Number(0, 1, duration, share => Show((int)(from + ((double)to - from) * share)), Node)
            .SetEase(ease)
            .OnComplete(() => End(to));
    }

    private void End(int value)
    {
        Show(value);
        StopSound();
        Once.Run(ref onComplete);
    }

    private void Show(int value)
    {
        try
        {
            label.Text = string.Format(CultureInfo.InvariantCulture, format, value);
        }
        catch (FormatException)
        {
            label.Text = value.ToString(CultureInfo.InvariantCulture);
        }
        onShow?.Invoke(value);
    }

    private void StopSound()
    {
        if (sounding != this)
            return;
        AudioManager.Instance.StopSoundById(sound);
        sound = -1;
        sounding = null;
    }
}
