/*
 * Plays effects and music through the static Sound and checks the samples that come out. A test
 * writes tones with Tone or uses shipped music, starts them, and then pulls the samples itself
 * with Hear and Take, since no device is open to read them. Hear skips the silence before the
 * first sound, and Take reads on from there. Two tests go below Sound and drive MusicReader and
 * Mixer directly.
 */
using System.Buffers.Binary;
using Engine.Audio;

namespace Engine.Tests.Audio;

public sealed class SoundTests : Scene, IDisposable
{
    private readonly OwnResources resources = new();

    public SoundTests() => Sound.Open(device: false);

    public void Dispose() => resources.Dispose();

    /// <summary>An even tone: what is heard of it tells volume and length.</summary>
    private void Tone(string name, int length, int rate = 44100)
    {
        // The header takes 44 bytes, each sample two. Numbers are written four bytes at a time, so
        // one entry can fill two fields of two bytes: 0x1_0001 becomes 01 00 01 00.
        var file = new byte[44 + 2 * length];
        "RIFF    WAVEfmt "u8.CopyTo(file);
        "data"u8.CopyTo(file.AsSpan(36));
        (int Place, int Value)[] header =
        [
            (4, file.Length - 8), // Bytes from here on.
            (16, 16), // The length of this description.
            (20, 0x1_0001), // Uncompressed, one channel.
            (24, rate),
            (28, 2 * rate), // Bytes a second.
            (32, 0x10_0002), // Two bytes a sample, 16 bits.
            (40, 2 * length), // Bytes of sound.
        ];
        foreach (var (place, value) in header)
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(place), value);
        // A quarter of full volume: it is heard as 0.25.
        for (var i = 0; i < length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + 2 * i), 8192);
        resources.Write($"sounds/effects/{name}.wav", file);
    }

    /// <summary>The left samples from the first that sounds: files are decoded on other threads.</summary>
    private static float[] Hear(int samples)
    {
        var stereo = new float[2];
        // Each try uses up one stereo sample, so the sample that ends the wait must head the
        // result. After five seconds it gives up without an exception, and the test's own asserts
        // have to notice.
        SpinWait.SpinUntil(
            () =>
            {
                Sound.Read(stereo);
                return stereo[0] != 0;
            },
            TimeSpan.FromSeconds(5)
        );
        return [stereo[0], .. Take(samples - 1)];
    }

    private static float[] Take(int samples)
    {
        var stereo = new float[2 * samples];
        // Music is decoded little more than a second ahead.
        for (var place = 0; place < stereo.Length; place += Mixer.Rate)
        {
            // Waiting before each piece keeps a slow decoder from putting silence into the result.
            // A piece of Mixer.Rate floats holds half as many stereo samples.
            SpinWait.SpinUntil(static () => !Sound.IsDecoding, TimeSpan.FromSeconds(5));
            Sound.Read(stereo.AsSpan(place, Math.Min(Mixer.Rate, stereo.Length - place)));
        }
        return Left(stereo);
    }

    private static float[] Left(float[] stereo) => [.. stereo.Where(static (_, place) => place % 2 == 0)];

    /// <summary>One round of a piece of music, from the first sample that sounds.</summary>
    private static float[] Music(string name)
    {
        using var reader = new NVorbis.VorbisReader(Resources.FindFile($"sounds/music/{name}.ogg")!);
        var stereo = new float[reader.TotalSamples * 2];
        reader.ReadSamples(stereo);
        var left = Left(stereo);
        // Hear begins at the first sample that is not zero, so the piece is turned to begin there
        // too: 0, 0, 5, 6 becomes 5, 6, 0, 0.
        var begin = Array.FindIndex(left, static sample => sample != 0);
        return [.. left[begin..], .. left[..begin]];
    }

    /// <summary>
    /// A thousand samples last 1000 / pitch, and twice as long from a file at half the rate. The
    /// file is written as "tone" but played as "Tone", so case must not matter.
    /// </summary>
    [Theory]
    [InlineData(1, 44100, 1000)]
    [InlineData(2, 44100, 500)]
    [InlineData(1, 22050, 2000)]
    public void AnEffectLastsAsLongAsItsPitchSays(float pitch, int rate, int expected)
    {
        Tone("tone", 1000, rate);
        Sound.Play("Tone", pitch: pitch);
        var heard = Hear(4000);
        Assert.Equal(0.25f, heard[100], 0.001f);
        Assert.InRange(heard.Count(static sample => sample != 0), expected - 1, expected + 1);
    }

    /// <summary>
    /// Forty tones of 0.25 would add up to 10, yet the peak must stay below 0.944. After
    /// StopEffects no sample may be louder than the one before it, down to silence.
    /// </summary>
    [Fact]
    public void ManyEffectsAtOnceGetNoCrackle()
    {
        for (var i = 0; i < 40; i++)
            Tone("tone" + i, 4000);
        Sound.Preload("tone0");
        for (var i = 0; i < 40; i++)
            Sound.Play("tone" + i);
        // Half a decibel is left for the way from one sample to the next.
        Assert.InRange(Take(3000).Max(), 0.9f, 0.944f);
        Sound.StopEffects();
        var fading = Take(3000);
        for (var i = 1; i < fading.Length; i++)
            Assert.True(fading[i] <= fading[i - 1]);
        Assert.Equal(0, fading[^1]);
    }

    /// <summary>
    /// Plays with no read between them share one id and one volume. After a read, the next play is
    /// a sound of its own. Stopping the first must leave the second, which still has samples left
    /// after the 3000 taken for the fade.
    /// </summary>
    [Fact]
    public void TenCoinsInOneFrameSoundOnce()
    {
        Tone("coin", 4000);
        var ids = Enumerable.Range(0, 10).Select(static _ => Sound.Play("coin")).Distinct().ToList();
        Assert.Equal(0.25f, Hear(100).Max(), 0.001f);
        Assert.NotEqual(ids.Single(), Sound.Play("coin"));
        Sound.Stop(ids.Single());
        Take(3000);
        Assert.Equal(0.25f, Take(1)[0], 0.001f);
    }

    /// <summary>
    /// Of 10000 samples 1000 are heard before the pause and some go into the fades, which leaves
    /// 7000 to 8500. A tone started during the pause must be dropped: played later, it would bring
    /// 10000.
    /// </summary>
    [Fact]
    public void APausedGameIsSilentGoesOnWhereItWasAndSavesNothingUp()
    {
        Tone("tone", 10000);
        Sound.Play("tone");
        Hear(1000);
        Sound.Pause(true);
        Take(2000);
        Sound.Play("tone");
        Assert.All(Take(20000), static sample => Assert.Equal(0, sample));
        Sound.Pause(false);
        Assert.InRange(Take(20000).Count(static sample => sample != 0), 7000, 8500);
    }

    [Fact]
    public void MusicLoopsWithoutAGapAtHalfVolumeAndFadesOut()
    {
        var music = Music("loading");
        Sound.PlayMusic("loading", fade: 0);
        var heard = Hear(2 * music.Length);
        // The very first samples still carry the volume's own way to its place.
        for (var i = 5000; i < heard.Length; i += 7)
            Assert.Equal(music[i % music.Length] / 2, heard[i], 0.02f);

        // The second time is the shorter one, and holds.
        Sound.StopMusic(10);
        // A tenth of a second is 4410 samples. Had the fade of ten seconds held, music would still
        // sound after the 44100 taken here.
        Sound.StopMusic(0.1f);
        Take(44100);
        Assert.All(Take(1000), static sample => Assert.Equal(0, sample));
    }

    /// <summary>
    /// About 36000 samples of the tone and most of its fade are left at the end, so the silence can
    /// only come from EffectsOff.
    /// </summary>
    [Fact]
    public void AnEffectThatFadesOutStopsWithAllOthers()
    {
        Tone("tone", 40000);
        var id = Sound.Play("tone");
        Hear(1000);
        Sound.Stop(id, fade: 10);
        Sound.EffectsOff = true;
        Take(3000);
        Assert.Equal(0, Take(1)[0]);
    }

    /// <summary>
    /// The decoder cannot jump to the last three places: it misses the first, never returns from the second, and gives up at the
    /// third.
    /// </summary>
    [Theory]
    [InlineData("loading", 50_000, "home")]
    [InlineData("loading", 50_000, "")]
    [InlineData("home", 158_688, "")]
    [InlineData("hotel", 535_081, "home")]
    [InlineData("level_evening", 3_022_513, "home")]
    public void MusicThatLoopsGoesOnWhereItWasLeft(string name, int place, string between)
    {
        var music = Music(name);
        Sound.PlayMusic(name, fade: 0);
        Hear(place);
        // Volume 0 keeps this piece unheard, so that the next Hear cannot take it for the first
        // one.
        Sound.PlayMusic(between, fade: 0, before: 0.01f, volume: 0);
        Take(30000);
        Sound.PlayMusic(name, fade: 0);
        var heard = Hear(20000);
        for (var i = 5000; i < heard.Length; i += 7)
            Assert.Equal(music[(i + place) % music.Length] / 2, heard[i], 0.02f);
    }

    /// <summary>
    /// Starts 10,000 samples before the end and adds up block lengths to get each expected place;
    /// after a block that ends on the last sample this is 0. The work runs on another thread, so
    /// the timeout can end the test even if a read never returns.
    /// </summary>
    [Fact(Timeout = 30_000)]
    public async Task EveryPieceOfMusicGoesOnAtItsBeginning()
    {
        var files = Directory.GetFiles(Path.Combine(Resources.Folder, "sounds/music"));
        Assert.NotEmpty(files);
        await Task.Run(() =>
        {
            foreach (var file in files)
            {
                using var whole = new NVorbis.VorbisReader(file);
                var block = new MusicBlock();
                var reader = new MusicReader(file, loop: true, begin: whole.TotalSamples - 10_000);
                var place = whole.TotalSamples - 10_000;
                for (var i = 0; i < 20; i++)
                {
                    Assert.True(reader.TryRead(block), file);
                    Assert.True(block.Place == place, $"{file}: {block.Place} in place of {place}");
                    place = (place + block.Length) % whole.TotalSamples;
                }
            }
        });
    }

    /// <summary>All calls come from the main thread and from the device's thread, which must never wait for a decoder.</summary>
    [Fact(Timeout = 10_000)]
    public async Task ADecoderThatIsStuckOrThrowsSilencesOnlyItsOwnMusic()
    {
        using var end = new ManualResetEventSlim();
        var mixer = new Mixer();
        var stereo = new float[2000];
        void Play(Func<MusicBlock, bool> read) =>
            mixer.Play(new MusicStream(1, "tune", read, loop: true, volume: 1, fadeIn: 0, fadeOut: 0, begin: 0), fade: 0);
        // Reading is what moves the mixer on, so the waits below call this again and again.
        bool Sounds()
        {
            mixer.Read(stereo, 1, 1);
            return stereo[^1] > 0;
        }

        await Task.Run(() =>
        {
            Play(_ =>
            {
                end.Wait();
                return false;
            });
            // That this returns at all is part of the check: a Read that waited for the decoder
            // would hang until the timeout.
            Assert.False(Sounds());
            Play(static _ => throw new InvalidDataException("Torn"));
            Assert.True(SpinWait.SpinUntil(() => !Sounds() && !mixer.HasMusic, 5000));
            Play(static block =>
            {
                Array.Fill(block.Samples, 0.5f);
                block.Length = 2048;
                return true;
            });
            Assert.True(SpinWait.SpinUntil(Sounds, 5000));
        });
        end.Set();
        Assert.Equal("Warning: The music 'tune' cannot be read: Torn", Lines.Single());
    }

    /// <summary>
    /// The 100 samples taken after each play keep the coins apart, as plays without a read between
    /// them count as one.
    /// </summary>
    [Fact]
    public void APurseOfCoinsIsLittleLouderThanOne()
    {
        Tone("coin", 40000);
        Sound.Play("coin");
        Hear(100);
        for (var i = 0; i < 8; i++)
        {
            Sound.Play("coin");
            Take(100);
        }
        // Nine at full volume would be 2.25, far above what the device can play.
        Assert.InRange(Take(1)[0], 0.25f, 0.95f);
    }

    /// <summary>
    /// The click must sound alone and whole. The tone has 16000 samples left after the 1000 heard
    /// and the 3000 taken on resuming, less what the fades use; had it run on under the pause,
    /// nothing would be left.
    /// </summary>
    [Fact]
    public void PausedEffectsWaitWhileNewOnesPlay()
    {
        Tone("tone", 20000);
        Tone("click", 3000);
        Sound.Play("tone");
        Hear(1000);
        Sound.PauseEffects(true);
        Take(3000);
        Assert.Equal(0, Take(1)[0]);
        Sound.Play("click");
        Assert.InRange(Hear(20000).Count(static sample => sample != 0), 2900, 3000);
        Sound.PauseEffects(false);
        Take(3000);
        Assert.InRange(Take(20000).Count(static sample => sample != 0), 10000, 14000);
    }

    /// <summary>
    /// The music does not loop, so had it run on in silence it would be over after Take(length). If
    /// it is stopped while switched off, the fade of ten seconds must not let it come back.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MusicSwitchedOffWaitsWhereItIsUnlessItIsStopped(bool stopped)
    {
        var length = Music("loading").Length;
        Sound.PlayMusic("loading", fade: 0, loop: false);
        Hear(20000);
        Sound.MusicVolume = 0;
        Take(2000);
        Assert.Equal(0, Take(length).Max());
        if (stopped)
            Sound.StopMusic(10);
        Take(1000);
        Sound.MusicVolume = 1;
        Assert.Equal(stopped, Take(20000).Max() == 0);
    }

    /// <summary>
    /// The bell has already been played when Cover replaces its file, so the sound loaded before
    /// must not be used again: 5000 samples are due, not 1000.
    /// </summary>
    [Fact]
    public void ADownloadedEffectIsHeardInPlaceOfTheShippedOne()
    {
        Tone("bell", 1000);
        Tone("gong", 5000);
        Sound.Play("bell");
        Hear(2000);
        Resources.Cover([new("sounds/effects/bell.wav", Resources.FindFile("sounds/effects/gong", ".wav")!)]);
        Sound.Play("bell");
        Assert.InRange(Hear(6000).Count(static sample => sample != 0), 4900, 5000);
    }

    /// <summary>
    /// A missing name gives 0 at once and is told only the first time. A damaged file still gets an
    /// id, because its content is found bad later, so its line has to be waited for.
    /// </summary>
    [Fact]
    public void MissingAndDamagedSoundsAreNamedOnce()
    {
        Tone("good", 10);
        resources.Write("sounds/effects/broken.ogg", "no sound");
        Sound.Play("none");
        Assert.Equal(0, Sound.Play("none"));
        Assert.Single(Lines);
        Assert.NotEqual(0, Sound.Play("broken"));
        Assert.True(SpinWait.SpinUntil(() => Lines.Count == 2, 5000));
    }
}
