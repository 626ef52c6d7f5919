using Engine;

namespace Game.Hotel;

/// <summary>Makes the parts of a world map from their trees.</summary>
internal static class WorldPiece
{
    /// <summary>What all worlds share.</summary>
    public const string Folder = "UI/Osk3Maps/WorldCommon/";

    /// <summary>What one world has of its own.</summary>
    public static string FolderOf(int worldId) => $"UI/Osk3Maps/World{worldId}/";

    public static T Create<T>(string path, GameObject parent)
        where T : Component, new() => GameObject.Instantiate(Resources.Load<GameObject>(path)!, parent).Add<T>();

    public static T? TryCreate<T>(string path, GameObject parent)
        where T : Component, new() => Resources.Has<GameObject>(path) ? Create<T>(path, parent) : null;
}
