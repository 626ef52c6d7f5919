/*
 * Drives the settings windows through a scripted player that taps, waits and looks for nodes by
 * name, then compares the screen with the singletons behind it: the saved storage, the sound
 * events and the two waiting overlays. xUnit builds a new instance for each case and disposes it
 * afterwards, so no Player is shared between cases.
 */
using Engine;
using Engine.Audio;
using Game.Downloads;
using Game.Home;
using Game.Profile;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.UI;

public sealed class SettingsTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ASavedLanguageThatIsNotSpokenGivesWayToEnglishAndConfirmingItChangesNothingElse()
    {
        var saved = StorageManager.Instance.GetStorage<StorageCommon>();
        // Stored before the window opens, so the screen starts from a language it cannot offer: of
        // 17 configured languages one is enabled.
        saved.Locale = "de";
        UIManager.Instance.OpenWindow("Osk3UI/Setting/Setting");
        player.Do("wait 1\ntap ButtonMultilingual\nwait 1\ntext en/Text English\nsee en/Image");
        Assert.Equal(
            ("en", 1, 17),
            (
                saved.Locale,
                LanguageModel.Instance.GetCfg().Values.Count(static each => each.IsEnabled),
                LanguageModel.Instance.GetCfg().Count
            )
        );
        player.Do("tap OKtButton\nwait 1\ngone OKtButton\nsee ButtonMultilingual");
    }

    [Fact]
    public void TheWheelTurnsWhilePurchasesAreRestoredAndLeavesThatOfAPurchase()
    {
        UIManager.Instance.OpenWindow("Osk3UI/Setting/Setting").Click("Set/RestoreButton");
        // Has to be read before the second overlay opens, because that one closes the wheel.
        var turned = WaitingCtrl.Instance.IsOpening();
        WaitingManager.Instance.OpenWindow();
        player.Do("wait 1");
        Assert.Equal((true, false, true), (turned, WaitingCtrl.Instance.IsOpening(), WaitingManager.Instance.IsOpening()));
    }

    [Fact]
    public void TheSwitchForSoundsSilencesButtonsTooAndClicksOnlyWhenTurnedOn()
    {
        var clicks = 0;
        UIManager.Instance.OpenWindow("Osk3UI/Setting/Setting");
        player.Do("wait 1");
        Sound.Began += _ => clicks++;
        // The numbers are a running total. The first tap switches sounds off and is itself silent,
        // the third switches them on again and is heard.
        foreach (var (button, heard) in new[] { ("ButtonSound", 0), ("ButtonMusic", 0), ("ButtonSound", 1), ("ButtonMusic", 2) })
        {
            player.Do("tap " + button);
            Assert.Equal(heard, clicks);
        }
    }

    [Fact]
    public void TheSmallPrintHidesTheWayToTheCheckOfFiles()
    {
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        player.Do("wait 1");
        // Two rounds of three taps on two texts make twelve; the check at the top of the loop
        // finds the window still closed after none and after six.
        for (var rounds = 0; rounds < 2; rounds++)
        {
            Assert.False(UIManager.Instance.IsWindowOpen(AssetCheck.Path));
            foreach (var text in (string[])["UserID", "Version"])
                for (var taps = 0; taps < 3; taps++)
                    player.Do("tap Set/Text/" + text);
        }
        Host.Step(0.5f);
        Assert.True(UIManager.Instance.IsWindowOpen(AssetCheck.Path));
    }
}
