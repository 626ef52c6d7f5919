using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.LevelMap;

/// <summary>A plant beside the road. It is young until its level is won, and then ripens for each harvest.</summary>
public sealed class MapPlant : Component
{
    private GrowUpState state = GrowUpState.Normal;

    /// <summary>The common part of the names of its pictures.</summary>
    public string Stem { get; set; } = "";

    public bool IsRipe => state == GrowUpState.Harvest;

    /// <summary>Does nothing unless the plant is in the state in which the change begins.</summary>
    public void SetGrowUpState(GrowUpState way, string? sound = null)
    {
        var (from, to) = way switch
        {
            GrowUpState.NormalToOpen => (GrowUpState.Normal, GrowUpState.Open),
            GrowUpState.OpenToHarvest => (GrowUpState.Open, GrowUpState.Harvest),
            GrowUpState.HarvestToOpen => (GrowUpState.Harvest, GrowUpState.Open),
            _ => (GrowUpState.Normal, way),
        };
        if (state != from || to == from)
            return;
        state = to;
        var picture = Node.Find("Picture")!;
        picture.Get<Image>()!.Show(Stem + (IsRipe ? "-ripe" : "-grown"));
        // Only a change is animated, not the look that a plant has from the start.
        if (way == to || !Node.ActiveInTree)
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
