/*
 * Shows a workstation's activity and its output. Build makes one image for each product place, and
 * steam only if there is such a place. Show then rocks the body while the station works and hands
 * the first output to ShowGoods, which sets the images from the station's Count and Progress. The
 * last product and count are kept between calls, so that sprites change and new goods pop only
 * when needed.
 */
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>A workstation: it chugs and steams while it works, and its goods grow on the counter.</summary>
public sealed class WorkstationView : FacilityView
{
    private const float GoodsSize = 42;
    private const float ChugsPerSecond = 2.5f;
    private const float Squash = 0.014f;
    private const float PuffsPerSecond = 4;
    private const float Unfinished = 0.55f;

    private readonly List<Image> goods = [];
    private Particles? steam;
    private HotelItemData? product;
    private float worked;
    private int ready;

    protected override void Build()
    {
        foreach (var place in Place.Products)
        {
            var image = MapArt.Add("Item", Body, Local(place)).Add<Image>();
            image.Node.Size = new Vector2(GoodsSize);
            image.Node.Active = false;
            image.Mode = ImageMode.Filled;
            image.From = FillFrom.Bottom;
            goods.Add(image);
        }
        if (goods.Count > 0)
            steam = MapArt.Make("HotelEffects/vfx_steam", Node, new Vector2(-34, -104)).Get<Particles>();
    }

    protected override void Show(float dt)
    {
        var station = Facility!;
        worked = station.IsWorking ? worked + dt : 0;
        // A sine of 2.5 turns a second: after 0.1 s of work it peaks, and the body is 1.014 wide
        // and 0.986 high. Idle time resets worked to 0, which gives the plain scale of 1.
        var squash = Squash * MathF.Sin(worked * ChugsPerSecond * MathF.Tau);
        Node.Scale = new Vector2(1 + squash, 1 - squash);
        steam?.Rate = station.IsWorking && dt > 0 ? PuffsPerSecond : 0;
        if (station is { ShowOutput: true, Output: [var made, ..] })
            ShowGoods(station, made);
    }

    private void ShowGoods(HotelBaseComponent station, HotelItemData made)
    {
        if (!ReferenceEquals(product, made))
            foreach (var image in goods)
                image.Sprite = made.GetSprite(isForUI: false);
        product = made;
        for (var i = 0; i < goods.Count; i++)
        {
            var isReady = i < station.Count;
            // With a Count of 2 and Progress at 0.4, images 0 and 1 are full and image 2 is filled
            // to 0.4 and pale. If all places are taken, no image matches.
            var isInWork = i == station.Count && station.IsWorking;
            goods[i].Node.Active = isReady || isInWork;
            goods[i].Fill = isReady ? 1 : station.Progress;
            goods[i].Alpha = isReady ? 1 : Unfinished;
            // Here ready still holds the count of the previous call, so only goods added since
            // then pop. It also follows the count down, so a refilled place pops again.
            var isNew = isReady && i >= ready;
            if (!isNew)
                continue;
            goods[i].Node.Scale = new Vector2(1.5f);
            goods[i].Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        }
        ready = station.Count;
    }
}
