using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;

namespace Game.Cards.Level;

/// <summary>
/// Light, dust, sounds and things that fly over the cards, each with a delay. Those still waiting end with the window, or when the
/// player takes back the action that they belong to.
/// </summary>
internal sealed class LevelEffects(GameObject window)
{
    private const string Trees = "UI/CardPassUI/CardPassEffects/";

    private CardLevel? level;

    /// <summary>The node above all cards.</summary>
    public GameObject Root { get; } = window.Find("JackPotFlyParent")!;

    /// <summary>Takes one of the short trees of light and dust from the pool.</summary>
    public static GameObject? Take(string name, GameObject parent) => Pool.Take(Trees + name, parent);

    /// <summary>The player taps during an animation: each tap makes it faster, up to a limit.</summary>
    public static void HurryOn() => Time.Scale = Math.Min(Time.Scale * LevelFeel.Hurry, LevelFeel.HurryMost);

    /// <summary>What comes now has its usual pace again.</summary>
    public static void EndHurry() => Time.Scale = 1;

    public void Open(CardLevel played) => level = played;

    public void After(float seconds, Action action) => Tweens.Delay(Math.Max(seconds, 0), action, window);

    /// <summary>Tells from now on whether the last action still stands, or was taken back.</summary>
    public Func<bool> WhileItStands()
    {
        var action = level?.LastAction;
        return () => action is not { } number || level!.Stands(number);
    }

    /// <summary>Does something later, unless the last action has been taken back by then.</summary>
    public void Adorn(float after, Action action)
    {
        var isWanted = WhileItStands();
        After(after, () =>
        {
            if (isWanted())
                action();
        });
    }

    public void Play(string sound, float after = 0)
    {
        if (after <= 0)
            AudioManager.Instance.PlaySound(sound);
        else
            Adorn(after, () => AudioManager.Instance.PlaySound(sound));
    }

    /// <summary>Lets the next music rise under the last chord of a sound that has begun just now.</summary>
    public void PlayUnderEnd(string sound, string next)
    {
        var audio = AudioManager.Instance;
        if (audio.GetSoundAudio(sound)?.Seconds < LevelFeel.ChordFades)
            After(0.1f, () => PlayUnderEnd(sound, next));
        // The next level may have begun its own.
        else if (audio.GetMusicAudio(audio.LoopingMusic) is null)
            audio.PlayMusic(next, loop: true);
    }

    /// <summary>Shows an effect for a while at a place on the canvas.</summary>
    public void Burst(string name, Vector2 at, float after = 0, float lasts = 1.4f)
    {
        if (after > 0)
        {
            Adorn(after, () => Burst(name, at, 0, lasts));
            return;
        }
        if (Take(name, Root) is not { } effect)
            return;
        effect.CanvasPosition = at;
        // Not tied to this window: the effect returns to the pool however the level is closed.
        Tweens.Delay(lasts, () => Pool.Give(effect));
    }

    /// <summary>Lets a picture fly from one place to another, turning.</summary>
    public void Throw(string sprite, Vector2 from, Vector2 to, float after, float seconds, float spin, float size = 84)
    {
        if (Take("Thing", Root) is not { } thing)
            return;
        thing.Get<Image>()!.Show(sprite);
        thing.Size = new Vector2(size);
        thing.Scale = Vector2.Zero;
        thing.CanvasPosition = from;
        var top = (from + to) / 2 + new Vector2(0, 130);
        var isWanted = WhileItStands();
        Tweens
            .Number(0, 1, seconds, share =>
            {
                thing.CanvasPosition = Curve.Bend(from, top, to, share);
                thing.Rotation = spin * share;
                thing.Scale = new Vector2(isWanted() ? Math.Min(1, share * 6) : 0);
            })
            .SetEase(Ease.InOutSine)
            .SetDelay(after)
            .OnComplete(() =>
            {
                thing.Rotation = 0;
                Pool.Give(thing);
            });
    }

    /// <summary>A jagged flash between two places that jumps about for a moment, while it is wanted.</summary>
    public void Bolt(Vector2 from, Vector2 to, float seconds, Func<bool> isWanted)
    {
        if (Take("Bolt", Root) is not { } bolt)
            return;
        var line = bolt.Get<Polyline>()!;
        var jump = 0f;
        Tweens
            .Number(0, 1, seconds, share =>
            {
                line.Alpha = isWanted() ? Math.Min(1, (1 - share) * 3) : 0;
                if (share < jump)
                    return;
                jump = share + 0.055f / seconds;
                line.Points.Clear();
                var across = Vector2.Normalize(new Vector2(to.Y - from.Y, from.X - to.X));
                for (var i = 0; i <= 7; i++)
                {
                    var aside = i is 0 or 7 ? 0 : Host.Random.NextSingle() * 56 - 28;
                    line.Points.Add(bolt.FromCanvas(Vector2.Lerp(from, to, i / 7f) + across * aside));
                }
                line.Redraw();
            })
            .SetEase(Ease.Linear)
            .OnComplete(() => Pool.Give(bolt));
    }

    /// <summary>Springs to a size from a multiple of it; what shrinks to nothing is switched off.</summary>
    public static void Spring(GameObject node, float to, float from)
    {
        if (to == 0 && !node.Active)
            return;
        node.KillTweens();
        if (to == 0)
        {
            node.ScaleTo(0, 0.2f).SetEase(Ease.InQuad).OnComplete(() => node.Active = false);
            return;
        }
        node.Active = true;
        node.Scale = new Vector2(to * from);
        node.ScaleTo(to, 0.3f).SetEase(Ease.OutBack);
    }
}
