using System.Numerics;
using Engine;
using Game.Common;
using Game.UI;

namespace Game.Tests.UI;

public sealed class ShortcutTests : Scene
{
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(86_399, "23:59:59")]
    [InlineData(86_459, "1d")]
    [InlineData(90_000, "1d 01h")]
    public void ADurationIsWritten(long seconds, string text) => Assert.Equal(text, VrUtils.displayTimeStr(seconds));

    [Fact]
    public void WhatCannotBeReadGivesAHarmlessValue()
    {
        Assert.Equal(9999, VrUtils.Millisecond2Datetime(253_402_300_799_999).Year);
        Assert.Equal([1970, 1970], [VrUtils.Millisecond2Datetime(253_402_300_800_000).Year, VrUtils.Second2Datetime(long.MinValue).Year]);
        Assert.Equal((new Color(255, 165, 0), Color.White), (StringUtils.StringToColor("FFA500"), StringUtils.StringToColor("zz")));
        Assert.Equal("AbC", StringUtils.UPPER_UNDERLINE_2_UpperCamelCase("AB__C_"));
    }

    [Fact]
    public void TheSpinnerCallsBackOnlyWhenItGivesUp()
    {
        var calls = 0;
        Global.ShowUIWaiting(1, () => calls += 10);
        Global.HideUIWaiting();
        Global.ShowUIWaiting(1, () => calls++);
        Assert.True(Global.IsUIWaiting());

        Host.Step(3);
        Assert.Equal((1, false), (calls, Global.IsUIWaiting()));
    }

    [Fact]
    public void AWindowIsInConflictOnlyWithAMoreImportantOne()
    {
        var rules = ConflictDialogManager.Instance;
        rules.InitConfigs();
        const string Settings = "Osk3UI/Setting/Setting", Notice = "Osk3UI/Common/Notice";
        var window = UIManager.Instance.OpenWindow(Settings)!;

        Assert.True(rules.CheckConflict(Settings, new Dictionary<string, UIWindow> { [Notice] = window }));
        Assert.False(rules.CheckConflict(Notice, new Dictionary<string, UIWindow> { [Settings] = window }));
        Assert.False(rules.CheckConflict("without a row", new Dictionary<string, UIWindow> { [Notice] = window }));
    }

    [Fact]
    public void QuickTapsSwellATaggedPartAndLeaveItItsSize()
    {
        var desk = new GameObject("Desk");
        var bell = new GameObject("Bell", desk) { Tag = CommonUtils.DoScaleTag, Scale = new Vector2(2) };
        for (var i = 0; i < 3; i++)
        {
            CommonUtils.DoScale(desk, checkTag: true);
            Host.Step(0.07f);
        }
        Assert.InRange(bell.Scale.X, 2.1f, 2.2f);
        Assert.Equal(Vector2.One, desk.Scale);

        Host.Step(0.3f);
        Assert.Equal(new Vector2(2), bell.Scale);
    }
}
