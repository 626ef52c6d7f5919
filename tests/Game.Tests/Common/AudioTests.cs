/*
 * Checks which sounds start, go on, fall silent and end, from single effects to music, curtains
 * and furniture. Tests of real output open the sound without a device and pull samples through
 * Sound.Read, which IsHeard turns into a yes or no. Tests that care only about which sound starts
 * collect names from Sound.Began instead. AudioManager is shared, so a test sets the duplicate
 * rules it relies on before it plays anything.
 */
using Engine;
using Engine.Audio;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Rooms;
using Game.UI;

namespace Game.Tests.Common;

public sealed class AudioTests : Scene
{
    private const string Ticking = "Solitaire_coinChangeScroll";

    private static AudioManager Manager => AudioManager.Instance;

    [Fact]
    public void OneEffectIsTurnedDownHeldAndStoppedByItself()
    {
        Sound.Open(device: false);
        Manager.ignoreDuplicateSounds = true;
        var audio = Manager.GetAudio(Manager.PlaySound(Ticking, loop: true))!;
        // With duplicates ignored, a second request returns the id of the effect that is already
        // playing.
        Assert.Equal(audio.audioID, Manager.PlaySound(Ticking));
        // The effect need not sound at once, so this polls in real time for up to ten seconds.
        Assert.True(SpinWait.SpinUntil(IsHeard, TimeSpan.FromSeconds(10)));

        (Action Silence, Action Back)[] ways =
        [
            (() => audio.SetVolume(0, 0.1f), () => audio.SetVolume(1, 0)),
            (audio.Pause, audio.Resume),
            (static () => Manager.globalVolume = 0, static () => Manager.globalVolume = 1),
        ];
        // Each way silences the same looping effect and brings it back, so a later way only proves
        // something if the one before has restored the sound.
        foreach (var (silence, back) in ways)
        {
            silence();
            Assert.False(IsHeard());
            back();
            Assert.True(IsHeard());
        }

        // Stop does more than silence: the manager must no longer find the effect by its name.
        audio.Stop();
        Assert.Equal((false, null), (IsHeard(), Manager.GetAudio(Ticking)));
    }

    [Fact]
    public void MusicIsKnownByItsIdAndPlaysOnWhereDoublesAreIgnored()
    {
        Sound.Open(device: false);
        Manager.ignoreDuplicateMusic = false;
        // Music and effects draw ids from one count, so the looping effect takes 1 between the two
        // pieces of music.
        Assert.Equal(
            [0, 1, 2],
            new[]
            {
                Manager.PlayMusic("home"),
                Manager.PlaySound(Ticking, loop: true),
                Manager.PlayMusic("home", volume: 1, loop: true, persist: false),
            }
        );
        // The second "home" has replaced the first, whose id 0 finds nothing, while the effect
        // between them plays on.
        Assert.Equal(
            (null, 1, 2),
            (Manager.GetMusicAudio(0), Manager.GetAudio(Ticking)?.audioID, Manager.GetAudio("home")?.audioID)
        );
        Manager.ignoreDuplicateMusic = true;
        // With doubles ignored, asking for "home" again gives the id 2 it already has. An empty
        // name gives -1.
        Assert.Equal(
            [2, -1, 2],
            new[] { Manager.PlayMusic("home"), Manager.PlayMusic(""), Manager.PlayMusic("home", loop: true) }
        );
        // Id 2 belongs to music, so stopping a sound by that id leaves it alone.
        Manager.StopSoundById(2);
        Assert.NotNull(Manager.GetMusicAudio(2));

        Manager.OnSceneLeft();
        Assert.NotNull(Manager.GetMusicAudio(2));
        // A piece started by name alone ends with the scene, unlike "home", which was asked for
        // again with loop set.
        var passing = Manager.PlayMusic("loading");
        Manager.OnSceneLeft();
        Assert.Null(Manager.GetMusicAudio(passing));
        // Native ids count down from -100, which keeps them apart from the manager's ids, counting
        // up from 0, and from the -1 of a refused play.
        Assert.Equal((-100, -101), (Manager.GetNativeAudioId(), Manager.GetNativeAudioId()));

        Manager.SoundClose = true;
        Assert.Equal((-1, -1), (Manager.PlaySound(Ticking), Sdk.Plugins.KorvelNativeBridge.PlaySound(Ticking, loop: false)));
    }

    [Fact]
    public void CoinsTickNoLongerThanACounterCounts()
    {
        Sound.Open(device: false);
        UITweenNumber.Create(new GameObject("Purse").Add<Label>(), 250, 0.5f).WithSound();
        // A window opens meanwhile and shows its number at once.
        UITweenNumber.Create(new GameObject("Shop").Add<Label>(), 250, 0).WithSound();
        // Both counters use the same ticking. The one that ends at once must not silence it while
        // the first still has half a second to count.
        Assert.NotNull(Manager.GetAudio(Ticking));
        Host.Step(1);
        Assert.Null(Manager.GetAudio(Ticking));
    }

