/*
 * Holds the maths helpers to numbers that can be worked out by hand: angles, blends, smoothing,
 * curves, gradients, colours and random numbers. Each test builds its own values and needs no
 * window or content. Where a helper has limits, the test also goes beyond them, with factors over
 * 1, a step of 0, empty curves or a range without width.
 */
namespace Tests;

public class MathsTests
{
    /// <summary>
    /// The way is signed, and a half turn counts as +180 from either side. From 350 to 10 it is 20,
    /// and half of it leads to 360, so a blended angle is not wrapped. From -90 to 630 lie two full
    /// rounds, so the way is 0.
    /// </summary>
    [Theory]
    [InlineData(10, 350, -20)]
    [InlineData(350, 10, 20)]
    [InlineData(0, 180, 180)]
    [InlineData(180, 0, 180)]
    [InlineData(-90, 630, 0)]
    public void Angles_go_the_shorter_way(float from, float to, float way)
    {
        Assert.Equal(way, Maths.AngleBetween(from, to));
        Assert.Equal(from + way / 2, Maths.BlendAngle(from, to, .5f));
    }

    [Fact]
    public void Blends_hold_their_factor_and_free_forms_do_not()
    {
        // The factor 3 is held to 1 and gives 20; the free form goes on to 10 + 3 · 10 = 40.
        Assert.Equal(20, Maths.Blend(10, 20, 3));
        Assert.Equal(40, Maths.BlendFree(10, 20, 3));
        // Length and direction blend apart: 2 and 4 give 3, and half of the right angle gives 45°,
        // hence (3, 0, 3) / √2. A straight blend would give (1, 0, 2).
        Assert.True(Maths.BlendRound(new Vector3(2, 0, 0), new Vector3(0, 0, 4), .5f) == new Vector3(3, 0, 3) / MathF.Sqrt(2));
        Assert.Equal(30, Maths.Angle(Quaternion.Identity, Maths.BlendRound(Quaternion.Identity, Quaternion.FromAngles(0, 120, 0), .25f)), .001f);
        Assert.Equal(15, Maths.Angle(Quaternion.Identity, Maths.TurnTowards(Quaternion.Identity, Quaternion.FromAngles(0, 0, 200), 15)), .001f);
        Assert.True(Maths.MoveTowards(Vector3.Zero, new Vector3(0, 6, 8), 5) == new Vector3(0, 3, 4));
        Assert.Equal(3, Maths.MoveTowards(1f, 3, 5));
        Assert.True(Maths.ProjectOnPlane(new(1, 2, 3), new(0, 5, 0)) == new Vector3(1, 0, 3));
        // The tolerance has to grow with the numbers: no fixed one could accept a difference of .5
        // here and refuse .000001 below.
        Assert.True(Maths.Approximately(1_000_000, 1_000_000.5f));
        Assert.False(Maths.Approximately(.000001f, .000002f));
    }

    [Fact]
    public void Smoothing_arrives_without_passing_and_stands_still_in_a_pause()
    {
        float x = 0, speed = 0;
        for (var i = 0; i < 200; i++)
        {
            var before = x;
            x = Maths.Smooth(x, 100, ref speed, .3f, 150, 1 / 60f);
            Assert.InRange(x, before, 100);
            // At 150 a second a step of 1/60 covers 2.5 at most; the .01 allows for rounding.
            Assert.InRange(x - before, 0, 150 / 60f + .01f);

            var (held, heldSpeed) = (x, speed);
            // A step of 0 must neither move the value nor touch the speed. The real speed is
            // passed, so a change here would also spoil the steps that follow.
            Assert.Equal(held, Maths.Smooth(x, 100, ref speed, .3f, 150, 0));
            Assert.Equal(heldSpeed, speed);
        }
        Assert.Equal(100, x, .01f);

        // One step by hand: k = .4, t = (2 + 20 · -10) · .02
        speed = 2;
        // The -10 is the distance 0 - 10, and t comes to -3.96. So the result is 10 - 13.96 /
        // 1.49184, about .642.
        Assert.Equal(10 + (-10 - 3.96f) / (1 + .4f + .48f * .16f + .235f * .064f), Maths.Smooth(0, 10, ref speed, .1f, step: .02f), .0001f);
    }

