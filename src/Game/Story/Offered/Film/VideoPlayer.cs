using System.Collections;
using System.Text.Json;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Sdk.Core;

namespace Game.Story;

/// <summary>Plays a film of still pictures: the camera drifts over each, and it fades into the next.</summary>
public sealed class VideoPlayer : Component
{
    private const float FadeSeconds = 0.8f;

    private List<Shot> shots = [];
    private Routine? playing;

    public event Action? Prepared;
    public event Action? Started;
    public event Action? EndReached;

    public event Action<string>? Failed;

    /// <summary>The file that lists the shots.</summary>
    public string Clip { get; set; } = "";

    public string Music { get; set; } = "";

    /// <summary>The node that the pictures fill.</summary>
    public GameObject? Target { get; set; }

    public bool IsPlaying => playing is { IsDone: false };

    /// <summary>Pictures shown so far.</summary>
    public int Frame { get; private set; }

    public void Prepare()
    {
        try
        {
            using var file = RowReader.Parse(Resources.Load<string>(Clip) ?? "[]");
            shots = RowReader.Read<Shot>(file.RootElement);
        }
        catch (JsonException)
        {
            shots = [];
        }
        if (!shots.TrueForAll(static shot => shot is { Zoom.Count: 2, Toward.Count: 2 } && Resources.Has<Sprite>(shot.Picture)))
            shots = [];
        if (shots.Count > 0)
            Prepared?.Invoke();
    }

    /// <summary>Starts in the next frame. If the film cannot be shown, <see cref="Failed"/> is raised then.</summary>
    public void Play()
    {
        Stop();
        playing = StartRoutine(Run());
    }

    public void Stop()
    {
        playing?.Stop();
        playing = null;
        Frame = 0;
        Target?.DestroyChildren();
        foreach (var shot in shots)
            Sprites.Get(shot.Picture).Release();
    }

    private IEnumerator Run()
    {
        yield return null;
        if (shots.Count == 0 || !Target)
        {
            Failed?.Invoke($"The film '{Clip}' cannot be shown");
            yield break;
        }
        if (Music.Length > 0)
            AudioManager.Instance.PlayMusic(Music, loop: true);
        Started?.Invoke();
        foreach (var shot in shots)
        {
            var under = Target.Children.LastOrDefault();
            var picture = new GameObject("Shot", Target)
            {
                Pivot = new Vector2(shot.Toward[0], shot.Toward[1]),
                Scale = new Vector2(shot.Zoom[0]),
            };
            picture.Stretch();
            var image = picture.Add<Image>();
            image.Sprite = Sprites.Get(shot.Picture);
            image.Alpha = 0;
            image.ColorTo(Color.White, FadeSeconds).OnComplete(() => under?.Destroy());
            picture.ScaleTo(shot.Zoom[1], shot.Seconds + FadeSeconds).SetEase(Ease.Linear);
            Frame++;
            if (Frame < shots.Count)
                Sprites.Get(shots[Frame].Picture).Preload();
            yield return Wait.Seconds(shot.Seconds);
        }
        EndReached?.Invoke();
    }

    private sealed class Shot
    {
        public string Picture = "";
        public float Seconds = 1;

        /// <summary>The scale at the shot's beginning and at its end.</summary>
        public List<float> Zoom = [1, 1];

        /// <summary>The point that stays in its place, as shares of the picture from the lower left.</summary>
        public List<float> Toward = [0.5f, 0.5f];
    }
}
