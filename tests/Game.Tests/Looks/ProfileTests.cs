/*
 * Covers the player's name and portrait: which names are accepted, how the first question for them
 * is answered, and how portraits are picked and unlocked. The name rules are checked directly on
 * NickName, while the other tests drive a whole game through Player with short scripts of taps and
 * keys. Afterwards they read the result from the shared UserProfileModel.
 */
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Profile;
using Game.Tests.Home;
using Game.Wallet;
using Sdk.Core;

namespace Game.Tests.Looks;

public sealed class ProfileTests
{
    private const int Cat = 13;
    private const int Dog = 14;
    private const int Seal = 16;
    /// <summary>
    /// The item that unlocks the seal's portrait when the player receives it.
    /// </summary>
    private const int SealItem = 3016;

    private static UserProfileModel Model => UserProfileModel.Instance;

    /// <summary>
    /// Twelve Latin letters pass and thirteen fail, but for the Chinese character the border lies
    /// between five and six. A space with a zero-width space shows nothing and counts as invalid.
    /// The masked word is found inside other letters and in either case.
    /// </summary>
    [Theory]
    [InlineData("Twelve chars", null)]
    [InlineData("Thirteen char", "UI_Pet_InvalidName")]
    [InlineData("海海海海海", null)]
    [InlineData("海海海海海海", "UI_Pet_InvalidName")]
    [InlineData("Zoë 😀", null)]
    [InlineData("", "UI_Pet_InvalidName")]
    [InlineData(" \u200B", "UI_Pet_InvalidName")]
    [InlineData("aZZYZXa", "UI_Pet_Name_003")]
    public void ANameIsShortSeenAndPolite(string name, string? fault)
    {
        MaskWord.SetWord("zzyzx");
        Assert.Equal(fault, NickName.FaultOf(name));
    }

    [Fact]
    public void SheIsAskedOnceAndKeepsWhatSheTyped()
    {
        using var player = new Player(withLessons: true);
        player.Do(
            """
            tap portrait_3
            # The seal, which is locked.
            tap 1020 495
            wait 0.2
            tap InputField
            wait 0.5
            tap InputField
            key Ctrl+A
            type Anna-Magdalena
            key Return
            wait 1
            """
        );
        // Ending the game and going on shows that the answers were saved: the question does not
        // return. The name of 14 characters was cut to 12, and the locked seal left portrait 3 in
        // place.
        player.Kill();
        player.Do("gone NicknameGroup");
        Assert.Equal(("Anna-Magdale", 3), (Model.GetNickName(), Model.GetCurPortraitId()));
    }

    [Fact]
    public void EscapeDropsThePickAndLeadsBackToTheSettings()
    {
        using var player = new Player();
        // Tapping portrait_2 only marks it. Escape leaves without keeping it, so the current
        // portrait is still 1 at the end.
        player.Do(
            """
            tap IntegrationButton
            wait 0.5
            gone CardSkinButton
            tap ChoosePortraitButton
            wait 0.5
            tap portrait_2
            key Escape
            wait 0.5
            see ChoosePortraitButton
            """
        );
        Assert.Equal(1, Model.GetCurPortraitId());
    }

    [Fact]
    public void PortraitsComeByStarsAndAsItems()
    {
        using var player = new Player();
        // Adding 79 minus the stars already earned leaves the player one star short whatever she
        // had: with 5, 74 are added.
        var had = Model.BehaviourModel.GetBehaciourCnt(UserBehaviourType.GetStarCnt);
        Model.Init();
        // The cat comes with the eightieth star.
        UserData.Instance.AddRes(ResourceId.Star, 79 - had);
        player.Do("wait 0.1");
        // At 79 stars nothing may unlock yet. The level won below brings the missing one.
        Assert.False(Model.TryUnlockPortrait());
        player.Enter();
        Assert.True(player.Play());
        player.Do("wait-for ContinueButton 30\nwait 1.5\ntap ContinueButton\nwait-for ClaimReward 30");
        Assert.True(Model.IsPortraitUnlocked(Cat));
        // While the portrait flies, a tap on the level button counts.
        player.Do("wait 1.6\ntap ClaimReward/Shade\nwait 0.4\ntap 1184 680\nwait-for StarGameBtn");

        // The item unlocks its own portrait only, so the dog stays locked.
        CardUtil.AddPlayerItem((CardItemType)SealItem, 1);
        Assert.Equal((false, true), (Model.IsPortraitUnlocked(Dog), Model.IsPortraitUnlocked(Seal)));
    }
}
