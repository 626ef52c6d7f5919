using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.PlayerGroups;

namespace Game.Cards.Level;

/// <summary>
/// A balloon that drifts by before the cards now and then, with a gift for watching a video. <paramref name="mayCome"/> says
/// whether it may come now.
/// </summary>
internal sealed class VideoBalloon(GameObject window, LevelEffects effects, Func<bool> mayCome)
{
    /// <summary>Seconds for its way.</summary>
    private const float Crossing = 50;

    /// <summary>Where the balloon starts on the usual canvas, out of sight; it ends on the other side.</summary>
    private static readonly Vector2[] Paths =
    [
        new(-1000, -550),
        new(1000, 550),
        new(-1000, 550),
        new(1000, -550),
        new(-1000, 100),
        new(1000, -100),
    ];

    private readonly GameObject balloon = window.Find("Table/BalloonPanel/CardVideo")!;

    /// <summary>The gift on the balloon; null once it was tapped, and before it comes.</summary>
    public BalloonGift? Carried { get; private set; }

    public Vector2 Place => balloon.CanvasPosition;

    /// <summary>Whether it hides what lies at this place, and has not only just come there with its edge.</summary>
    public bool Hides(Vector2 at)
    {
        var place = balloon.Find("cardbubble")!.FromCanvas(at);
        var isOnEnvelope = ((place - new Vector2(0, 58)) / new Vector2(68, 80)).Length() < 1;
        return isOnEnvelope || Math.Abs(place.X) < 36;
    }

    /// <summary>Removes the balloon, and says whether one may come later in this level.</summary>
    public void Open(bool comes)
    {
        Carried = null;
        balloon.Active = false;
        if (comes)
            effects.After(30 + Host.Random.NextSingle() * 15, Begin);
    }

    /// <summary>No more balloon in this level.</summary>
    public void End()
    {
        Carried = null;
        balloon.KillTweens();
        balloon.Active = false;
    }

    /// <summary>Sends the first one. Without a right to a video now, none comes in this level.</summary>
    private void Begin()
    {
        const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.Balloon;
        if (AdLogicManager.Instance.IsRVUnlocked(Position) && !UserGroupModel.Instance.IsRewardedVideoMeetCap(Position))
            Send();
    }

    private void Send()
    {
        if (!mayCome())
            return;
        var isOffered = AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.Balloon, withBI: true);
        Carried = isOffered ? UserGroupModel.Instance.NextBalloon() : null;
        if (Carried is null)
        {
            SendLater();
            return;
        }
        balloon.Find<Image>("cardbubble/Icon")!.Show(Carried.Icon);
        var amount = Carried.Type == (int)CardItemType.Buy5Card ? CardPassDefine.AddThree : (int)Carried.RewardPro;
        balloon.Find<Label>("cardbubble/Amount")!.Text = $"+{amount}";
        var from = Paths[Host.Random.Next(Paths.Length)] * Screen.Canvas / Screen.BaseCanvas;
        balloon.KillTweens();
        balloon.Active = true;
        balloon.Position = from;
        balloon
            .MoveTo(-from, Crossing)
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                balloon.Active = false;
                SendLater();
            });
    }

    private void SendLater() => effects.After(20 + Host.Random.NextSingle() * 40, Send);
}
