using Engine;
using Engine.Input;
using Game.Common;

namespace Game.Frame;

/// <summary>Finds the meaning of a node in the game, for the node itself or any part of it.</summary>
public sealed class GameplayInfoManager : GlobalSystem<GameplayInfoManager>
{
    private readonly Dictionary<int, GameplayInfo> infos = [];

    /// <summary>Once for a node, which is given by its <see cref="InstanceIds">id</see>.</summary>
    public void Register(int gameObjectId, GameplayInfo info) => infos.Add(gameObjectId, info);

    public void UnRegister(int gameObjectId) => infos.Remove(gameObjectId);

    /// <summary>Asks so many nodes, from this one upwards.</summary>
    public GameplayInfo? QueryByTransform(GameObject? trans, int queryDeep) =>
        queryDeep < 1 || !trans
            ? null
            : infos.GetValueOrDefault(trans.GetInstanceID()) ?? QueryByTransform(trans.Parent, queryDeep - 1);

    /// <summary>The same for the node that a click at this pixel would reach.</summary>
    public GameplayInfo? QueryByRaycast(Vector2 pixel, int queryDeep) => QueryByTransform(Pointer.NodeAt(pixel), queryDeep);

    /// <summary>The thing's number among those of its kind.</summary>
    public sealed record GameplayInfo
    {
        public int id { get; set; }

        public GameInfoType type { get; set; }

        public enum GameInfoType
        {
            Unit,
            MatNode,
        }
    }
}
