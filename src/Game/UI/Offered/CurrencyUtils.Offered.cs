using Engine;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;

namespace Game.UI;

public static partial class CurrencyUtils
{
    /// <summary>The flying picture of a resource; null when there is none.</summary>
    public static GameObject? CreateFlyPrefab(int resourceId)
    {
        var path = resourceId switch
        {
            ResourceId.Diamond => "UI/Home/Efx_Currency_diamond",
            ResourceId.Coin => "UI/Home/Efx_Currency_glod",
            ResourceId.infinity_energy or ResourceId.FsStrength or ResourceId.fsinfinity_energy => "UI/Home/Efx_Currency_heart",
            ResourceId.Energy or ResourceId.Star => "UI/HotelEffects/vfx_FlyTrail_Star",
            _ => "UI/Home/Efx_Currency_exp",
        };
        if (Resources.Load<GameObject>(path) is not { } tree)
            return null;
        var flying = GameObject.Instantiate(tree, UIRoot.Instance.EffectRoot);
        if (UserData.Instance.GetResourceIcon(resourceId) is { } icon)
            flying.Find<Image>("Icon")!.Sprite = icon;
        return flying;
    }

    /// <summary>The sound of a resource that is collected.</summary>
    public static void PlayEffectAudio(int rid) =>
        AudioManager.Instance.PlaySound(
            rid switch
            {
                ResourceId.Diamond => "sfx_add_diamond",
                ResourceId.Coin => "sfx_get_coin",
                _ => "sfx_button_s",
            }
        );

    /// <summary>Shows these counters, which may also count to what was given silently.</summary>
    public static void Show(TopCurrencyType currencyType, bool playAnimation, bool currencyUpdate) =>
        InsUi.Show(currencyType, playAnimation, currencyUpdate);

    /// <summary>Shows at once what the player owns now.</summary>
    public static void StaticUpdate() => AnimateUpdate(duration: 0);

    /// <summary>The same, with a bar if there was none.</summary>
    public static void OpenAndStaticUpdate() => InsUi.Bar.UpdateText(duration: 0);

    /// <summary>
    /// Flies collected things into the bar, which then counts. The sounds are made by the listeners of the flight.
    /// </summary>
    public static void FlyCurrencyItem(int rid, int count, Vector2 startPos, Action? finishFly = null)
    {
        var counter = EffectManager.Instance.CounterOf(rid);
        TellStart(rid);
        EffectManager.Instance.Fly(
            new Flight(QZ7Utils.GetItem(rid)?.ItemIcon ?? "", startPos, counter?.CanvasPosition ?? startPos)
            {
                Target = counter,
                Count = ResourceId2TopCurrencyType(rid) == TopCurrencyType.Coin ? EffectManager.GetFlyGoldCount(count) : 1,
                StartSound = "",
                LandSound = "",
                Done = () => TellEnd(rid, finishFly),
            }
        );
    }

    /// <summary>The same with a picture that <see cref="CreateFlyPrefab"/> has made, to any node. It is gone afterwards.</summary>
    public static void FlyCurrencyItem(
        int rid,
        GameObject flyObj,
        Vector2 startPos,
        GameObject endTrans,
        TransformFly.FlyData flyData,
        Action? finishFly = null
    )
    {
        TellStart(rid);
        EffectManager.Instance.FlyStar(
            flyObj,
            startPos,
            endTrans,
            flyData.duration,
            () => TellEnd(rid, finishFly),
            flyData.scaleTo
        );
        flyObj.Destroy();
    }

    private static void TellStart(int rid)
    {
        PlayEffectAudio(rid);
        EventDispatcher.Queue(EventEnum.OnUpdateCurrency);
        EventDispatcher.Queue(EventEnum.OnFlyStar);
    }

    private static void TellEnd(int rid, Action? finishFly)
    {
        var type = ResourceId2TopCurrencyType(rid);
        EventDispatcher.Queue(EventEnum.OnFlyStarOver);
        finishFly?.Invoke();
        Open?.PlayEffect(type);
        AnimateUpdate(type);
    }
}
