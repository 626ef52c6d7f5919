using Engine;
using Engine.UI;
using Game.Config.BranchMap;

namespace Game.Events.BranchMap;

/// <summary>
/// On a map's tree: puts a marker for each level of its table at the next of its places, and keeps the picture just large enough
/// for the screen.
/// </summary>
public sealed class BranchMapView : Component
{
    public const string Viewport = "ScrollViewMap/Viewport";
    public const string Content = Viewport + "/Content";

    private Vector2 fitted;

    /// <summary>The places of the levels in the picture: from its upper left corner, y down.</summary>
    public List<Vector2> Places { get; set; } = [];

    public void Build(BranchInstance branch, MapEctypeConfig map)
    {
        var list = Node.Find(Content + "/CardPassList")!;
        var marker = Resources.Load<GameObject>("UI/MapEctype/Marker")!;
        var count = map.PassEndId - map.PassInitId + 1;
        if (count != Places.Count)
            Log.Error($"The map {map.SceneName} has {Places.Count} places for {count} levels");
        // Levels lower on the screen are drawn in front.
        foreach (var (index, place) in Places.Take(count).Index().OrderBy(static each => each.Item.Y))
        {
            if (MapEctypeModle.GetCardPassDataByPassId(map.PassInitId + index) is not { } pass)
                continue;
            var button = GameObject.Instantiate(marker, list);
            button.Name = pass.PassResBtnName;
            button.Position = place with { Y = -place.Y };
            // A bottle marks a level with a treasure.
            var (shown, other) = pass.OpenSGamePrefabs.Length > 0 ? ("bottle", "glass") : ("glass", "bottle");
            foreach (
                var (state, picture) in (ReadOnlySpan<(string, string)>)
                    [("LockState", "locked"), ("UnlockState", "open"), ("CompleteState", "done")]
            )
            {
                var look = button.Find(state)!;
                look.Find<Label>("Text")!.Text = pass.PassName;
                look.Find<Image>(shown)!.Show($"{branch.Art}/marker-{picture}");
                look.Find(other)!.Active = false;
            }
        }
        Update(0);
    }

    protected override void Update(float dt)
    {
        if (fitted == Screen.Canvas)
            return;
        fitted = Screen.Canvas;
        var view = Node.Find("ScrollViewMap")!;
        var share = fitted / Node.Find(Content)!.Size;
        view.Scale = new Vector2(Math.Max(share.X, share.Y));
        view.Size = fitted / view.Scale;
    }
}
