/*
 * Fills a square ground with animated figures and trigger volumes and measures a frame of their
 * logic. Run builds the scene once, and Frame then moves it on for both the timing and the count
 * of allocations, so the second goes on where the first stopped.
 */
namespace Benchmarks;

/// <summary>Sixty figures run among each other while 200 trigger volumes watch for them.</summary>
sealed class Stage : IBenchmark
{
    readonly List<PathAgent> agents = [];
    int frame;

    public IEnumerable<Row> Run()
    {
        var ground = new SceneObject("Ground").Add<WalkArea>();
        ground.Points.AddRange([new(-15, -15), new(15, -15), new(15, 15), new(-15, 15)]);
        var looks = Look.All.ToList();
        for (var i = 0; i < 60; i++)
        {
            var o = new SceneObject("Fighter");
            // Rows of ten: figure 23 stands in column 3 and row 2, at x = -3.8 and z = -2.
            o.Place.Position = new(i % 10 * 2.4f - 11, 0, i / 10 * 4 - 10);
            o.Add<Figure>().Look = looks[i % looks.Count];
            var animator = o.Add<Animator>();
            animator.Machine = Resources.Load<StateMachine>("clips/fighter");
            if (i % 3 == 0)
                animator.Play("attack0");
            else
                animator.Set("run", true);
            agents.Add(o.Add<PathAgent>());
            o.Add<SphereCollider>();
        }
        for (var i = 0; i < 200; i++)
        {
            var volume = new SceneObject("Volume") { Layer = 1 }.Add<SphereCollider>();
            volume.IsTrigger = true;
            volume.Place.Position = new(i % 20 * 1.5f - 14, 0, i / 20 * 3 - 14);
        }
        // The volumes share layer 1, so contacts among themselves are turned off and those with
        // the fighters remain.
        Physics.SetContacts(1, 1, false);

        yield return new("stage of 60 fighters, 200 volumes: logic", $"{Program.Time(Frame) * 1000:0.0} µs", "1000 µs");
        yield return new("stage of 60 fighters, 200 volumes: allocated", $"{Program.Bytes(Frame)} bytes", "0 bytes");
    }

    /// <summary>
    /// Frame 0 serves agents 0, 20 and 40, the next one 1, 21 and 41. The agent pursued is at first
    /// 7 places ahead, and one more after every 200 frames.
    /// </summary>
    void Frame()
    {
        // Each agent gets a new destination three times a second, like a fighter in pursuit.
        for (var i = frame++ % 20; i < agents.Count; i += 20)
            agents[i].Destination = agents[(i + 7 + frame / 200) % agents.Count].Place.Position;
        GameLoop.RunFrame(1 / 60f);
    }
}
