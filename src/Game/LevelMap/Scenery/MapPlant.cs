using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.LevelMap;

/// <summary>A plant beside the road. It is young until its level is won, and then ripens for each harvest.</summary>
public sealed class MapPlant : Component
{
    // What can be asked of a plant, and the looks before and after. A look can only be given to a plant that is still young: it is
    // how the map shows older wins when it opens.
    private static readonly Dictionary<GrowUpState, (GrowUpState From, GrowUpState To)> Ways = new()
    {
        [GrowUpState.Open] = (GrowUpState.Normal, GrowUpState.Open),
        [GrowUpState.Harvest] = (GrowUpState.Normal, GrowUpState.Harvest),
        [GrowUpState.NormalToOpen] = (GrowUpState.Normal, GrowUpState.Open),
        [GrowUpState.OpenToHarvest] = (GrowUpState.Open, GrowUpState.Harvest),
        [GrowUpState.HarvestToOpen] = (GrowUpState.Harvest, GrowUpState.Open),
    };

    private GrowUpState state = GrowUpState.Normal;

    /// <summary>The common part of the names of its pictures.</summary>
    public string Stem { get; set; } = "";

    public bool IsRipe => state == GrowUpState.Harvest;

    /// <summary>Gives the plant a look, or changes it. Does nothing when it looks otherwise than the change begins.</summary>
    public void SetGrowUpState(GrowUpState way, string? sound = null)
    {
        if (!Ways.TryGetValue(way, out var looks) || state != looks.From)
            return;
        state = looks.To;
        var picture = Node.Find("Picture")!;
        picture.Get<Image>()!.Show(Stem + (IsRipe ? "-ripe" : "-grown"));
        var isChange = way != looks.To;
        if (!isChange || !Node.ActiveInTree)
            return;
        picture.KillTweens();
        picture.Scale = way == GrowUpState.NormalToOpen ? new Vector2(0.7f, 0.3f) : new Vector2(1.1f, 0.88f);
        picture.ScaleTo(1, 0.7f).SetEase(Ease.OutBack);
        if (way != GrowUpState.NormalToOpen)
            return;
        Node.Find("Sparks")!.Active = true;
        if (!string.IsNullOrEmpty(sound))
            AudioManager.Instance.PlaySound(sound);
    }
}
