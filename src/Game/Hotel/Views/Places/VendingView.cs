/*
 * Build makes one hidden picture for each product place and a sign in the middle of them all. Show
 * matches pictures and the machine's goods by index, and a picture's own active flag remembers
 * whether its place was filled in the frame before.
 */
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The souvenirs behind the glass, and a crate in a bubble while what is asked for is sold out.</summary>
public sealed class VendingView : FacilityView
{
    private const float GoodsSize = 29;

    private readonly List<Image> goods = [];
    private GameObject sign = null!;

    protected override void Build()
    {
        foreach (var place in Place.Products)
        {
            var image = MapArt.Add("Item", Body, Local(place)).Add<Image>();
            image.Node.Size = new Vector2(GoodsSize);
            image.Node.Active = false;
            goods.Add(image);
        }
        // The mean of the places: (0, -10) and (20, -30) give (10, -20). At least one place is
        // needed, as Aggregate throws on an empty list.
        sign = MapArt.Make("HotelMaps/CallHint", Marks, Place.Products.Aggregate(Vector2.Add) / Place.Products.Count);
        sign.Find<Image>("Timer/ItemImage")!.Sprite = Facility?.CurNeedItem?.GetSprite(isForUI: true);
        sign.Scale *= 0.8f;
    }

    protected override void Show(float dt)
    {
        var machine = (VendingMachineComponent)Facility!;
        sign.Active = machine.WorkFor(null) == eCanWorkReason.NotEnoughMaterial;
        for (var i = 0; i < goods.Count; i++)
        {
            // Null when the machine has fewer goods than there are places; that picture is then
            // hidden.
            var place = machine.VendingGoodsItemDatas.ElementAtOrDefault(i);
            place?.ItemTransform = goods[i].Node;
            var stock = place is { IsSell: false } ? place : null;
            // Only a place that was empty gets a picture and pops up, so the animation does not
            // restart every frame.
            if (stock is not null && !goods[i].Node.Active)
            {
                goods[i].Sprite = machine.Floor.GetItem(stock.ItemId, stock.Level)?.GetSprite(isForUI: false);
                goods[i].Node.Scale = Vector2.Zero;
                // Later places take longer: the first 0.3 seconds, the third 0.5.
                goods[i].Node.ScaleTo(1, 0.3f + 0.1f * i).SetEase(Ease.OutBack);
            }
            goods[i].Node.Active = stock is not null;
        }
    }
}
