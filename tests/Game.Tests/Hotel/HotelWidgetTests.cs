/*
 * Checks small parts of a hotel level's interface: the HUD's love meter and goal, the button for a
 * run of wins, the lesson's plate and speaker, and a reward cell. A test puts its data into a
 * singleton or hangs a node under the effect root, then lets time pass with Host.Step and reads
 * what the widgets show. Animations are checked half way and at their end, so the length and order
 * of the steps belong to what is tested.
 */
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tests.Hotel;

public sealed class HotelWidgetTests : HotelScene
{
    [Fact]
    public void TheLoveMeterLightsEachAwardWhenItsBarGetsThereAndTheGoalGrowsWhenItLands()
    {
        // Its awards of 10, 20 and 40 coins come at 10, 20 and 30 points of love; 1,085 coins are earned.
        var level = new SampleLevel();
        HotelWindows.Instance.Sample = level;
        var hud = OpenHud();
        Assert.Null(hud.LoveProgressbar);
        // The love points add up to marks at 10, 30 and 60, so 35 passes two awards worth 10 + 20
        // = 30 coins. The goal shows 1085 - 30 = 1055 until those coins land.
        level.Love = 35;
        Host.Step(2);
        var meter = hud.LoveProgressbar!;
        Assert.DoesNotContain(meter.AwardDatas, award => award.IsGet);
        Assert.Equal("1055", hud.TsObjective.Get<Label>()!.Text);
        Host.Step(1);
        Assert.Equal([true, true, false], meter.AwardDatas.Select(award => award.IsGet));
        Host.Step(2);
        Assert.Equal("1085", hud.TsObjective.Get<Label>()!.Text);

        // 90 lies beyond the last mark, so the slider has to stop at 1 and light the third award.
        level.Love = 90;
        var landed = 0;
        hud.FlyLovingHeart(default, () => landed++);
        Host.Step(4);
        Assert.Equal((1f, true, 1), (meter.ProgressSlider.Value, meter.AwardDatas[2].IsGet, landed));
    }

    [Fact]
    public void AGoalOfNothingIsFullAndNoTimeIsEmpty()
    {
        // Goal and time are both zero, so a plain division would give 0 / 0 for either bar.
        HotelWindows.Instance.Sample = new SampleLevel
        {
            CompleteTarget = 0,
            Current = 0,
            LevelTime = 0,
            LastTime = 0,
        };
        var top = OpenHud().Node.Find("TopLeft")!;
        Assert.Equal(
            (1f, 0f),
            (top.Find<Slider>("TopCenterGroup/LevelObjective/ProgressSlider")!.Value, top.Find<Image>("Timer/FillAreaRed")!.Fill)
        );
    }

    [Fact]
    public void ARunOfWinsEndsOnceWhenItsTimeIsUp()
    {
        var ends = Listen(EventEnum.HOTEL_KEEP_WIN_END);
        ClientMgr.Instance.CurKeepWinStorage = new StorageKeepWin
        {
            IsInActivity = true,
            EndTime = Utils.GetTimeStampSeconds() + 90,
        };
        var button = KeepWinButtonController.Create(UIRoot.Instance.EffectRoot)!.Node;
        Host.Step(1);
        Assert.Equal("00:01:30", button.Find<Label>("Text")!.Text);
        // Two minutes pass the end, which was 90 seconds ahead. The steps that follow give the
        // button time to tell it again, which a count of 1 rules out.
        Clock.Skip(minutes: 2);
        Host.Step(3);
        Assert.Equal((1, false, false), (ends.Count, button.Active, ClientMgr.Instance.InKeepWinActivity));
    }

    [Fact]
    public void ALessonsPlateDisappearsAtOnceOrWithinASecond()
    {
        var tree = Resources.Load<GameObject>("Prefabs/GuideTip")!;
        var tip = GameObject.Instantiate(tree, UIRoot.Instance.EffectRoot).Add<HotelGuideTip>();
        tip.Show();
        tip.Hide(immediately: false);
        Host.Step(0.5f);
        // Shown again, but not for longer.
        tip.Show();
        // Show brings the plate back to full alpha but does not call off the hide already running,
        // so the plate is gone 1.3 seconds later without another Hide.
        Host.Step(0.3f);
        var wasSeen = tip.Node is { Active: true } && tip.Get<Group>()!.Alpha == 1;
        Host.Step(1);
        Assert.Equal((true, false), (wasSeen, tip.Node.Active));
        tip.Show();
        tip.Hide(immediately: true);
        Assert.False(tip.Node.Active);
    }

    [Fact]
    public void AnEventsOwnSpeakerStandsInForThePelicanAtHisOwnSize()
    {
        var tree = Resources.Load<GameObject>("Prefabs/GuideNpc")!;
        var speech = GameObject.Instantiate(tree, UIRoot.Instance.EffectRoot).Add<HotelGuideNpcSay>();
        var guest = Sprites.Get("icons/diamond");
        speech.ActivityNpcSay("UI_in_tutorial", default, guest, scale: 1);
        var portrait = speech.Node.Find("characterGroup/characterImage3")!;
        Assert.Equal((true, false, guest!.Size), (portrait.Active, speech.HasHead, portrait.Size));
        speech.NpcSay("UI_in_tutorial", default, whoSay: 0, scale: 1, "");
        Assert.Equal((false, true), (portrait.Active, speech.HasHead));
        // Show follows at once, so the hiding that has just begun must not switch the node off a
        // moment later.
        speech.HideAnim();
        speech.Show();
        Host.Step(1);
        Assert.Equal((true, 1f), (speech.Node.Active, speech.Node.Find("TextGroup")!.Get<Group>()!.Alpha));
    }

    [Fact]
    public void ARewardsCellShowsOnlyKnownItems()
    {
        var node = new GameObject("Cell", UIRoot.Instance.EffectRoot);
        var count = new GameObject("Count", node).Add<Label>();
        var cell = node.Add<UIReputationRewardCell>();
        cell.UpdateDisplay(ResourceId.Diamond, 12);
        // Hidden first, so that an inactive node after the unknown id shows that the cell was not
        // brought back, and the old "12" that its count was left alone.
        cell.Hide();
        cell.UpdateDisplay(-5, 3);
        Assert.Equal(("12", false), (count.Text, node.Active));
    }

    private static HotelGameUIController OpenHud() =>
        UIManager.Instance.OpenWindow<HotelGameUIController>(UINameConst.HotelGameUI, UIWindowType.Fixed)!;
}
