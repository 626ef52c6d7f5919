using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>Fills its node's slider at an even pace. Left alone, it creeps to the end in 100 seconds.</summary>
public sealed class SliderProgressAnimation : Component
{
    private float currentValue;
    private float _endValue = 1;
    private float velocity = 0.01f;

    /// <summary>Moves the bar only forwards.</summary>
    public void Play(float startValue, float endValue, float time)
    {
        currentValue = startValue;
        _endValue = endValue;
        velocity = (endValue - startValue) / time;
    }

    protected override void Update(float dt)
    {
        if (currentValue >= _endValue || dt <= 0)
            return;
        currentValue = Math.Min(currentValue + velocity * dt, _endValue);
        Get<Slider>()?.SetSilently(currentValue);
    }
}
