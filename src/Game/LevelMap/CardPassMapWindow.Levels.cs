/*
 * Draws the level buttons, flies the flag to a chosen level and decides which side buttons show.
 * OpenLevels runs once the road is built and hands RefreshCardPassShow to CardPassOpt, which is
 * told of each move of the road through UpdatePos. A tap on a level goes to FlagFlyToEnterPass,
 * which locks the map, flies the flag, stores the selection and then enters the level. Two levels
 * must be kept apart: the selected one, where the flag stands, and the running one, which is as
 * far as the player has come.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Homecoming;

namespace Game.LevelMap;

// The level buttons, the flag, and the ways along the road.
public sealed partial class CardPassMapWindow
{
    private const float FlightSeconds = 1;
    private const float Arc = 80;
    private const float NextScale = 1.25f;
    private const float FirstStarAfter = 1;
    /// <summary>
    /// The third star has risen 1 + 2 * 0.2 + 0.35 = 1.75 seconds after it is set up, within the
    /// 2.5 of StarsTake.
    /// </summary>
    private const float NextStarAfter = 0.2f;

    private static readonly Vector2 OverTheButton = new(8, 34);

    private CardPassOpt? mCardOpt;
    /// <summary>
    /// Set in OpenLevels and read by ShowWhatIsNew, which then waits for the stars.
    /// </summary>
    private bool hasRisingStars;

    private GameObject Flag => road!.Flag;

    private static bool IsFlagOnThisMap => Model.GetCurPassSelectMapId == Model.GetCurPassMapId;

    /// <summary>
    /// Null when the level is unknown, the road is not built yet, or this map has no button of that
    /// name.
    /// </summary>
    public GameObject? FindCardPassBtnByPassId(int passId) =>
        CardPassModle.Instance.GetCardPassDataByPassId(passId) is { } pass ? road?.Levels.TryFind(pass.PassResBtnName) : null;

    /// <summary>Takes the flag to a level that the player may play, and offers it.</summary>
    public void FlagFlyToEnterPass(int mapId, int passId)
    {
        // The lock also turns away a second tap while the flag is flying.
        if (mapId != Model.GetCurPassMapId || IsClickOtherBtn || !IsReached(passId))
            return;
        if (FindCardPassBtnByPassId(passId) is not { } place)
            return;
        if (road!.SideOf(place) != 0)
            road.ScrollTo(place);
        StartRoutine(Enter());

        IEnumerator Enter()
        {
            SetPassBtnClickState(true);
            // Gives null when the flag is already there, which costs one frame.
            yield return SetSelectPassFlagFly(place);
            // Stored only after the flight, because SideOfFlag reads the old selection to find
            // where the flag comes from.
            Model.SetCurPassSelectData(mapId, passId);
            UnlockClickState();
            // The index counts from 0, so level number 1 goes in as 0.
            HomeBar.GotoCardPassBattle(index: CardPassModle.NumberOf(passId) - 1);
        }
    }

    /// <summary>Back to the flag, on whichever map it stands.</summary>
    public void SetScorllViewToSelectPos()
    {
        if (IsFlagOnThisMap)
            road!.ScrollTo(Flag);
        else
            ChangeMapSceneByMapId(Model.GetCurPassSelectMapId);
    }

    /// <summary>
    /// Goes by the order of ids: with 12 running, 12 is reached and 13 is not. On a locked map no
    /// level is.
    /// </summary>
    private static bool IsReached(int passId) =>
        Model.GetCurPassMapState != CardPassMapState.Lock && passId <= Model.GetCurPassRunningId;

    /// <summary>
    /// Needs the road field to be set, since Flag and the search for buttons read it.
    /// </summary>
    private void OpenLevels(CoastRoad map)
    {
        // Without the flag here, the view starts at the running level. If that has no button on
        // this map, the flag stays hidden and nothing scrolls.
        var start = FindCardPassBtnByPassId(IsFlagOnThisMap ? Model.GetCurPassSelectId : Model.GetCurPassRunningId);
        // Asked first, because the buttons take the mark away.
        hasRisingStars = wonPassId > 0 && Model.GetCurStorageCardPassDataByPassId(wonPassId).CurUpStar;
        Flag.Active = IsFlagOnThisMap && start is not null;
        if (start is not null)
        {
            Flag.Position = start.Position + OverTheButton;
            map.ScrollTo(start);
        }
        mCardOpt = new CardPassOpt(map, RefreshCardPassShow);
        map.Moved += UpdatePos;
    }

    private void RefreshCardPassShow(GameObject cell, int index)
    {
        // Index 0 is the map's first level, so the ids of a map must follow one another without
        // gaps.
        var id = cardPassMapConfig!.PassInitId + index;
        var pass = CardPassModle.Instance.GetCardPassDataByPassId(id);
        var isReached = IsReached(id);
        var isHard = pass is { IsHard: true };
        var isDone = isReached && CardPassModle.Instance.IsWon(id);
        // A won hard level ends up as level-done-hard; one that is not reached shows level-locked,
        // hard or not.
        var look = isDone ? "done" : "running";
        if (isHard)
            look += "-hard";
        cell.Get<Image>()!.Show("level-map/level-" + (isReached ? look : "locked"));
        // The one that is next stands out; after the last there is none.
        var isNext = isReached && !isDone && id == Model.GetCurPassRunningId;
        cell.Find("Play")!.Active = isNext;
        cell.Scale = new Vector2(isNext ? NextScale : 1);
        var number = cell.Find<Label>("Text")!;
        number.Text = pass?.PassName ?? "";
        // The first match counts: a hard level is red only until it is won, then blue.
        number.Style =
            !isReached ? "button-grey"
            : isDone ? "button-blue"
            : isHard ? "button-red"
            : "button-green";
        // The stars of a level lie below its number.
        number.Node.Position = number.Node.Position with { Y = isReached ? 5 : 15 };
        var button = cell.Get<Button>()!;
        button.Interactable = isReached;
        button.OnClick(() =>
        {
            // FlagFlyToEnterPass tests the lock too, but only after the click would have sounded.
            if (IsClickOtherBtn)
                return;
            AudioManager.Instance.PlaySound(Click);
            FlagFlyToEnterPass(Model.GetCurPassMapId, id);
        });
        var stars = cell.Find("StarPanel")!;
        stars.Active = isDone;
        if (isDone)
            ShowStars(stars, id);
    }

    private void ShowStars(GameObject panel, int passId)
    {
        var record = Model.GetCurStorageCardPassDataByPassId(passId);
        var rises = record.CurUpStar;
        // Cleared at once, so that the next drawing shows the stars at full size without a rise.
        record.CurUpStar = false;
        var delay = FirstStarAfter;
        // The buttons are hidden while a plant grows, so the stars rise after it.
        if (IsGrowing(Won))
            delay += GrowsAfter + GrowthTakes;
        // A record of two stars shows star1 and star2. New ones rise after 1 and 1.2 seconds, or
        // after 3.7 and 3.9 when a plant grows first.
        for (var i = 0; i < 3; i++)
        {
            var star = panel.Find($"star{i + 1}")!;
            // A rise left from an earlier drawing would go on changing the scale.
            star.KillTweens();
            star.Active = i < record.StarNum;
            star.Scale = rises ? Vector2.Zero : Vector2.One;
            if (rises && star.Active)
                star.ScaleTo(1, 0.35f).SetEase(Ease.OutBack).SetDelay(delay + NextStarAfter * i);
        }
    }

    // A flag that is out of sight flies in from the edge of the screen.
    private Tween? SetSelectPassFlagFly(GameObject place)
    {
        var to = place.Position + OverTheButton;
        var side = SideOfFlag(road!);
        if (side != 0)
            Flag.Position = to with { X = side < 0 ? road!.InSight.Left : road!.InSight.Right };
        Flag.Active = true;
        // So close in X counts as being there; Y is not compared.
        if (Math.Abs(Flag.Position.X - to.X) <= 10)
        {
            Flag.Position = to;
            return null;
        }
        AudioManager.Instance.PlaySound("Solitaire_playerMarkFly");
        var flag = Flag;
        // Fixed before the flight, since the tween moves the flag itself.
        var from = Flag.Position;
        // From (100, 50) to (300, 90) this is (200, 250): midway, and 160 above the higher end.
        var pull = new Vector2((from.X + to.X) / 2, Math.Max(from.Y, to.Y) + 2 * Arc);
        return Tweens
            .Number(0, 1, FlightSeconds, share => flag.Position = Curve.Bend(from, pull, to, share), flag)
            .SetEase(Ease.InOutSine);
    }

    /// <summary>
    /// Negative means left or an earlier map, positive right or a later one, 0 in sight. With the
    /// flag on map 2 and map 3 shown it is -1.
    /// </summary>
    private int SideOfFlag(CoastRoad map) =>
        IsFlagOnThisMap ? map.SideOf(Flag) : Math.Sign(Model.GetCurPassSelectMapId - Model.GetCurPassMapId);

    private void ShowSideButtons(CoastRoad map)
    {
        var side = SideOfFlag(map);
        var id = Model.GetCurPassMapId;
        GetItem(Middle + "passSelectFlagPre").Active = side < 0;
        GetItem(Middle + "passSelectFlagBack").Active = side > 0;
        // The ways to other maps show only at an end of the road, and not where the maps
        // themselves end.
        GetItem(Middle + "BackBtn").Active = map.IsAtStart && !Model.IsFirstMapId(id);
        GetItem(Middle + "ForwardBtn").Active = map.IsAtEnd && !Model.IsEndMapId(id);
    }

    /// <summary>Gives buttons to the levels that are now in sight.</summary>
    public void UpdatePos() => mCardOpt?.UpdatePosition();
}
