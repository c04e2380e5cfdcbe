/*
 * Measures what each place costs to draw, as a ratio to the court, and yields one row for each
 * plan, with the isles measured a second time with their landmark. Run keeps one crowd and one
 * court for all measurements, builds a field for each plan and destroys it before the next. Ratio
 * compares field and court, and Frame switches between them, so that one of the two is active
 * while the crowd plays.
 */
namespace Benchmarks;

/// <summary>
/// A frame with sixteen fighters at each place, as a multiple of the same frame on the plain court. Both are drawn in turns and
/// measured in processor time, so that other programs hardly change the ratio.
/// </summary>
sealed class Places : IBenchmark
{
    const int Turns = 6;
    const float Ring = 12;

    static readonly string[] isles = ["ferry", "lanterns", "maples", "forge", "lake", "snow", "storm", "longnight"];
    static readonly string[] rings = [.. isles, "trial", "maze"];
    static readonly string[] singles = ["arena", "glory", "conquest", "mine", "bell"];

    public bool NeedsWindow => true;

    public IEnumerable<Row> Run()
    {
        var crowd = new Crowd();
        var court = new SceneObject("Court");
        court.Add<Field>();
        foreach (var (plan, landmark) in rings.Concat(singles).Select(plan => (plan, false)).Concat(isles.Select(plan => (plan, true))))
        {
            var field = new SceneObject(plan).Add<Field>();
            field.Plan = plan;
            field.Landmark = landmark;
            field.Ring = rings.Contains(plan) ? Ring : 0;
            // Puts a point 12 units from the middle of a ring at the origin. Each quarter turn
            // below brings another such point there, while a single place stays centred and is
            // measured once.
            field.Place.Position = new(0, 0, -field.Ring);
            var dearest = 0.0;
            for (var area = 0; area < (field.Ring > 0 ? 4 : 1); area++)
            {
                field.Place.Angles = new(0, area * -90, 0);
                dearest = Math.Max(dearest, Ratio(crowd, field.Object, court));
            }
            yield return new($"{plan}{(landmark ? " with its landmark" : "")}: dearest area against the court", $"{dearest:0.00}", "1.10");
            field.Object.Destroy();
        }
    }

    static double Ratio(Crowd crowd, SceneObject place, SceneObject court)
    {
        var atPlace = double.MaxValue;
        var atCourt = double.MaxValue;
        for (var turn = 0; turn < Turns; turn++)
        {
            // The smallest of six turns counts, because other work can only lengthen a frame.
            atPlace = Math.Min(atPlace, Frame(crowd, shown: place, hidden: court));
            atCourt = Math.Min(atCourt, Frame(crowd, shown: court, hidden: place));
        }
        return atPlace / atCourt;
    }

    static double Frame(Crowd crowd, SceneObject shown, SceneObject hidden)
    {
        hidden.Active = false;
        shown.Active = true;
        var before = Environment.CpuUsage.TotalTime;
        crowd.PlayFrame();
        // Stands inside the measured span, so the processor time spent on finishing the drawing
        // counts too.
        Drawing.Finish();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
