using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.UI;

namespace Game.Home;

/// <summary>
/// The pelican on his trunk: greets the player at home, admires what she did to the room, and chats when tapped.
/// </summary>
public sealed class Bellhop : Component
{
    private const float Reading = 4;

    // Seconds that home has to be at rest before he speaks. If a lesson follows, it has begun by then.
    private const float Breath = 0.5f;

    private readonly EventListeners events = new();
    private Character pelican = null!;
    private CalmFigure calm = null!;
    private GameObject trunk = null!;
    private GameObject bubble = null!;
    private Tween? hush;
    private int chats;
    private float rested;

    // What he will say once home is at rest. A lesson that begins before then replaces it.
    private (string Clip, string Occasion)? due;

    private static bool IsDirty => RoomManager.Instance.CurrentInRoom is { NeedClean: true };

    // Whether the stars are enough for the next piece of the room.
    private static bool CanFurnish =>
        RoomManager.Instance.CurrentInRoom is { NeedClean: false } room
        && room.Data.SuggestNodesDic.Keys.Any(id =>
            room.Data.IsNodeOwned(id) || UserData.Instance.CanAfford(room.GetNode(id)?.Price)
        );

    // Whether the player is in a finished room, where there is nothing to buy, while another one waits.
    private static bool IsWantedElsewhere =>
        RoomManager.Instance.CurrentInRoom is { Data.IsAlreadyReward: true }
        && RoomManager.Instance.GetRoom(RoomManager.Instance.CurrentMaxUnlockRoom) is { Data.IsAlreadyReward: false };

    // Whether the room has got its first piece: only then he says how to change one.
    private static bool IsFirstPiece => RoomManager.Instance.CurrentInRoom is { Data.CurrentOwnNodeCount: 1 };

    protected override void Awake()
    {
        pelican = Node.Find<Character>("Pelican")!;
        calm = pelican.Node.Add<CalmFigure>();
        trunk = Node.Find("Trunk")!;
        bubble = Node.Find("Bubble")!;
        pelican.Node.Listen().On(PointerKind.Click, _ => Talk());
        events.Add(EventEnum.OnMainUIOpen, _ => due = Greeting());
        events.Add(EventEnum.OnRoomClean, _ => due = ("happy", CanFurnish ? "swept_stars" : "swept"));
        events.Add(EventEnum.ONNodeFirstPurchased, _ => due = ("happy", IsFirstPiece ? "furnished_first" : "furnished"));
    }

    protected override void OnDestroy() => events.RemoveAll();

    protected override void OnEnable() => pelican.Play("idle");

    protected override void OnDisable() => Hush();

    // Hidden while he appears elsewhere: in lessons, and in windows that he explains.
    protected override void Update(float dt)
    {
        var isTeaching = GameGuideWindow.I is not null || QZ7GameGuideManager.Instance.IsRunning;
        var isInWindow = UIManager.Instance.Stack.LastOrDefault()?.Node.TryFind("Root/GuideNpc") is { Active: true };
        var isAway =
            isInWindow || Hotel.WorldLessonWindow.I is not null || UIManager.Instance.IsWindowOpen(UINameConst.UIGuidePortrait);
        if (isTeaching || isAway)
            Hush();
        calm.IsCalm = UIManager.Instance.IsBusy;
        // A lesson may begin while he is here: he stays until he speaks in it, and comes back after it.
        var stays = pelican.Node.Active && GameGuideWindow.I is not { IsSpeaking: true };
        pelican.Node.Active = !isAway && (!isTeaching || stays);
        // Only a little of the trunk is on the screen, which makes no sense without him.
        trunk.Active = pelican.Node.Active;
        if (isTeaching)
            due = null;
        SpeakUp(dt);
    }

    private void SpeakUp(float dt)
    {
        var isAtRest = WorldCheckModel.IsHomeFree && HomeBar.Instance is { IsCelebrating: false };
        rested = isAtRest ? rested + dt : 0;
        if (due is not { } line || rested < Breath)
            return;
        due = null;
        Say(line.Clip, line.Occasion);
    }

    private static (string Clip, string Occasion) Greeting()
    {
        var hasPlayed = SceneFsm.mInstance.GetPreSceneType() == SceneType.CardPass;
        var hasWon = hasPlayed && SolitaireClientManager.HasJustWon;
        return IsDirty ? ("wave", "sweep")
            : IsWantedElsewhere ? ("point", "room_done")
            : !hasPlayed ? ("wave", Welcome())
            : !hasWon ? ("touched", "lost")
            : CanFurnish ? ("happy", "furnish")
            : ("happy", "won");
    }

    private static string Welcome()
    {
        if (CardPassModle.LevelsWon == 0)
            return "first";
        return SeaView.Now switch
        {
            DayPart.Day => "day",
            // Sunrise has the light of the evening.
            DayPart.Evening when SeaView.Hour < 12 => "dawn",
            DayPart.Evening => "evening",
            _ => "night",
        };
    }

    private void Talk()
    {
        AudioManager.Instance.PlaySound("Solitaire_Pop01");
        var isRipe = HavrestMgr.Instance.IsOpen && HavrestMgr.Instance.GetHarvestCD() <= 0;
        // Every third time he speaks of a harvest that waits.
        if (isRipe && chats % 3 == 0)
            Say("point", "harvest");
        else
            Say(chats % 2 == 0 ? "happy" : "talk", "tap");
        chats++;
    }

    private void Hush()
    {
        hush?.Kill();
        bubble.KillTweens();
        bubble.Scale = Vector2.Zero;
    }

    private void Say(string clip, string occasion)
    {
        Hush();
        pelican.Play(clip, loop: false);
        pelican.Queue("idle");
        bubble.Find<Label>("Label")!.Key = PelicanLines.Next(occasion, inOrder: occasion == "tap");
        bubble.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        hush = Tweens.Delay(Reading, () => bubble.ScaleTo(0, 0.15f), bubble);
    }
}
