using Engine.Drawing;

namespace Engine.Animation;

/// <summary>One value of one part: its goal in the clips, and its present place on the smooth way there.</summary>
internal sealed class CharacterSlot(Bone bone, ClipValue value)
{
    private Vector4 target;
    private Vector4 shown;
    private Vector4 speed;

    // What is left of the motion before: how far the part is from its goal because of it, and how fast that changes.
    private Vector4 behind;
    private Vector4 behindSpeed;
    private Sprite? sprite;
    private bool isShown;

    public Bone Bone => bone;

    public ClipValue Value => value;

    /// <summary>Starts a frame from the part at rest.</summary>
    public void Rest()
    {
        target = value switch
        {
            ClipValue.Scale or ClipValue.Alpha => Vector4.One,
            ClipValue.Active when !bone.Hidden => Vector4.One,
            _ => Vector4.Zero,
        };
        sprite = null;
    }

    /// <summary>Takes over what a track says; later tracks cover earlier ones.</summary>
    public void Take(ClipTrack track, float time)
    {
        var now = track.At(time);
        if (value != ClipValue.Sprite)
            target = now;
        else if (track.Sprites[(int)now.X] is { } found)
            sprite = found;
    }

    /// <summary>After a change of clips the part keeps its place and its speed, and both fade into the new motion.</summary>
    public void BeginMix()
    {
        if (isShown)
        {
            behind = shown - target;
            behindSpeed = speed;
        }
    }

    public void Show(float dt, float mixTime, Character owner)
    {
        switch (value)
        {
            case ClipValue.Sprite:
                bone.Worn = owner.Dressed(sprite ?? bone.Sprite);
                return;
            case ClipValue.Active:
                bone.Node.Active = target.X > 0;
                return;
        }
        if (mixTime <= 0 || behind.LengthSquared() + behindSpeed.LengthSquared() < 1e-8f)
        {
            behind = Vector4.Zero;
            behindSpeed = Vector4.Zero;
        }
        else
            // With this pull, a few hundredths are left after the mix time.
            Fade(dt, 5 / mixTime);
        var before = shown;
        shown = target + behind;
        speed = isShown && dt > 0 ? (shown - before) / dt : Vector4.Zero;
        isShown = true;
        switch (value)
        {
            case ClipValue.At:
                bone.Node.Anchored = bone.Rest + new Vector2(shown.X, shown.Y);
                break;
            case ClipValue.Scale:
                bone.Node.Scale = new Vector2(shown.X, shown.Y);
                break;
            case ClipValue.Rotation:
                bone.Node.Rotation = shown.X;
                break;
            case ClipValue.Alpha:
                bone.Alpha = shown.X;
                break;
        }
    }

    /// <summary>A spring that neither swings over nor lags, at any length of frame.</summary>
    private void Fade(float dt, float pull)
    {
        var shrink = MathF.Exp(-pull * dt);
        var push = behindSpeed + behind * pull;
        behind = (behind + push * dt) * shrink;
        behindSpeed = (behindSpeed - push * (pull * dt)) * shrink;
    }
}
