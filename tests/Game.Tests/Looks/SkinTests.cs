/*
 * Covers card skins from earning and choosing them to wearing them in a level. The tests drive a
 * game through Player, change what is owned through CardSkinModel or player items, and then read
 * the worn back from the model or from CardFaces, which holds the picture in use. Two of them
 * clear chosen lessons first, so that just those can run. The download test swaps the model's
 * source for Missing, which keeps each request open until the test answers it.
 */
using Game.Cards;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Cards.Skins;
using Game.Config;
using Game.Config.General;
using Game.Debug;
using Game.Guide;
using Game.Tests.Home;
using Game.UI;
using Game.Wallet;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Tests.Looks;

public sealed class SkinTests
{
    // A skin's id is also the name of its button.
    private const int Front = 1;
    private const int Shell = 2;
    private const int Blossom = 3;
    private const int Sun = 4;
    private const int Hibiscus = 6;
    private const int LockedMoon = 14;

    private static CardSkinModel Model => CardSkinModel.Instance;

    /// <summary>
    /// Read anew at each use, so it follows every change of skin.
    /// </summary>
    private static int Back => Model.GetCurrentSkinIdByType(CardSkinType.Back);

    [Fact]
    public void AfterLevel21SheGetsASkinAndIsShownHowToWearIt()
    {
        using var player = new Player(withLessons: true);
        SetModel.Instance.FirstChangeName = true;
        // Marks the lessons as learned and then reopens only these five, so no other lesson gets
        // in between.
        GuideCommands.LearnAll();
        Array.ForEach(
            [CardSkinSetting, CardSkinEnter, CardSkinSwitch, CardSkinChoose, CardSkinEnd],
            QZ7GameGuideManager.Instance.ClearGuide
        );
        // With level 21 set there is no skin yet. It takes level 22, and the restart, for the skin
        // and its lessons to arrive.
        CardsPast.SetLevel(21);
        Assert.Empty(Model.AddEarnedSkins());
        Assert.False(Model.ShouldShow());
        CardsPast.SetLevel(22);
        player.Restart();
        var said = new List<string>();
        // Runs until the last lesson is done. The limit of 90 rounds keeps a stuck lesson from
        // hanging the test, and each sentence is noted once however many rounds it stays.
        for (var i = 0; i < 90 && QZ7GameGuideManager.Instance.CheckHomeGuide(CardSkinEnd); i++)
        {
            if (Pupil.Words is { } words && !said.Contains(words))
                said.Add(words);
            Pupil.GoOn();
            player.Do("wait 1.2");
        }
        // One sentence for each of the five lessons.
        Assert.Equal((5, Hibiscus), (said.Count, Back));
        player.Do("key Escape\nwait 1\nsee BtnNextGoToLevel");
    }

    [Fact]
    public void TheLessonWaitsForTheSideThatHasAChoice()
    {
        using var player = new Player(withLessons: true);
        GuideCommands.LearnAll();
        QZ7GameGuideManager.Instance.ClearGuide(CardSkinChoose);
        // One skin beyond the two she has from the start gives only one side something to choose
        // from.
        Model.AddSkin(Blossom);
        Assert.Equal([Front, Shell, Blossom], Model.GetOwnedSkins());
        UIManager.Instance.OpenWindow(ChooseSkinController.AssetPath);
        player.Do("wait 1");
        // The window opens on the side without a choice, so the lesson must hold back until the
        // Front tab is tapped.
        Assert.False(QZ7GameGuideManager.Instance.CheckGuideIsRunning());
        player.Do("tap ButtonObject/Front\nwait 1");
        Assert.True(QZ7GameGuideManager.Instance.CheckIsRunningGuideId(CardSkinChoose));
    }

    [Fact]
    public void ASkinIsPutOnInTheMiddleOfALevelButALockedOneIsNot()
    {
        using var player = new Player();
        CardUtil.AddPlayerItem(CardItemType.CardSkinBack2, 1);
        // The same skin given twice must be listed once.
        CardUtil.AddPlayerItem(CardItemType.CardSkinBack2, 1);
        Assert.Equal([Front, Shell, Sun], Model.GetOwnedSkins());
        player.Enter();
        UIManager.Instance.OpenWindow(UINameConst.Settings);
        // The ids serve as button names. The tap on the locked moon comes after the one on the sun
        // and must not replace it, and the missing home button shows that the level is still open.
        player.Do(
            $"""
            wait 0.5
            tap CardSkinButton
            wait 0.5
            tap {Sun}/Root
            tap {LockedMoon}/Root
            wait 0.3
            key Escape
            wait 0.5
            gone BtnNextGoToLevel
            """
        );
        Assert.Equal("cards/back-sun", CardFaces.Back);
    }

    [Fact]
    public void AFailedDownloadCanBeTriedAgainAndALevelFallsBack()
    {
        using var player = new Player();
        var source = new Missing();
        Model.Source = source;
        Model.UseSkin(Sun);
        UIManager.Instance.OpenWindow(ChooseSkinController.AssetPath);
        // The second tap falls into the running download and must not ask for another, which is
        // why exactly one request is expected.
        player.Do($"wait 0.5\ntap {Sun}/Root\nwait 0.5\ntap {Sun}/Root\nsee {Sun}/Root/DownloadGroup/Loading");
        var answer = Assert.Single(source.Asked);
        answer(false);
        // After the failure the cloud stands in place of the loading sign, so the skin is on offer
        // again.
        player.Do($"wait 0.1\nsee {Sun}/Root/DownloadGroup/Cloud\nkey Escape\nwait 1.5");
        player.Enter();
        // The sun was set as worn but cannot be had, so entering the level puts the shell on in
        // its place.
        Assert.Equal((Shell, "cards/back-shell"), (Back, CardFaces.Back));
    }

    /// <summary>The skin with the sun must be fetched first.</summary>
    private sealed class Missing : SkinSource
    {
        /// <summary>
        /// Keeps the callbacks unanswered, so the test decides when and how a download ends.
        /// </summary>
        public List<Action<bool>> Asked { get; } = [];

        public override bool Has(CardSkin skin) => skin.Id != Sun;

        public override void Fetch(CardSkin skin, Action<bool> done) => Asked.Add(done);
    }
}
