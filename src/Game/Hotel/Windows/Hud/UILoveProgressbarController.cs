using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

/// <summary>The love meter: it follows the level's love, and celebrates each award that the level has given for it.</summary>
public sealed partial class UILoveProgressbarController : Component
{
    public const string Path = "UI/HotelUI/HotelGameLoveProgressbar";

    private const float SecondsForAll = 3;
    private const float FlightSeconds = 0.8f;
    private const float BetweenIcons = 0.05f;
    private const float GlitterSeconds = 2;
    private const int MostIcons = 5;

    private IHotelLevel level = null!;
    private Image objective = null!;
    private float seenLove;

    public Slider ProgressSlider { get; private set; } = null!;

    public float CurLoveValue { get; private set; }

    public float MaxLoveValue { get; private set; }

    public List<AwardData> AwardDatas { get; } = [];

    /// <summary>The part of the goal that comes from awards still flying to it.</summary>
    public int OnTheWay =>
        AwardDatas.Where(award => !award.HasLanded && award.NeedValue <= level.Love).Sum(static award => award.AwardNumber);

    /// <summary>Where hearts fly to.</summary>
    public GameObject LoveHeartTrs => Node.Find("LovePoint")!;

    public GameObject LoveHeartImageTrs => Node.Find("MainProgressbar/IconImage")!;

    /// <summary>Awards have the objective's icon, and fly to it.</summary>
    public static UILoveProgressbarController? Create(GameObject parent, IHotelLevel level, Image objective)
    {
        if (Resources.Load<GameObject>(Path) is not { } tree)
            return null;
        var meter = GameObject.Instantiate(tree, parent).Add<UILoveProgressbarController>();
        meter.Node.Name = "LoveProgressbar";
        meter.level = level;
        meter.objective = objective;
        meter.Reset();
        return meter;
    }

    /// <summary>Empties the meter and reads the level's marks anew. It then fills up to the love that the level has by now.</summary>
    public void Reset()
    {
        ProgressSlider = Node.Find<Slider>("MainProgressbar")!;
        ProgressSlider.SetSilently(0);
        seenLove = 0;
        CurLoveValue = 0;
        Init();
    }

    /// <summary>Celebrates the awards that the meter has reached; each once.</summary>
    public void DoGetAward()
    {
        foreach (var award in AwardDatas.Where(award => !award.IsGet && award.NeedValue <= CurLoveValue))
        {
            award.FillHeart.Active = true;
            award.AwardImage.Active = false;
            EffectManager.PlayEffect("vfx_glitter", award.AwardPoint.CanvasPosition, GlitterSeconds);
            FlyObjectIcon(award.AwardPoint, () => award.HasLanded = true, Math.Min(award.AwardNumber, MostIcons));
        }
    }

    /// <summary>
    /// So many of the objective's icons fly to it from an award. Only the last is greeted there, and calls back.
    /// </summary>
    public void FlyObjectIcon(GameObject awardPoint, Action? action, int flyTimes)
    {
        for (var i = 0; i < flyTimes; i++)
        {
            var isLast = i == flyTimes - 1;
            EffectManager.Instance.Fly(
                new Flight("", awardPoint.CanvasPosition, objective.Node.CanvasPosition)
                {
                    Model = awardPoint.Find("IconImage"),
                    Target = isLast ? objective.Node : null,
                    IsGreeted = isLast,
                    Delay = i * BetweenIcons,
                    Seconds = FlightSeconds,
                    EndScale = 1,
                    Stay = 0,
                    StartSound = "",
                    LandSound = "",
                    Done = isLast ? action : null,
                }
            );
        }
    }

    protected override void Update(float dt)
    {
        if (level.Love is not { } love || love <= seenLove || MaxLoveValue <= 0)
            return;
        seenLove = love;
        Tweens.Delay(HotelGameUIController.HeartSeconds, () => Fill(love), Node);
    }

    private void Fill(float love)
    {
        CurLoveValue = love;
        var start = ProgressSlider.Value;
        var end = Math.Min(1, love / MaxLoveValue);
        if (end > start)
            AudioManager.Instance.PlaySound("sfx_ui_Common_Item");
        EffectManager.Restart(ProgressSlider.FillNode!.Find("vfx_Heart")!);
        ProgressSlider.Node.KillTweens();
        var seconds = (end - start) * SecondsForAll;
        Tweens.Number(start, end, seconds, ProgressSlider.SetSilently, ProgressSlider.Node).SetEase(Ease.Linear);
        // Not at the end of the bar's own movement, which more love would put off.
        Tweens.Delay(
            seconds,
            () =>
            {
                EffectManager.Restart(ProgressSlider.FillNode!.Find("Shine")!);
                DoGetAward();
            },
            Node
        );
    }

    /// <summary>Reads the level's marks anew. The bar stays as it is.</summary>
    public void Init()
    {
        AwardDatas.Clear();
        var steps = level.Config.LoveProcessValue;
        var rewards = level.Config.LoveProcessReward;
        MaxLoveValue = steps.Sum();
        var line = Node.Find("Line")!;
        if (steps.Count != rewards.Count)
            Log.Error($"The love steps of the hotel level {level.Config.LevelId} and their rewards differ in number");
        var need = 0;
        CommonUtils.FillList(line, steps.Count == rewards.Count ? steps.Count : 0, (i, mark) =>
        {
            need += steps[i];
            mark.Name = $"Line0{i + 1}";
            mark.Anchored = new Vector2(line.Size.X * need / Math.Max(1, MaxLoveValue), 0);
            mark.Find<Image>("IconImage")!.Sprite = objective.Sprite;
            AwardDatas.Add(new AwardData(need, rewards[i], mark));
        });
    }

    /// <summary>A mark on the bar: how much love reaches it, and how much it adds to the objective.</summary>
    public sealed record AwardData(float NeedValue, int AwardNumber, GameObject AwardPoint)
    {
        public GameObject FillHeart => AwardPoint.Find("Fill")!;

        public GameObject AwardImage => AwardPoint.Find("IconImage")!;

        public bool IsGet => FillHeart.Active;

        public bool HasLanded { get; set; }
    }
}
