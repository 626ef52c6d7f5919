/*
 * Binds one clip track to the node and component it changes, then poses them for a given time. The
 * constructor looks both up once, and each Write samples the track and sets the one property that
 * its ClipValue names. A path that finds no node is logged, and Write then does nothing.
 */
using Engine.UI;

namespace Engine.Animation;

/// <summary>Where one track of a clip writes to.</summary>
internal readonly struct ClipTarget
{
    private readonly ClipTrack track;
    private readonly GameObject? node;
    private readonly Component? part;

    public ClipTarget(ClipTrack track, GameObject top, string clip)
    {
        this.track = track;
        node = top.TryFind(track.Path);
        if (node is null)
        {
            Log.Warning($"Clip '{clip}' on '{top.PathInTree}' has no node '{track.Path}'");
            return;
        }
        // Alpha adds a Group where none exists; the other kinds leave part null if the component
        // is missing, and Write skips them.
        part = track.Value switch
        {
            ClipValue.Alpha => node.GetOrAdd<Group>(),
            ClipValue.Color => node.Get<Graphic>(),
            ClipValue.Sprite or ClipValue.Fill or ClipValue.Lean => node.Get<Image>(),
            _ => null,
        };
    }

    public void Write(float time)
    {
        if (!node)
            return;
        var value = track.At(time);
        switch (track.Value)
        {
            case ClipValue.At:
                node.Anchored = new Vector2(value.X, value.Y);
                break;
            case ClipValue.Scale:
                node.Scale = new Vector2(value.X, value.Y);
                break;
            case ClipValue.Rotation:
                node.Rotation = value.X;
                break;
            case ClipValue.Size:
                node.Size = new Vector2(value.X, value.Y);
                break;
            case ClipValue.Active:
                node.Active = value.X > 0;
                break;
            // The cast holds because the constructor got or added a Group for every Alpha track
            // whose node was found.
            case ClipValue.Alpha:
                ((Group)part!).Alpha = value.X;
                break;
            case ClipValue.Color:
                if (part is Graphic graphic)
                    graphic.Color = ToColor(value);
                break;
            case ClipValue.Fill:
                if (part is Image filled)
                    filled.Fill = value.X;
                break;
            case ClipValue.Lean:
                if (part is Image leaning)
                    leaning.Lean = value.X;
                break;
            case ClipValue.Sprite:
                // X is an index into Sprites. Sprite tracks step from key to key, so it is never a
                // blend of two numbers. A null entry keeps the present picture.
                if (part is Image image && track.Sprites[(int)value.X] is { } sprite)
                    image.Sprite = sprite;
                break;
        }
    }

    /// <summary>
    /// Channels run from 0 to 255, and the casts cut off fractions: a blended 127.9 becomes 127.
    /// </summary>
    public static Color ToColor(Vector4 value) => new((byte)value.X, (byte)value.Y, (byte)value.Z, (byte)value.W);
}
