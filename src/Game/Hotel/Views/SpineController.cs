using Engine;
using Engine.Animation;
using Engine.Drawing;

namespace Game.Hotel;

/// <summary>Drives one figure of the hotel by the names that the rules use for what people do.</summary>
public sealed partial class SpineController : Component
{
    private const string Booster = "fly_";
    private const float Mix = 0.1f;

    // Sitting down and standing up have no clips of their own: one pose goes over into the other.
    private const float SeatMix = 0.45f;
    private const int FaceTrack = 1;
    private const int RobeTrack = 2;

    private static readonly Color Hot = Color.Parse("#FF9999");

    // The rig's nearest clip for each name that it lacks.
    private static readonly Dictionary<string, string> Nearest = new (string Clip, string Names)[]
    {
        ("idle", "idle1 standup b_standup japan_standup"),
        ("walk", "walk_hot"),
        ("walk-angry", "walk_angry"),
        ("carry-one", "onehand doubt1"),
        ("carry-two", "twohand doubt2"),
        ("carry-one-run", "onehand_run"),
        ("carry-two-run", "twohand_run"),
        ("shrug", "doubt failure"),
        ("happy", "bravo bravo1 photo_pose"),
        ("impatient", "upset upset1 upset2"),
        ("sit", "sitdown b_sit b_sitdown japan_sit japan_sitdown hot_spring"),
        ("sit-happy", "sit_happy"),
        ("sit-signal", "lover sit_signal"),
    }
        .SelectMany(static row => row.Names.Split(' ').Select(name => KeyValuePair.Create(name, row.Clip)))
        .ToDictionary();

    // The things that services put on a guest's head, and the part of the rig that each replaces.
    private static readonly Dictionary<string, (string Picture, string Bone)> Accessories = new()
    {
        ["map3_hat_1"] = ("props/party-hat-1", "Hat"),
        ["map3_hat_2"] = ("props/party-hat-2", "Hat"),
        ["map3_hat_3"] = ("props/party-hat-3", "Hat"),
        ["Japan_map"] = ("props/festival-mask", "Extra"),
    };

    private Engine.Animation.Character figure = null!;
    private float timeScale = 1;
    private bool isPaused;

    public static IEnumerable<string> AccessoryNames => Accessories.Keys;

    /// <summary>The rig's clip that plays now.</summary>
    public string Clip => figure.Current();

    /// <summary>A figure with its feet on the parent's place.</summary>
    public static SpineController Make(GameObject parent, string skin)
    {
        var node = GameObject.Instantiate(Resources.Load<GameObject>("characters/Person")!, parent);
        node.Name = "Root";
        node.Pivot = new Vector2(0.5f, 0);
        node.Position = Vector2.Zero;
        var controller = node.Add<SpineController>();
        controller.SetSkin(skin);
        return controller;
    }

    public static string ClipFor(string animationName)
    {
        var name = animationName.StartsWith(Booster, StringComparison.Ordinal) ? animationName[Booster.Length..] : animationName;
        return Nearest.GetValueOrDefault(name, name);
    }

    public bool HasAnimation(string animationName) => animationName.Length > 0 && figure.Has(ClipFor(animationName));

    /// <summary>Nothing changes for a skin that is not there.</summary>
    public void SetSkin(string skinName)
    {
        var skin = $"hotel-people/{skinName}";
        if (Resources.Has<Sprite>($"{skin}/torso"))
            figure.Skin = skin;
        else
            Log.Error($"Nobody looks like '{skinName}'");
    }

    /// <summary>Puts a hat or a mask on, in place of the figure's own.</summary>
    public void Wear(string accessory)
    {
        if (!Accessories.TryGetValue(accessory, out var worn))
        {
            Log.Error($"Nobody has a '{accessory}' to wear");
            return;
        }
        var bone = Node.FindDeep(worn.Bone)!.Get<Engine.Animation.Bone>()!;
        bone.Enabled = false;
        bone.Node.TryFind("Worn")?.Destroy();
        MapArt.Picture("Worn", bone.Node, $"hotel-people/{worn.Picture}", -bone.Joint);
    }

    public void SetHotEffect() => Tint(Hot);

    public void SetNormalEffect() => Tint(Color.White);

    /// <summary>All figures are drawn looking to the right.</summary>
    public void FlipX(bool isFlipX)
    {
        if (figure.Mirrored != isFlipX)
            figure.Mirrored = isFlipX;
    }

    /// <summary>Hangs a node on a bone: it moves, turns and hides with it. Without such a bone it stays where it is.</summary>
    public void SyncPos(GameObject node, string boneName, Vector2 offset = default)
    {
        if (Node.FindDeep(boneName) is not { } bone)
            return;
        node.SetParent(bone);
        node.Position = offset;
    }

    public void Pause() => Run(paused: true, timeScale);

    public void Resume() => Run(paused: false, timeScale);

    public void SetTimeScale(float scale) => Run(isPaused, scale);

    /// <summary>A face over whatever plays; none gives the clip its own back.</summary>
    public void SetFace(string? clip) => Lay(clip, FaceTrack);

    public void SetRobe(bool isWorn) => Lay(isWorn ? "robe" : null, RobeTrack);

    public bool PlayLoop(string animationName, bool changesSeat = false)
    {
        var plays = Play(animationName);
        if (changesSeat)
            figure.MixTime = SeatMix;
        return plays;
    }

    /// <summary>
    /// The callback runs once: after the duration if there is one, else when the clip has first run through; at once without such
    /// a clip.
    /// </summary>
    public bool Play(string animationName, bool loop = true, Action? callback = null, float duration = 0, float timeScale = 1)
    {
        var known = HasAnimation(animationName);
        if (duration > 0 && callback is not null)
        {
            Tweens.Delay(duration, callback, Node).SetReal();
            callback = null;
        }
        if (!known)
        {
            callback?.Invoke();
            return false;
        }
        SetTimeScale(timeScale);
        var next = ClipFor(animationName);
        // Hands take work or a tray up at once, and leave their work at once.
        var leavesWork = Clip == "work";
        var takesUp = next is "work" or "carry-one" or "carry-two";
        figure.MixTime = leavesWork || takesUp ? 0 : Mix;
        figure.Play(next, loop, onLoop: callback is null ? null : () => Common.Once.Run(ref callback));
        return true;
    }

    protected override void Awake() => figure = Get<Engine.Animation.Character>()!;

    private void Lay(string? clip, int track)
    {
        if (figure.Current(track) == (clip ?? ""))
            return;
        if (clip is null)
            figure.Stop(track);
        else
            figure.Play(clip, track: track);
    }

    private void Run(bool paused, float scale)
    {
        isPaused = paused;
        timeScale = scale;
        figure.Speed = paused ? 0 : scale;
    }

    private void Tint(Color color)
    {
        if (figure.Tint != color)
            figure.Tint = color;
    }
}
