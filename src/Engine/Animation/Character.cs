using Engine.Drawing;

namespace Engine.Animation;

/// <summary>A figure made of sprites whose bones are nodes: plays clips on tracks, mixes them, wears skins.</summary>
/// <remarks>Below it lies one <see cref="Bone"/>, "Figure", that carries all others. Clips find bones by name and count from
/// their rest.</remarks>
public sealed class Character : Component, IClips
{
    private static LiveList<Character> running = new();
    private readonly List<CharacterTrack> tracks = [];
    private readonly Dictionary<Clip, CharacterSlot?[]> slotsOf = [];
    private readonly List<CharacterSlot> slots = [];
    private readonly List<(Bone Bone, BoneSwing Swing)> swings = [];
    private readonly List<Bone> bones = [];
    private readonly Dictionary<Sprite, Sprite> dressed = [];
    private readonly HashSet<string> missing = [];
    private IReadOnlyList<Clip> clips = [];
    private Color tint = Color.White;
    private string skin = "";
    private bool mirrored;
    private bool hasNewClip;

    IReadOnlyList<Clip> IClips.Clips
    {
        get => clips;
        set => clips = value;
    }

    /// <summary>Colour over all sprites.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            tint = value;
            foreach (var bone in bones)
                bone.Color = value;
        }
    }

    /// <summary>Looks the other way.</summary>
    public bool Mirrored
    {
        get => mirrored;
        set
        {
            mirrored = value;
            Mirror();
        }
    }

    /// <summary>Seconds in which one clip passes into the next.</summary>
    public float MixTime { get; set; } = 0.2f;

    /// <summary>Speed of all clips.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Name of the skin: a sprite folder that replaces the parts it has.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            Dress();
        }
    }

    /// <summary>True when there is a clip of that name.</summary>
    public bool Has(string clip) => Clip.Find(clips, clip) is not null;

    /// <summary>The clip that a track plays or holds; "" for none.</summary>
    public string Current(int track = 0) => tracks.ElementAtOrDefault(track)?.Clip?.Name ?? "";

    /// <summary>
    /// Plays a clip on a track, over those below; the callback runs at the end of each loop, and soon for a missing clip. Played
    /// once, its last pose stays.
    /// </summary>
    public void Play(string clip, bool loop = true, int track = 0, Action? onLoop = null)
    {
        if (Find(clip) is { } found)
        {
            Track(track).Play(found, loop, onLoop);
            hasNewClip = true;
        }
        else if (onLoop is not null)
        {
            Animator.EndSoon(this, onLoop);
        }
    }

    /// <summary>Plays a clip again and again once the present one ends.</summary>
    public void Queue(string clip)
    {
        if (Find(clip) is not { } found)
            return;
        if (Track(0).Clip is null)
            Play(clip);
        else
            Track(0).Queue(found);
    }

    /// <summary>Empties a track.</summary>
    public void Stop(int track = 0)
    {
        if (track >= tracks.Count)
            return;
        tracks[track].Play(null, false, null);
        hasNewClip = true;
    }

    /// <inheritdoc/>
    protected override void Awake()
    {
        Node.GetBelow(bones);
        foreach (var bone in bones)
        {
            bone.Settle();
            if (bone.Swing <= 0)
                continue;
            // The slot sets the angle anew in each frame, before the swing adds its own.
            SlotFor(bone, ClipValue.Rotation);
            swings.Add((bone, new BoneSwing(bone, Node)));
        }
        Tint = tint;
        Mirror();
        Dress();
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        running.Add(this);
        foreach (var clip in clips)
            if (clip.Auto && Current(clip.Track).Length == 0)
                Play(clip.Name, clip.Loop, clip.Track);
        Pose(0);
    }

    /// <inheritdoc/>
    protected override void OnDisable() => running.Remove(this);

    internal static void RunAll()
    {
        foreach (var character in running)
            if (character.IsRunning)
                character.Run(Time.Delta * character.Speed);
    }

    internal static void Reset() => running = new();

    private void Run(float dt)
    {
        if (dt == 0 && !hasNewClip)
            return;
        for (var i = 0; i < tracks.Count; i++)
        {
            // Read first, because the end of a clip also ends its callback.
            var callback = tracks[i].OnLoop;
            var isAtEnd = tracks[i].Step(dt, out var hasNext);
            if (hasNext)
                hasNewClip = true;
            if (!isAtEnd || callback is null)
                continue;
            callback.Run(this);
            if (!this)
                return;
        }
        Pose(dt);
    }

    private void Pose(float dt)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].Rest();
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i].Clip is not { } clip)
                continue;
            var found = slotsOf[clip];
            for (var t = 0; t < found.Length; t++)
                found[t]?.Take(clip.Tracks[t], tracks[i].Time);
        }
        for (var i = 0; i < slots.Count; i++)
        {
            if (hasNewClip)
                slots[i].BeginMix();
            slots[i].Show(dt, MixTime, this);
        }
        hasNewClip = false;
        for (var i = 0; i < swings.Count; i++)
            swings[i].Bone.Node.Rotation += swings[i].Swing.Step(dt);
    }

    private CharacterTrack Track(int number)
    {
        while (tracks.Count <= number)
            tracks.Add(new CharacterTrack());
        return tracks[number];
    }

    private Clip? Find(string name)
    {
        var clip = Clip.Find(clips, name);
        if (clip is null)
        {
            if (missing.Add(name))
                Log.Warning($"'{Node.PathInTree}' has no clip '{name}'");
        }
        else if (!slotsOf.ContainsKey(clip))
        {
            slotsOf[clip] = Array.ConvertAll(clip.Tracks, track => SlotFor(track, clip.Name));
        }
        return clip;
    }

    private CharacterSlot? SlotFor(ClipTrack track, string clip)
    {
        if (Node.FindDeep(track.Path)?.Get<Bone>() is not { } bone || track.Value is ClipValue.Size or ClipValue.Color)
        {
            Log.Warning($"Clip '{clip}' on '{Node.PathInTree}' cannot move {track.Value} of '{track.Path}'");
            return null;
        }
        return SlotFor(bone, track.Value);
    }

    private CharacterSlot SlotFor(Bone bone, ClipValue value)
    {
        foreach (var slot in slots)
            if (slot.Bone == bone && slot.Value == value)
                return slot;
        slots.Add(new CharacterSlot(bone, value));
        return slots[^1];
    }

    private void Mirror()
    {
        if (Node.TryFind("Figure") is { } figure)
            figure.Scale = new Vector2(mirrored ? -1 : 1, 1);
    }

    private void Dress()
    {
        dressed.Clear();
        foreach (var bone in bones)
            bone.Worn = Dressed(bone.Sprite);
    }

    /// <summary>The picture that the skin has under the name of this one, or else this one.</summary>
    internal Sprite? Dressed(Sprite? sprite)
    {
        if (sprite is null || skin.Length == 0)
            return sprite;
        if (dressed.TryGetValue(sprite, out var known))
            return known;
        var name = $"{skin}/{sprite.Name[(sprite.Name.LastIndexOf('/') + 1)..]}";
        var worn = Resources.Has<Sprite>(name) ? Resources.Load<Sprite>(name)! : sprite;
        dressed[sprite] = worn;
        return worn;
    }
}
