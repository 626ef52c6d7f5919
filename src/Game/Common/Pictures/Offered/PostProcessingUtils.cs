// For scripts and the developer menu: nothing in the game changes the effects of a camera's picture this way.
using Engine;

namespace Game.Common;

/// <summary>Effects on the picture of a camera, as components on its node (<see cref="CameraManager.MainCameraNode"/>).</summary>
public static class PostProcessingUtils
{
    /// <summary>The effect of that kind, added when it is missing.</summary>
    public static T AddPostProcessing<T>(GameObject camera)
        where T : Component, new() => camera.GetOrAdd<T>();

    public static void RemovePostProcessing<T>(GameObject camera)
        where T : Component => camera.Get<T>()?.Destroy();
}
