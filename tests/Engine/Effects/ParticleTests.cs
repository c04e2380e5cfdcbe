/*
 * Checks when particles are born, move and die, using counts and positions instead of pictures.
 * Make builds each effect, and the tests then let time pass with Frames or Seconds, or jump with
 * Simulate. Numbers follow from the settings: a stream holds about rate × life particles, and one
 * flying straight moves by its speed each second.
 */
namespace Tests.Effects;

public class ParticleTests : GameTest
{
    static Particles Make(Action<Particles> set, Place? parent = null)
    {
        // The object stays inactive until its settings are made, because the system starts when it
        // is shown and would otherwise start with the defaults.
        var o = new SceneObject("Effect", parent) { Active = false };
        var particles = o.Add<Particles>();
        set(particles);
        o.Active = true;
        return particles;
    }

    [Fact]
    public void A_burst_comes_once_and_dies()
    {
        var burst = Make(p => (p.Burst, p.Life, p.Delay) = (7, .5f, .2f));
        Seconds(.1f);
        Assert.Equal((0, true), (burst.Count, burst.Playing));
        Seconds(.2f);
        Assert.Equal((7, true), (burst.Count, burst.Playing));
        // By now .8 seconds have passed, more than the delay of .2 and the life of .5 together.
        Seconds(.5f);
        Assert.Equal((0, true), (burst.Count, burst.Stopped));

        burst.Object.Active = false;
        burst.Object.Active = true; // The system restarts each time it is shown.
        Seconds(.3f);
        Assert.Equal(7, burst.Count);
    }

    [Fact]
    public void A_stream_flows_evenly_whether_somebody_looks_or_not()
    {
        var (seen, unseen) = (Make(Set), Make(Set));
        for (var i = 0; i < 600; i++)
        {
            Frames();
            // Reading Count in each frame is what makes this stream the one looked at. The other
            // is first read after all 600 frames.
            Assert.InRange(seen.Count, 0, 21);
        }
        Assert.InRange(seen.Count, 19, 21);
        Assert.InRange(unseen.Count, 19, 21);

        // Stop only ends the supply. The system plays on until the last particle has lived its
        // second.
        seen.Stop();
        Assert.True(seen.Playing);
        Seconds(1.1f);
        Assert.True(seen.Stopped);

        var old = Make(p =>
        {
            Set(p);
            p.Delay = -3;
        });
        // A negative delay starts the stream as if it had run for three seconds, so it is full at
        // once.
        Assert.InRange(old.Count, 19, 21);

        static void Set(Particles p) => (p.Loop, p.Rate, p.Life) = (true, 20, 1);
    }

    [Fact]
    public void Particles_follow_the_games_time_and_stand_while_paused()
    {
        var flying = Make(p => (p.Burst, p.StartSpeed, p.Spread, p.Life) = (1, 2, 0, 10));
        Seconds(1);
        Assert.Equal(2, flying.Live[0].Position.Z, .1f);
        Time.Scale = 0;
        Frames(30);
        Assert.Equal(2, flying.Live[0].Position.Z, .1f);
        flying.Simulate(1);
        // Simulate moves on by a second even at scale 0 and leaves the system paused. That is why
        // the next second changes nothing until Play.
        Assert.Equal((4, true), (MathF.Round(flying.Live[0].Position.Z), flying.Paused));
        Time.Scale = 1;
        Seconds(1);
        Assert.Equal(4, flying.Live[0].Position.Z, .1f);
        flying.Play();
        Seconds(1);
        Assert.Equal(6, flying.Live[0].Position.Z, .1f);
    }

    [Fact]
    public void Those_in_the_world_stay_behind()
    {
        var (tied, free) = (Make(Set), Make(Set));
        free.InWorld = true;
        Frames(2);
        // The particle has to be born before the move, or it would start at the new place.
        Assert.Equal(1, free.Count);
        tied.Place.Position = free.Place.Position = new(5, 0, 0);
        Frames(2);
        // A tied particle is kept relative to its effect and a free one in the world, so 0 means
        // that the first went along and the second stayed.
        Assert.Equal((0, 0), (tied.Live[0].Position.X, free.Live[0].Position.X));

        static void Set(Particles p) => (p.Burst, p.Life) = (1, 10);
    }

    [Fact]
    public void The_same_seed_shows_the_same_moment()
    {
        var parent = Make(p => (p.Burst, p.Life) = (1, 5));
        var sparks = Make(p => (p.Seed, p.Rate, p.Life, p.StartSpeed, p.Spread) = (3, 30, 2, 3, 90), parent.Place);
        parent.Simulate(.7f, afresh: true);
        // The copy keeps this moment while the system runs on. Simulating the parent moves the
        // sparks below it too.
        var then = sparks.Live.ToArray();
        parent.Simulate(1.2f, afresh: true);
        parent.Simulate(.7f, afresh: true);
        Assert.Equal(then, sparks.Live.ToArray());
        // Two empty arrays would be equal as well.
        Assert.NotEmpty(then);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(35)]
    public void Recycled_effects_leave_no_garbage(float bend)
    {
        var (batch, camera) = (new Batch(), new SceneObject("Camera").Add<Camera>());
        var effect = Make(p => (p.Burst, p.Rate, p.Life, p.ColorOverLife, p.OtherColor, p.Bend) = (40, 60, .3f, new Gradient(), Color.Red, bend));
        // The first round may allocate, as buffers still grow. Only the ten after it must do
        // without.
        Show();
        Assert.Equal(0, Allocations.Of(() =>
        {
            for (var i = 0; i < 10; i++)
                Show();
        }));

        void Show()
        {
            effect.Object.Active = false;
            effect.Object.Active = true;
            for (var i = 0; i < 30; i++)
            {
                Frames();
                batch.Begin(null);
                effect.Draw(batch, camera);
            }
        }
    }
}
