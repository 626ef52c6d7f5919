using System.Text.Json;
using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config.General;

namespace Game.LevelMap;

/// <summary>
/// The scrolling picture of a map: a tile for each ten levels, with an empty place for each level and whatever its row names.
/// </summary>
public sealed partial class CoastRoad : Component
{
    private const string Folder = "UI/CardPassMapUI/Prefabs/";
    private const string Content = "ScrollViewMap/Viewport/Content";

    // The gate covers the join between two tiles, so a bit of the next tile is shown behind the last one.
    private const float TileWidth = 1624;
    private const float TileHeight = 966;
    private const float Beyond = 200;

    private static readonly Vector2 Gate = new(1613, -520);
    private static readonly Vector2 Sea = new(TileWidth / 2, -935);

    private readonly List<Vector2> dogPlaces = [];
    private GameObject view = null!;
    private GameObject content = null!;
    private ScrollView scroll = null!;
    private Vector2 fitted;

    /// <summary>Raised when another part of the road is in sight.</summary>
    public event Action? Moved;

    public GameObject Levels { get; private set; } = null!;

    public GameObject Flag { get; private set; } = null!;

    /// <summary>Whether the player can move it.</summary>
    public bool CanScroll
    {
        set => scroll.Interactable = value;
    }

    /// <summary>One of the layers that scroll, by its name.</summary>
    public GameObject Layer(string name) => content.Find(name)!;

    public Dictionary<string, MapPlant> Plants { get; } = [];

    public Dictionary<string, MapBooth> Booths { get; } = [];

    /// <summary>The visible part of the road.</summary>
    public (float Left, float Right) InSight { get; private set; }

    public bool IsAtStart => InSight.Left < view.Size.X / 2;

    public bool IsAtEnd => InSight.Right > content.Size.X - view.Size.X / 2;

    /// <summary>"Palm_20006" is a palm.</summary>
    public static string TreeOf(string plant) => Folder + PlantIn(plant);

    public void Build(MapConfig map)
    {
        view = Node.Find("ScrollViewMap")!;
        content = Node.Find(Content)!;
        scroll = view.Get<ScrollView>()!;
        Levels = content.Find("CardPassList")!;
        Flag = content.Find("SelectPassFlagPoint/SelectPassFlag")!;
        var tiles = JsonSerializer
            .Deserialize<Places>(Resources.Load<string>("Configs/CardPassConfig/coastroad")!, JsonSerializerOptions.Web)!
            .Tiles;
        var id = map.PassInitId;
        var count = 0;
        while (id <= map.PassEndId)
        {
            var tile = tiles[count % tiles.Length];
            var corner = new Vector2(count * TileWidth, 0);
            var levels = Math.Min(tile.Levels.Length, map.PassEndId - id + 1);
            Lay("Tile", "Tiles", corner).Get<Image>()!.Show(tile.Sprite);
            Lay("Spray", "WaterParticle", corner + Sea);
            dogPlaces.AddRange(tile.Dog.Select(place => At(corner, place)));
            LayLevels(tile, corner, id, levels);
            id += levels;
            Lay("Gate", "FrontPanel", corner + Gate)
                .Get<Image>()!
                .Show(CardPassModle.Instance.IsWon(id - 1) ? "level-map/gate-open" : "level-map/gate");
            count++;
        }
        Lay("Tile", "Tiles", new Vector2(count * TileWidth, 0)).Get<Image>()!.Show(tiles[count % tiles.Length].Sprite);
        content.Size = new Vector2(count * TileWidth + Beyond, TileHeight);
        Layer("GrowUpPanel").Add<CardPassEffect>();
        Layer("WaterParticle").Add<CardPassWater>();
        Node.Add<CardPassSkeleton>();
        LateUpdate(0);
    }

    /// <summary>Puts the dog somewhere along the road.</summary>
    public void PlaceDog()
    {
        if (dogPlaces.Count > 0)
            content.Find("3DRoot/Dog3D")!.Position = dogPlaces[Host.Random.Next(dogPlaces.Count)];
    }

    /// <summary>-1 for what lies left of the picture, 1 right of it, 0 in it.</summary>
    public int SideOf(GameObject thing) => SideOf(thing.Position.X);

    public void ScrollTo(GameObject thing)
    {
        scroll.Halt();
        content.Anchored = content.Anchored with
        {
            X = -Math.Clamp(thing.Position.X - view.Size.X / 2, 0, Math.Max(content.Size.X - view.Size.X, 0)),
        };
        LateUpdate(0);
    }

    // Also called as soon as the road is built or moved, because others then read what is in sight.
    protected override void LateUpdate(float dt)
    {
        if (!view)
            return;
        if (fitted != Screen.Canvas)
        {
            fitted = Screen.Canvas;
            view.Scale = new Vector2(Math.Max(1, fitted.Y / TileHeight));
            view.Size = fitted / view.Scale;
        }
        var inSight = (-content.Anchored.X, view.Size.X - content.Anchored.X);
        if (InSight == inSight)
            return;
        InSight = inSight;
        foreach (var panel in content.Children)
            panel.Get<CardPassAnimatorSet>()?.Show(InSight);
        Moved?.Invoke();
    }

    private int SideOf(float x) =>
        x < InSight.Left ? -1
        : x > InSight.Right ? 1
        : 0;

    private void LayLevels(Tile tile, Vector2 corner, int firstId, int count)
    {
        var plants = 0;
        for (var i = 0; i < count; i++)
        {
            var pass = CardPassModle.Instance.GetCardPassDataByPassId(firstId + i);
            _ = new GameObject(pass?.PassResBtnName ?? "", Levels) { Position = At(corner, tile.Levels[i]) };
            foreach (var name in pass?.PassOpenGrowUpPrefabs ?? [])
            {
                var place = At(corner, tile.Plants[plants % tile.Plants.Length]);
                Plants[name] = Lay(PlantIn(name), "GrowUpPanel", place, name).Get<MapPlant>()!;
                plants++;
            }
            foreach (var name in pass?.OpenSGamePrefabs ?? [])
                Booths[name] = Lay("Booth", "SPlayGamePanel", At(corner, tile.Booth), name).Get<MapBooth>()!;
        }
    }

    private static string PlantIn(string name) => "Plants/" + name.Split('_')[0];

    private static Vector2 At(Vector2 corner, float[] place) => corner + new Vector2(place[0], -place[1]);

    private GameObject Lay(string tree, string panel, Vector2 place, string? name = null)
    {
        var thing = GameObject.Instantiate(Resources.Load<GameObject>(Folder + tree)!, content.Find(panel));
        thing.Name = name ?? tree;
        thing.Position = place;
        // The panel switches the thing on when it comes into sight.
        thing.Active = false;
        return thing;
    }

    private sealed record Places(Tile[] Tiles);

    private sealed record Tile(string Sprite, float[] Booth, float[][] Dog, float[][] Plants, float[][] Levels);
}
