namespace ContentBuilder.Sounds;

/// <summary>A partial of a note: its pitch and gain relative to the note, and its decay rate (0 sustains).</summary>
readonly record struct Partial(float Ratio, float Gain, float Fade);

/// <summary>
/// The sound of an instrument, with times in seconds. If all its partials decay, a note rings on until it has faded, unless it is
/// damped.
/// </summary>
sealed record Instrument(params Partial[] Partials)
{
    public float Attack { get; init; } = .002f;
    public float Release { get; init; } = .08f;

    /// <summary>The vibrato depth as a fraction of the pitch.</summary>
    public float Vibrato { get; init; }

    /// <summary>The initial pitch as a multiple of the note's.</summary>
    public float Bend { get; init; } = 1;
    public float BendSpeed { get; init; } = 30;

    /// <summary>Breath or a stroke: noise around a multiple of the note's pitch.</summary>
    public float Noise { get; init; }
    public float NoiseRatio { get; init; } = 1;
    public float NoiseFade { get; init; }

    /// <summary>Whether the player's hand ends each note, so that low ones don't blur.</summary>
    public bool Damped { get; init; }

    public bool RingsOn => !Damped && Partials.All(partial => partial.Fade > 0) && (Noise == 0 || NoiseFade > 0);

    /// <summary>The seconds until a note is inaudible.</summary>
    public float Ring => 6.5f / Partials.Select(partial => partial.Fade).Append(Noise > 0 ? NoiseFade : 1000).Min();

    static Partial[] Overtones(float fade, float faster, params float[] gains) =>
        [.. gains.Select((gain, i) => new Partial(i + 1, gain, fade * (1 + faster * i)))];

    public static readonly IReadOnlyDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["zither"] = new(Overtones(1.7f, .55f, 1, .62f, .42f, .22f, .2f, .12f, .08f, .05f)) { Bend = 1.006f, BendSpeed = 18, Noise = .10f, NoiseRatio = 5, NoiseFade = 90 },
        ["lute"] = new(Overtones(5.5f, .45f, 1, .8f, .6f, .45f, .3f, .2f, .14f, .1f)) { Noise = .22f, NoiseRatio = 6, NoiseFade = 120 },
        ["flute"] = new(Overtones(0, 0, 1, .34f, .16f, .05f, .03f)) { Attack = .06f, Release = .14f, Vibrato = .0055f, Bend = .985f, BendSpeed = 22, Noise = .05f, NoiseRatio = 2 },
        ["fiddle"] = new(Overtones(0, 0, 1, .7f, .55f, .3f, .34f, .2f, .12f, .1f, .06f)) { Attack = .07f, Release = .12f, Vibrato = .009f, Bend = .975f, BendSpeed = 16, Noise = .02f, NoiseRatio = 4 },
        ["horn"] = new(Overtones(0, 0, .8f, 1, .75f, .5f, .3f, .16f, .08f)) { Attack = .05f, Release = .18f, Vibrato = .003f },
        ["strings"] = new(new(1, .5f, 0), new(1.004f, .5f, 0), new(.997f, .4f, 0), new(2.003f, .28f, 0), new(3.004f, .12f, 0), new(4.01f, .05f, 0)) { Attack = .5f, Release = .9f },
        ["section"] = new(new(1, .5f, 0), new(1.004f, .5f, 0), new(.997f, .4f, 0), new(2.003f, .32f, 0), new(3.004f, .16f, 0), new(4.01f, .07f, 0)) { Attack = .12f, Release = .3f },
        ["reed"] = new(Overtones(0, 0, 1, .12f, .55f, .1f, .34f, .08f, .16f, .05f, .08f)) { Attack = .045f, Release = .1f, Vibrato = .006f, Bend = .98f, BendSpeed = 20, Noise = .03f, NoiseRatio = 3 },
        ["glass"] = new(new(1, 1, 0), new(2.003f, .16f, 0), new(4.23f, .05f, 0)) { Attack = .22f, Release = 1.1f, Vibrato = .002f },
        ["bass"] = new(Overtones(1.6f, .7f, 1, .5f, .26f, .12f)) { Attack = .006f, Release = .12f, Damped = true },
        ["bell"] = new(new(1, .9f, 1.1f), new(2.0f, .55f, 1.6f), new(2.76f, .4f, 2.4f), new(4.1f, .22f, 3.6f), new(5.43f, .16f, 5), new(8.2f, .08f, 9)),
        ["chime"] = new(new(1, 1, 4), new(2.01f, .35f, 6), new(3.9f, .25f, 10), new(6.7f, .08f, 18)),
        ["gong"] = new(new(1, 1, .8f), new(1.52f, .8f, .9f), new(2.03f, .7f, 1.1f), new(2.71f, .6f, 1.3f), new(3.33f, .5f, 1.6f), new(4.8f, .35f, 2.2f), new(6.1f, .25f, 3)) { Attack = .012f, Bend = .96f, BendSpeed = 4, Noise = .25f, NoiseRatio = 9, NoiseFade = 3 },
        ["drum"] = new(new(1, 1, 10), new(1.6f, .45f, 15), new(2.2f, .25f, 20)) { Bend = 1.7f, BendSpeed = 45, Noise = .3f, NoiseRatio = 5, NoiseFade = 45 },
        ["clap"] = new(new Partial(1, .2f, 60)) { Noise = 1, NoiseRatio = 1, NoiseFade = 28 },
        ["bamboo"] = new(new(1, 1, 6), new(2.01f, .18f, 10), new(3.93f, .3f, 22), new(9.2f, .08f, 60)) { Noise = .08f, NoiseRatio = 4, NoiseFade = 160 },
        ["anvil"] = new(new(1, .7f, 7), new(2.74f, .8f, 10), new(5.38f, .5f, 15), new(8.9f, .25f, 24)) { Noise = .1f, NoiseRatio = 6, NoiseFade = 120 },
        ["wood"] = new(new(1, 1, 45), new(2.57f, .5f, 70), new(4.2f, .2f, 110)) { Noise = .12f, NoiseRatio = 3, NoiseFade = 200 },
        ["cymbal"] = new(new(1, .12f, 6), new(1.47f, .1f, 7), new(2.09f, .1f, 8)) { Noise = 1, NoiseRatio = 2, NoiseFade = 7 },
        ["wind"] = new(new Partial(1, .02f, 0)) { Attack = .12f, Release = .2f, Bend = .35f, BendSpeed = 7, Noise = 1 },
        ["fall"] = new(new Partial(1, .02f, 0)) { Attack = .02f, Release = .25f, Bend = 3.2f, BendSpeed = 7, Noise = 1 },
        ["spark"] = new(new(1, 1, 14), new(3.01f, .3f, 22)) { Bend = .7f, BendSpeed = 40 },
    };
}