    // The longest of twenty plays lasts so many times as long as the shortest: a higher sound is over sooner.
    [Theory]
    [InlineData("Solitaire_cardMove01", 1.002, 1.012)]
    [InlineData("Solitaire_cardFlip", 1.05, 1.28)]
    public void NoTwoEffectsAreAlikeYetNotesStayInTuneAndTheDealKeepsItsChance(string sound, double least, double most)
    {
        Sound.Open(device: false);
        Host.Random = new Random(7);
        // Length gives -1 while nothing but silence is read, so this waits until the effect can be
        // heard before measuring.
        Assert.True(SpinWait.SpinUntil(() => Length() > 0, TimeSpan.FromSeconds(10)));
        var lengths = Enumerable.Range(0, 20).Select(_ => Length()).ToList();
        Assert.InRange(lengths.Max() / lengths.Min(), least, most);
        // The game's random numbers must stand where the seed put them. If varying a sound drew
        // from them, the first number here would differ from that of a fresh Random(7).
        Assert.Equal(new Random(7).Next(), Host.Random.Next());

        double Length()
        {
            Manager.PlaySound(sound);
            var second = new float[2 * 44100];
            // One second is read for each play, so an effect has to end within it to be measured.
            Sound.Read(second);
            return Array.FindLastIndex(second, static sample => sample != 0);
        }
    }

    [Theory]
    [InlineData(CutSceneCtrl.CutSceneType.Black)]
    [InlineData(CutSceneCtrl.CutSceneType.Normal, "sfx_ui_Change_scene")]
    public void ACurtainThatOpensByItselfIsHeardOnlyWhenItCloses(CutSceneCtrl.CutSceneType curtain, params string[] sounds)
    {
        var heard = new List<string>();
        var stages = 0;
        Sound.Began += heard.Add;
        // Both curtains report three stages within the four seconds, but only Normal begins a
        // sound, and only once.
        CutSceneCtrl.Instance.Play(curtain, _ => stages++, 0);
        Host.Step(4);
        Assert.Equal(3, stages);
        Assert.Equal(sounds, heard);
    }

    // The event's values say whether the piece is a wall, and in which room it stands. Values that cannot be read make no sound.
    [Theory]
    [InlineData(EventEnum.OnRoomCompleteItemDrop, "sfx_room_decor_selectedwall", true)]
    [InlineData(EventEnum.OnRoomCompleteItemDrop, "", false, 1)]
    [InlineData(EventEnum.OnRoomCompleteItemDrop, "sfx_room_decor_Complete02_drop", false, 3)]
    [InlineData(EventEnum.OnRoomCompleteItemDrop, "sfx_room_decor_Complete02_drop", false)]
    [InlineData(EventEnum.OnRoomCompleteItemDrop, "", false, "3")]
    [InlineData(EventEnum.OnSelectComfirm, "sfx_room_decor_selectedwall", true)]
    [InlineData(EventEnum.OnSelectComfirm, "sfx_room_decor_selected_8001", false, 1)]
    [InlineData(EventEnum.OnSelectComfirm, "", 1)]
    public void FurnitureIsHeardByWhatItsEventTells(string name, string sound, params object[] told)
    {
        var heard = new List<string>();
        Sound.Began += heard.Add;
        // Init comes before the event, since the model has to be listening when it is told.
        HotelAudioModel.Instance.Init();
        EventDispatcher.Tell(name, told);
        Host.Step(1.5f);
        // Joining the names checks for silence and for doubles at once: no sound gives an empty
        // text, and a sound begun twice would give its name twice.
        Assert.Equal(sound, string.Concat(heard));
    }

    [Fact]
    public void EverythingIsHeldOrStoppedAtOnce()
    {
        Sound.Open(device: false);
        Manager.PlaySound(Ticking, loop: true);
        Assert.True(SpinWait.SpinUntil(IsHeard, TimeSpan.FromSeconds(10)));
        // Disabling holds the looping effect instead of ending it, as it need not be played again
        // after enabling.
        Manager.SetSoundEnable(false);
        Assert.False(IsHeard());
        Manager.SetSoundEnable(true);
        Manager.PlayMusic("home", loop: true);
        Assert.True(SpinWait.SpinUntil(Manager.AnyMusicPlaying, TimeSpan.FromSeconds(10)));

        // A piece that was paused alone goes on with all music, and the other way round.
        var music = Manager.GetAudio("home")!;
        music.Pause();
        Manager.ResumeAllMusic();
        Assert.True(music.playing);
        Manager.PauseAllMusic();
        music.Resume();
        Assert.True(music.playing);

        (Action Act, bool Plays)[] ways =
        [
            (Manager.PauseAll, false),
            (Manager.ResumeAll, true),
            (static () => Manager.StopAll(0.1f), false),
        ];
        foreach (var (act, plays) in ways)
        {
            act();
            // IsHeard is evaluated first and reads a whole second, longer than the 0.1 second fade
            // of StopAll, before the music is asked about.
            Assert.Equal((plays, plays), (IsHeard(), Manager.AnyMusicPlaying()));
        }
    }

    // In the second half of the next second, when every fade is over.
    private static bool IsHeard()
    {
        // Two channels at 44100 samples a second make 88200 values; skipping the first 44100 of
        // them leaves out half a second.
        var stereo = new float[2 * 44100];
        Sound.Read(stereo);
        return stereo.AsSpan(44100).ContainsAnyExcept(0);
    }
}
