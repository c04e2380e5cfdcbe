/*
 * Checks the sound encoder by a round trip through SoundReader, and the score reader by the notes
 * it makes of short written scores.
 */
using ContentBuilder.Sounds;

namespace Tests;

public class SoundTests
{
    [Fact]
    public void What_is_written_sounds_like_what_was_played()
    {
        // Two swelling tones, one per channel, longer than a frame and not a multiple of a slice.
        var samples = new short[2 * 12345];
        // Samples alternate between the channels, so i / 2 is the time both share and i % 2 picks
        // the tone.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(20000f * i / samples.Length * MathF.Sin(i / 2 * (i % 2 == 0 ? .05f : .09f)));

        var file = Qoa.Encode(samples, 2, Synthesiser.Rate);

        var reader = new SoundReader(file);
        Assert.Equal((2, Synthesiser.Rate), (reader.Channels, reader.Rate));
        var heard = new short[samples.Length];
        reader.Read(heard, loops: false);
        double sound = 0, noise = 0;
        for (var i = 0; i < samples.Length; i++)
            (sound, noise) = (sound + Math.Pow(samples[i], 2), noise + Math.Pow(samples[i] - heard[i], 2));
        // Compares energies: a ratio of 10000 is 40 decibels.
        Assert.True(sound > 10000 * noise, $"signal to noise {sound / noise:0}");
    }

    [Fact]
    public void A_score_is_heard_as_written()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, "tempo 60\nkey A4\nzither .5 -1\norder A A\n[A]\nzither: | 1 - 5'/3+1 . |\n");
        var score = Score.Read(file);

        Assert.Equal(4, score.Length);
        // At tempo 60 each of the four places lasts half a second. "1 -" holds A for two of them;
        // "5'/3+1" splits the third into quarters of a second, first the fifth an octave up, then
        // two notes at once; the dot is silent.
        Assert.Equal([(0, 1, 440), (1, .25f, 1318.5f), (1.25f, .25f, 554.4f), (1.25f, .25f, 440)],
            score.Notes.Take(4).Select(note => (note.Start, note.Length, MathF.Round(note.Frequency, 1))));
        // The second A of the order starts where the first ends, at 2.
        Assert.Equal(2, score.Notes[4].Start);

        File.WriteAllText(file, "tempo 60\nkey A4\nzither 1 as bell\nlute 1\norder B\n[A]\nzither: | 1 2 |\nlute: | 3 . |\n[B from A up 12]\nlute:\n");
        // B takes A's notes 12 half tones higher, so 440 becomes 880. Its empty lute line silences
        // the lute.
        Assert.Equal([(Instrument.All["bell"], 880), (Instrument.All["bell"], 987.8f)],
            Score.Read(file).Notes.Select(note => (note.Instrument, MathF.Round(note.Frequency, 1))));

        File.WriteAllText(file, "zither 1\nzither: | 1 2 | 3 |\n");
        Assert.Equal(2, Assert.Throws<ScoreException>(() => Score.Read(file)).Line);
        File.Delete(file);
    }
}
