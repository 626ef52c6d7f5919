/*
 * Build prepares an empty, hidden item picture and the hearts over the first product place, so the
 * table needs at least one such place. Show sets the hearts each frame, but touches the item only
 * when the table holds another object than the one remembered in served.
 */
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The table for two, with what was served last and the hearts of a happy couple.</summary>
public sealed class LoverView : FacilityView
{
    private const float GoodsSize = 40;
    private const float HeartsPerSecond = 5;

    private Image item = null!;
    private Particles hearts = null!;
    private HotelItemData? served;

    protected override float Swell => 0.04f;

    protected override void Build()
    {
        var top = Local(Place.Products[0]);
        item = MapArt.Add("Item", Body, top).Add<Image>();
        item.Node.Size = new Vector2(GoodsSize);
        item.Node.Active = false;
        hearts = MapArt.Make("HotelEffects/vfx_GameIn_heart_0", Node, top + new Vector2(0, -30)).Get<Particles>()!;
    }

    protected override void Show(float dt)
    {
        var table = (LoverComponent)Facility!;
        // No new hearts come while dt is 0.
        hearts.Rate = dt > 0 && table.HasHearts ? HeartsPerSecond : 0;
        if (ReferenceEquals(served, table.ItemOnTable))
            return;
        served = table.ItemOnTable;
        item.Node.Active = served is not null;
        if (served is null)
            return;
        item.Sprite = served.GetSprite(isForUI: false);
        // It starts half as large again and shrinks to its own size within 0.3 seconds.
        item.Node.Scale = new Vector2(1.5f);
        item.Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
    }
}