    [Fact]
    public void Smoothing_a_vector_follows_the_same_formula()
    {
        float x = 5, speed = 3;
        var place = new Vector3(0, 5, 0);
        var velocity = new Vector3(0, 3, 0);
        for (var i = 0; i < 60; i++)
        {
            // The vector moves along one axis only, so its length equals the plain distance and
            // the limit of 40 cuts both alike.
            x = Maths.Smooth(x, -20, ref speed, .2f, 40, .02f);
            place = Maths.Smooth(place, new Vector3(0, -20, 0), ref velocity, .2f, 40, .02f);
            Assert.Equal(x, place.Y, .001f);
        }
    }

    [Fact]
    public void Curves_pass_their_keys_and_wrap_at_their_ends()
    {
        // Eased is flat at both keys. At 1.5 a quarter of the time is gone: 3 · .25² - 2 · .25³ =
        // .15625, so the value is 10 + 1.5625.
        var curve = Curve.Eased(1, 10, 3, 20);
        (float Time, float Value)[] inside = [(1, 10), (2, 15), (3, 20), (1.5f, 11.5625f)];
        foreach (var (time, value) in inside)
            Assert.Equal(value, curve.At(time), .0001f);

        (CurveWrap Wrap, float Before, float After)[] wraps =
        [
            (CurveWrap.Default, 10, 20), (CurveWrap.Once, 10, 20), (CurveWrap.Hold, 10, 20),
            (CurveWrap.Loop, curve.At(2.5f), curve.At(1.5f)), (CurveWrap.BackAndForth, curve.At(1.5f), curve.At(2.5f)),
        ];
        // The keys span 2, and .5 and 3.5 lie half a unit outside. Loop shifts by the span, to 2.5
        // and 1.5; BackAndForth mirrors at the end, to 1.5 and 2.5.
        foreach (var (wrap, before, after) in wraps)
        {
            curve.Before = curve.After = wrap;
            Assert.Equal(before, curve.At(.5f), .0001f);
            Assert.Equal(after, curve.At(3.5f), .0001f);
        }
        Assert.Equal(20, curve.At(3));
        // A curve without keys is 0. One with a single key has a span of 0, so looping must give
        // that key's value instead of dividing by the span.
        Assert.Equal(0, new Curve().At(5));
        Assert.Equal(7, new Curve(new CurveKey(2, 7)) { After = CurveWrap.Loop }.At(5));
        Assert.Equal(2.5f, Curve.Linear(0, 0, 4, 10).At(1), .0001f);
    }

    [Fact]
    public void Gradients_blend_colour_and_alpha_by_their_own_keys()
    {
        var gradient = new Gradient { Colors = { (.2f, Color.Red), (.6f, Color.Blue) }, Alphas = { (0, 0), (1, 1) } };
        // At .1 the colour is still before its first key and stays red, while the alpha is already
        // on its way from 0 to 1.
        Assert.True(gradient.At(.1f) == new Color(1, 0, 0, .1f));
        Assert.True(gradient.At(.4f) == new Color(.5f, 0, .5f, .4f));
        Assert.True(gradient.At(1) == Color.Blue);
    }

    [Theory]
    [InlineData("#FF8000", 255, 128, 0, 255)]
    [InlineData("#ff800040", 255, 128, 0, 64)]
    [InlineData("Orange", 255, 165, 0, 255)]
    public void Colours_are_read_from_text(string text, byte r, byte g, byte b, byte a) => Assert.Equal(new Color32(r, g, b, a), (Color32)Color.Parse(text));

    /// <summary>
    /// The last two would pass a plain lookup in .NET's KnownColor, one as a system colour and the
    /// other as a number.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("#FF80")]
    [InlineData("#GG8000")]
    [InlineData("#+F8000")]
    [InlineData("window")]
    [InlineData("7")]
    public void What_is_no_colour_is_refused(string text) => Assert.False(Color.TryParse(text, out _));

    [Fact]
    public void Random_numbers_repeat_by_their_seed_and_keep_to_their_ends()
    {
        var random = new RandomStream(7);
        var first = Enumerable.Range(0, 1000).Select(_ => random.Range(-3, 3)).ToList();
        // The upper end is left out, so 3 must not turn up among the thousand numbers.
        Assert.Equal([-3, -2, -1, 0, 1, 2], first.Distinct().Order());
        random.Seed(7);
        Assert.Equal(first, Enumerable.Range(0, 1000).Select(_ => random.Range(-3, 3)));
        // A range without width gives its lower end. The next one is wider than an int can hold,
        // so its width must not overflow.
        Assert.Equal(5, random.Range(5, 5));
        Assert.InRange(random.Range(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
        Assert.Equal(.5, Enumerable.Range(0, 10_000).Average(_ => random.Value), .02);
    }
}
