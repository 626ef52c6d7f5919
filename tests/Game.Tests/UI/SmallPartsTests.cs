/*
 * Covers small pieces of the interface and the models behind them: prices, the currency bar, tips,
 * the block over a target, waiting routines, field binding, curtains, level numbers and the saved
 * language. A test typically sets up a model or a few nodes, lets time run with Host.Step and then
 * reads the nodes, the window stack or a counter raised by callbacks. The constructor steps the
 * host once, so each case begins with a scene that has already run for a moment.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Prefabs;
using Engine.UI;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Home;
using Game.Hotel;
using Game.Profile;
using Game.Store;
using Game.UI;

namespace Game.Tests.UI;

public sealed class SmallPartsTests : Scene
{
    public SmallPartsTests() => Host.Step(0.1f);

    [Fact]
    public void APriceIsThatOfThePlayersOwnGroup()
    {
        // The id is taken from the general shop list and then given a price of its own by
        // RefreshShopConfig, so "$7.5" shows that the refreshed row wins. An unknown id gives an
        // empty text instead of failing.
        var id = QZ7CfgGameConfigManager.Instance.ShopList[0].Id;
        HotelConfigManager.Instance.RefreshShopConfig(
            [
                new Shop
                {
                    Id = id,
                    Price = 7.5f,
                    OriginalPrice = 15,
                    Product_id = "hers",
                },
            ],
            []
        );
        Assert.Equal(
            ("$7.5", "", false),
            (CommonUtils.GetLocalizedPriceString(id), CommonUtils.GetLocalizedPriceString(-1), CommonUtils.HasProduct(id))
        );
        Assert.Equal("$15", StoreModel.Instance.GetShopConfigById(id)!.OldPriceText);
    }

    /// <summary>
    /// With 1 energy there is no tip, and null stands for no window. With 99 the tip says full, and
    /// 600 endless seconds give the infinite tip although the energy is just 1.
    /// </summary>
    [Theory, InlineData(1, 0, null), InlineData(99, 0, "UI_common_life_full"), InlineData(1, 600, "UI_common_life_infinite")]
    public void TheEnergyCounterSaysWhenNoMoreIsNeeded(int energy, int endless, string? tip)
    {
        HotelEnergyModel.Instance.SetEnergy(energy);
        // The model counts in milliseconds, the test data in seconds.
        HotelEnergyModel.Instance.SetEnergyUnlimitedTimeDirectly(endless * 1000);
        CurrencyUtils.Show(TopCurrencyType.Energy);
        Host.Step(1);
        var counter = CurrencyUtils.InsUi.Bar.GetSlotTransform(TopCurrencyType.Energy)!;
        counter.Get<Button>()!.Click();
        Assert.Equal(
            tip,
            UIManager.Instance.GetOpenedWindowByPath("CardCommonUI/Prefabs/TipBox")?.Node.Find<Label>("Input/Image/Text")!.Key
        );
        Assert.Equal((endless > 0, endless == 0), (counter.Find("Root/Infinite")!.Active, counter.Find("Root/Image")!.Active));
    }

    [Fact]
    public void ABarThatIsToldItsNumbersCountsOnFromThem()
    {
        CurrencyUtils.Show(TopCurrencyType.Coin | TopCurrencyType.Diamond);
        var bar = CurrencyUtils.InsUi.Bar;
        var ended = 0;
        // Once the bar no longer sets itself, it counts from the numbers it is told: 120 and 30
        // give 150, 5 and 4 give 9. Both callbacks raise the same counter, so 2 means that neither
        // was lost.
        bar.DisableAutoSet = true;
        bar.ShowEarlier(TopCurrencyType.Coin, 120);
        bar.ShowEarlier(TopCurrencyType.Diamond, 5);
        bar.AddGoldNumAni(30, () => ended++);
        bar.AddDiamondNumAni(4, () => ended++);
        Host.Step(1);
        Assert.Equal(
            ("150", "9", 2),
            (
                bar.Node.Find<Label>("CoinButton/Root/CountText")!.Text,
                bar.Node.Find<Label>("DiamondButton/Root/CountText")!.Text,
                ended
            )
        );
    }

    [Fact]
    public void ATipThatATouchHasClosedCanBeShownAgain()
    {
        var gift = new GameObject("Gift");
        // The second round is the point of the test: a tip closed by a touch must leave nothing
        // behind that keeps the next one from opening.
        for (var shows = 0; shows < 2; shows++)
        {
            TipBoxItemsController.ShowTip("", [], gift);
            Host.Step(0.5f);
            Assert.Single(UIManager.Instance.Stack);
            Pointer.Down(default);
            Pointer.Up(default);
            Host.Step(0.1f);
            Assert.Empty(UIManager.Instance.Stack);
        }
    }

    [Fact]
    public void ATipGoesWithWhatItPointsAt()
    {
        var gift = new GameObject("Gift");
        TipBoxController.ShowTip("Hint", gift);
        // The target goes before a single frame has passed, so the tip has to notice this by
        // itself in the next step.
        gift.Destroy();
        Host.Step(0.1f);
        Assert.Null(UIManager.Instance.GetOpenedWindowByPath("CardCommonUI/Prefabs/TipBoxTop"));
    }

    [Fact]
    public void ABlockTakesThePressesOnItsTargetUntilOneGoesElsewhere()
    {
        var target = new GameObject("Target", UIRoot.Instance.mRoot) { Size = new Vector2(200) };
        target.Add<HitArea>();
        target.Add<Canvas>().Order = 100;
        var clicks = 0;
        var ended = 0;
        target.Add<Button>().OnClick(() => clicks++);
        var block = UIBlockTarget.Create(target, _ => ended++, null);
        // The middle of the screen lies on the target, but while the block is there the press
        // reaches neither the button nor the end callback.
        Tap(Screen.Size / 2);
        Assert.Equal((0, 0), (clicks, ended));
        // A press away from the target ends the block, which calls back once and destroys itself.
        // The tap after it then reaches the button.
        Tap(new Vector2(10));
        Tap(Screen.Size / 2);
        Assert.Equal((1, 1, true), (clicks, ended, block.IsDestroyed));

        // When the target is destroyed the block goes too, but without its callback, so the count
        // stays at 1.
        block = UIBlockTarget.Create(target, _ => ended++, null);
        target.Destroy();
        Host.Step(0.1f);
        Assert.Equal((1, true), (ended, block.IsDestroyed));

        static void Tap(Vector2 pixel)
        {
            Pointer.Down(pixel);
            Pointer.Up(pixel);
            Host.Step(0.5f);
        }
    }

    [Fact]
    public void ARoutineWaitsForACallback()
    {
        Action? done = null;
        var steps = 0;
        UIRoot.Instance.StartRoutine(Run());
        Host.Step(1);
        Assert.Equal(1, steps);
        done!();
        Host.Step(0.1f);
        Assert.Equal(2, steps);

        IEnumerator Run()
        {
            // This waiter is answered at once and lets the routine go on. The next one keeps its
            // callback in done, so even a full second leaves steps at 1 until the test calls it.
            yield return new CallbackYieldWaiter(static atOnce => atOnce());
            steps++;
            yield return new CallbackYieldWaiter(later => done = later);
            steps++;
        }
    }

    [Fact]
    public void MarkedFieldsAreBoundAndThoseThatCannotBeAreLogged()
    {
        var node = new GameObject("Window");
        var text = new GameObject("Text", node).Add<Label>();
        // The other fields ask for a node that is missing, for a part that the node lacks, and for a string.
        TransformBind.BuildCache(typeof(Bound));
        // Adding the component wakes it, and that runs AutoBind. Just the first field finds its
        // label; the other three keep their initial values and account for one logged line each.
        Assert.Equal((text, null, null, ""), node.Add<Bound>().Fields);
        Assert.Equal(3, Lines.Count);
    }

    [Fact]
    public void CurtainsThatWereTakenDownCallNobodyAndAreHungAnew()
    {
        var curtains = CommonCutSceneCtrl.Instance;
        var covered = new List<int>();
        curtains.OpenCutScene(() => covered.Add(1));
        // Taken down before the opening has finished, so the first callback must never come. The
        // second opening has to build the curtains again, and its number is then the only one in
        // the list.
        curtains.Destory();
        Host.Step(2);
        Assert.False(curtains.IsInCutScene());
        curtains.OpenCutScene(() => covered.Add(2));
        Host.Step(2);
        Assert.Equal([2], covered);
    }

    [Fact]
    public void ALevelIsPassedOnceSheHasComeThatFar()
    {
        var maps = HotelMapModel.Instance;
        var next = maps.GetLatestLevelId();
        // The latest level itself already counts as passed; the one after it does not.
        Assert.Equal((true, false), (maps.IsPassedLevel(next), maps.IsPassedLevel(next + 1)));
        // 12034 is read as map 12 and index 34, the thousands and the rest, with its last digit 4
        // as the sub-level.
        Assert.Equal(
            (12, 34, 4),
            (CommonUtils.GetMapIdByLevelId(12034), CommonUtils.GetLevelIndex(12034), CommonUtils.GetSubLevelFromLevelId(12034))
        );
    }

    [Fact]
    public void ATreeCanSayWhichRoomWorldOrMapANodeStandsFor()
    {
        // Four different marks sit on one node, each with its own number, so a value read into the
        // wrong type would be noticed.
        var node = Prefab.Read(
            """<Node><UIRoomUpgradeParm RoomID="1" /><UINextWorldParm WorldId="2" /><UIPreWorldParm WorldId="3" /><UIWorldMapParm ID="4" /></Node>""",
            "marks.xml"
        );
        Assert.Equal(
            (1, 2, 3, 4),
            (
                node.Get<UIRoomUpgradeParm>()!.RoomID,
                node.Get<UINextWorldParm>()!.WorldId,
                node.Get<UIPreWorldParm>()!.WorldId,
                node.Get<UIWorldMapParm>()!.ID
            )
        );
    }

    [Theory, InlineData("", "en"), InlineData("de", "de")]
    public void TheFirstLanguageIsEnglishUnlessOneWasSaved(string saved, string first)
    {
        var common = Sdk.Storage.StorageManager.Instance.GetStorage<Sdk.Storage.StorageCommon>();
        common.OrigLocale = saved;
        // The tuple is evaluated from left to right, so the stored value is read after the call.
        // With nothing saved, the call returns "en" and also writes it to the storage.
        Assert.Equal((first, first), (LanguageModel.Instance.GetOrigLLocale(), common.OrigLocale));
    }

    /// <summary>
    /// Holds one field for each outcome of binding: found, node missing, part missing on the node,
    /// and a type that is no part at all.
    /// </summary>
    private sealed class Bound : UIWindow
    {
        [TransformBind("Text")]
        private Label? text = null;

        [TransformBind("Nowhere")]
        private Label? lost = null;

        [TransformBind("Text")]
        private Image? other = null;

        [TransformBind("Text")]
        private string plain = "";

        public (Label?, Label?, Image?, string) Fields => (text, lost, other, plain);

        protected override void PrivateAwake() => TransformBind.AutoBind(this);
    }
}
