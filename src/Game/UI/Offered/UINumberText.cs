using Engine;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>A label that remembers its number, whatever words stand about it, and counts on from there.</summary>
public sealed class UINumberText : UIGameObjectWrapper
{
    private readonly Label? textFill;
    private readonly string _textFormat;
    private UITweenNumber? counter;

    /// <summary>The format has the number as {0}.</summary>
    public UINumberText(GameObject? go, string txt, string textFormat)
        : base(go)
    {
        textFill = GetItem<Label>(txt);
        _textFormat = textFormat;
    }

    public int Current { get; private set; }

    /// <summary>
    /// A new count takes the place of the old one and its callbacks. The second callback hears each number when the next one
    /// replaces it, but never 0.
    /// </summary>
    public void AnimateTo(int value, float duration, Action? onFinish = null, Action<long>? onValueChange = null)
    {
        if (textFill is null)
        {
            Current = value;
            onFinish?.Invoke();
            return;
        }
        counter = UITweenNumber.Create(textFill, value, duration, onFinish, Current, _textFormat, shown =>
        {
            if (shown != Current && Current != 0)
                onValueChange?.Invoke(Current);
            Current = shown;
        });
    }

    public bool IsAnimating() => counter is { IsCounting: true };

    public Label? GetText() => textFill;

    public void SetCurrent(int current) => AnimateTo(current, 0);
}
