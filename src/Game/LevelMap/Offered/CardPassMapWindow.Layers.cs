/*
 * Switches parts of the map's picture on and off, by method or, through SwitchLayer, by a short
 * name. Whole layers are switched by their node, ranges of plants through the mask of
 * CardPassAnimatorSet, and pictures or particles by their component. While there is no road, the
 * switches do nothing.
 */
using Engine;
using Engine.UI;

namespace Game.LevelMap;

// For finding out which part of the picture costs time: each method shows its part with true, and hides it with false.
public sealed partial class CardPassMapWindow
{
    private const string Growth = "GrowUpPanel";

    // The first plants in the list, and the ten after them.
    private static readonly Range Before = ..22;
    /// <summary>
    /// Places 22 to 31, counted from 0. Take cuts a range at the end of the list, so of 25 plants
    /// this holds three.
    /// </summary>
    private static readonly Range After = 22..32;

    public void HideCardList(bool show) => ShowLayer("CardPassList", show);

    public void HidePlayGame(bool show) => ShowLayer("SPlayGamePanel", show);

    public void HideFrontList(bool show) => ShowLayer("FrontPanel", show);

    public void HideWaterDist(bool show) => ShowLayer("WaterShader", show);

    public void HideWaterCor(bool show) => ShowLayer("WaterSpine", show);

    public void HideWaterWave(bool show) => ShowLayer("WaterParticle", show);

    public void HideGrowUp(bool show) => ShowLayer(Growth, show);

    public void MaskGrowUpBefore(bool show) => ShowPlants(Before, show);

    public void MaskGrowUpAfter(bool show) => ShowPlants(After, show);

    public void HideGrowUpImage(bool show) => ShowInPlants<Image>(show);

    public void HideGrowUpAfter(bool show) => ShowInPlants<Particles>(show);

    /// <exception cref="FormatException">There is no such layer.</exception>
    internal void SwitchLayer(string name, bool show)
    {
        Dictionary<string, Action<bool>> layers = new()
        {
            ["levels"] = HideCardList,
            ["booths"] = HidePlayGame,
            ["gates"] = HideFrontList,
            ["plants"] = HideGrowUp,
            ["ripples"] = HideWaterDist,
            ["waves"] = HideWaterCor,
            ["spray"] = HideWaterWave,
            ["first"] = MaskGrowUpBefore,
            ["next"] = MaskGrowUpAfter,
            ["pictures"] = HideGrowUpImage,
            ["sparks"] = HideGrowUpAfter,
        };
        // The message is built from the keys, so a layer added above is listed too.
        if (!layers.TryGetValue(name, out var showLayer))
            throw new FormatException($"The layers: {string.Join(", ", layers.Keys)}.");
        showLayer(show);
    }

    private void ShowLayer(string name, bool show) => road?.Layer(name).Active = show;

    private IEnumerable<GameObject> PlantsAt(Range places) => road?.Layer(Growth).Children.Take(places) ?? [];

    private void ShowPlants(Range places, bool show)
    {
        // Setting Active on the plants would not last, because CardPassAnimatorSet sets it anew
        // whenever the sight changes. Masked plants stay off through that.
        if (road?.Layer(Growth).Get<CardPassAnimatorSet>() is not { } layer)
            return;
        if (show)
            layer.Masked.ExceptWith(PlantsAt(places));
        else
            layer.Masked.UnionWith(PlantsAt(places));
        // Applies the mask at once; otherwise it would wait until the road is scrolled.
        layer.Show(road.InSight);
    }

    private void ShowInPlants<T>(bool show)
        where T : Component
    {
        // Reaches only the plants in After, and changes their components, not whether the plants
        // themselves are active.
        foreach (var part in PlantsAt(After).SelectMany(static plant => plant.GetBelow<T>()))
            part.Enabled = show;
    }
}
