/*
 * Reads a map's layout from JSON and answers where its facilities and waypoints are. Load finds
 * the text by the map's id and hands it to Parse, whose serializer fills the lists through their
 * setters. The waypoints become a graph only when PointPath is first asked for. The point lookups
 * go through it in steps: a key point gives a waypoint's id, and the id gives the node or its
 * position.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>Where everything stands on a map, without a screen. Places count from its upper left corner, y downwards.</summary>
public sealed partial class MapLayout
{
    public int Id { get; set; }
    public Vector2 Size { get; set; }

    /// <summary>Left, top, width and height of what must always be in sight.</summary>
    public float[] PlayArea { get; set; } = [];

    /// <summary>Where along the lower edge the waiter's hands are shown: no paths lead through there.</summary>
    public float Hands { get; set; }
    public List<MapScenery> Scenery { get; set; } = [];
    public List<MapFacility> Facilities { get; set; } = [];
    public List<MapVehicle> Vehicles { get; set; } = [];
    public List<MapWaypoint> Waypoints { get; set; } = [];
    public Dictionary<eScenePointType, int> KeyPoints { get; set; } = [];
    public Dictionary<eSceneLayerType, int> KeyLayers { get; set; } = [];

    /// <summary>
    /// Built from Waypoints on first use and then kept, so a later change to that list does not
    /// reach the graph.
    /// </summary>
    [JsonIgnore]
    public PointNodeParent PointPath => field ??= new PointNodeParent(Waypoints);

    public static string PathOf(int mapId) => $"Configs/Map{mapId}Config/map";

    public static MapLayout Load(HotelWorldMapConfig map) =>
        Parse(Resources.Load<string>(PathOf(map.MapId)) ?? throw new FileNotFoundException($"Map {map.MapId} has no layout"));

    /// <summary>
    /// The JSON text "null" is valid and deserializes to null, which is why it needs an exception
    /// of its own.
    /// </summary>
    public static MapLayout Parse(string json) =>
        JsonSerializer.Deserialize(json, Reader.Default.MapLayout) ?? throw new JsonException("The layout is empty");

    public MapFacility? Facility(string hungNode) => Facilities.Find(facility => facility.Name == hungNode);

    /// <summary>The key point's waypoint; -1 when the map lacks it.</summary>
    public int GetKeyPoint(eScenePointType keyPoint) => KeyPoints.GetValueOrDefault(keyPoint, -1);

    public bool HasKeyPoint(eScenePointType keyPoint) => KeyPoints.ContainsKey(keyPoint);

    public PointNode? GetKeyPointNode(eScenePointType keyPoint) => GetPointNodeById(GetKeyPoint(keyPoint));

    public PointNode? GetPointNodeById(int pointId) => PointPath.GetNodeByID(pointId);

    /// <summary>
    /// Without the key point this is (0, 0), as long as no waypoint has the id -1. That is also a
    /// real place, the upper left corner, so ask HasKeyPoint where the difference matters.
    /// </summary>
    public Vector2 GetKeyPointPos(eScenePointType keyPoint) => GetPointPosById(GetKeyPoint(keyPoint));

    public Vector2 GetPointPosById(int pointId) => PointPath.GetNodePosById(pointId);

    public int GetKeyLayer(eSceneLayerType layer) => KeyLayers.GetValueOrDefault(layer, -1);

    [JsonSourceGenerationOptions(
        PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
        UseStringEnumConverter = true,
        Converters = [typeof(Pair)]
    )]
    [JsonSerializable(typeof(MapLayout))]
    private sealed partial class Reader : JsonSerializerContext;

    private sealed class Pair : JsonConverter<Vector2>
    {
        /// <summary>
        /// [12.5, 40] becomes (12.5, 40); another length or kind of value throws. ParseValue takes
        /// in the whole value, so the reader ends on its last token, as the serializer demands.
        /// </summary>
        public override Vector2 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            JsonElement.ParseValue(ref reader) is { ValueKind: JsonValueKind.Array } pair && pair.GetArrayLength() == 2
                ? new Vector2(pair[0].GetSingle(), pair[1].GetSingle())
                : throw new JsonException("A place is two numbers");

        public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
