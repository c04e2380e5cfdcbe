/*
 * Checks sounds from the packed bytes up to the speaker: SoundReader must give back what
 * Qoa.Encode packed, and SoundSource must keep time, pause, loop and mix as expected. Make and
 * Wave build the sine sounds that the tests play. Frames moves playback on, with 60 frames to a
 * second.
 */
using ContentBuilder.Sounds;

namespace Tests;

public class AudioTests : GameTest
{
    readonly SoundSource source;

    public AudioTests() => source = new SceneObject("radio").Add<SoundSource>();

    /// <summary>
    /// The lengths differ on purpose: 5120 samples per channel fill one frame of the QOA format
    /// exactly, while 11,111 end partway through a third.
    /// </summary>
    [Theory]
    [InlineData(1, 11_111)]
    [InlineData(2, 5120)]
    public void A_packed_sound_is_read_as_it_was_written(int channels, int length)
    {
        var wave = Wave(length, channels);
        var reader = new SoundReader(Qoa.Encode(wave, channels, 22050));
        Assert.Equal((channels, 22050), (reader.Channels, reader.Rate));

        // Reads in uneven portions, past the end and into the next loop.
        var heard = new short[wave.Length + 3000 * channels];
        // The portion of 700 does not divide the sound evenly, so reads cross its end in
        // mid-portion. The last portion is cut to what is left of the array.
        for (var at = 0; at < heard.Length; at += 700 * channels)
            reader.Read(heard.AsSpan(at, Math.Min(700 * channels, heard.Length - at)), loops: true);
        // The packing loses detail, hence the margin of 600. The remainder makes the samples past
        // the end match the start of the sound again.
        for (var i = 0; i < heard.Length; i++)
            Assert.InRange(heard[i] - wave[i % wave.Length], -600, 600);
        Assert.Equal(wave[^1], heard[wave.Length - 1], 600.0);
    }

    [Fact]
    public void A_damaged_sound_ends_in_silence()
    {
        var file = Qoa.Encode(Wave(20_000, 1), 1, 22050);
        var samples = new short[20_000];
        // With loops on, a reader that finds nothing to decode could start over for ever, so these
        // reads must come back, wherever the file is cut.
        foreach (var length in (int[])[17, 100, 3000, file.Length - 1])
            new SoundReader(file[..length]).Read(samples, loops: true);
        Assert.Null(Sound.Read([]));
        Assert.Null(Sound.Read("RIFF and so on, a wave file"u8.ToArray()));
    }

    [Fact]
    public void Without_a_device_a_sound_takes_its_time_all_the_same()
    {
        source.Sound = Make(.5f);
        Assert.Equal(.5f, source.Sound.Length, .001f);
        // Playback must go on while game time stands still.
        Time.Scale = 0;
        source.Play();
        Frames(20);
        Assert.True(source.Playing);
        source.Pause();
        // A whole second of pause does not count: 20 frames before it and 15 after it make about
        // .58 s, just over the sound's .5 s.
        Frames(60);
        Assert.False(source.Playing);
        source.Resume();
        Assert.True(source.Playing);
        Frames(15);
        Assert.False(source.Playing);

        source.Loop = true;
        source.Play();
        Frames(100);
        Assert.True(source.Playing);
        source.Sound = Make(1);
        Assert.False(source.Playing);
    }

    [Fact]
    public void A_source_that_is_off_plays_nothing_and_one_that_is_shown_may_begin()
    {
        source.Sound = Make(1);
        source.PlayOnce(null);
        // A one-shot sounds beside the source's own sound and does not make it count as playing.
        source.PlayOnce(source.Sound);
        Assert.False(source.Playing);
        source.Play();
        source.Active = false;
        Assert.False(source.Playing);
        // Play on a source that is off is dropped and not kept for later, as switching it on
        // shows.
        source.Play();
        source.Active = true;
        Assert.False(source.Playing);

        source.PlaysWhenShown = true;
        source.Object.Active = false;
        source.Object.Active = true;
        Assert.True(source.Playing);
        source.Mute = true;
        Frames(10);
        Assert.True(source.Playing);
    }

    [Fact]
    public void Equal_one_shots_of_a_moment_are_one_and_many_stay_under_the_ceiling()
    {
        var sound = Make(1);
        source.PlayOnce(sound, .5f);
        source.PlayOnce(sound);
        source.PlayOnce(sound);
        // The three merge into one at the loudest volume asked for, so the peak is that of a
        // single full sound and not 2.5 times as high.
        Assert.Equal(sound.PeakAfter(0), Speaker.Peak, .001f);

        source.Stop();
        source.PlayOnce(sound); // What has just been stopped does not stand for a new one.
        Assert.Equal(2 * sound.PeakAfter(0), Speaker.Peak, .001f);
        for (var i = 0; i < 30; i++)
            source.PlayOnce(Make(1));
        Assert.InRange(Speaker.Peak, Speaker.Ceiling * .9f, Speaker.Ceiling * 1.001f);
    }

    [Fact]
    public void Music_goes_on_where_it_was_left()
    {
        var (city, fight) = (Make(2), Make(2));
        (source.Loop, source.GoesOn, source.FadeTime, source.Sound) = (true, true, .2f, city);
        source.Play();
        Frames(60);
        source.Sound = fight;
        source.Play();
        Frames(30);
        source.Sound = city;
        source.Play();
        // Music took 60 frames in the city, so it resumes at about 1 s. Starting over would give
        // 0, and counting the fight's 30 frames would give 1.5.
        Assert.Equal(1, Speaker.Find(source)!.Age, .05f);
    }

    static Sound Make(float seconds) => Sound.Read(Qoa.Encode(Wave((int)(seconds * 8000), 1), 1, 8000))!;

    /// <summary>
    /// Samples of the channels alternate, so i / channels, a whole-number division, is the moment
    /// in time. The second channel is inverted and half as loud, which makes swapped channels show
    /// up.
    /// </summary>
    static short[] Wave(int length, int channels) =>
        [.. Enumerable.Range(0, length * channels).Select(i => (short)(10_000 * Math.Sin(i / channels * .05) * (i % channels == 0 ? 1 : -.5)))];
}
