namespace Engine.Animation;

/// <summary>A component that plays the clips of its node.</summary>
internal interface IClips
{
    IReadOnlyList<Clip> Clips { get; set; }
}
