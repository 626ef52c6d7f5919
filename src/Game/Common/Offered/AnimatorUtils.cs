using Engine.Animation;

namespace Game.Common;

/// <summary>Looks at the clips of an animator.</summary>
public static class AnimatorUtils
{
    /// <summary>The clip with exactly this name.</summary>
    public static Clip? GetClipInfo(this Animator animator, string clipName) =>
        animator.Clips.FirstOrDefault(clip => clip.Name == clipName);
}
