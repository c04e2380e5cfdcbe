/*
 * Hides itself on creation; ShowAt moves it, restarts its count and switches it on, and OnFrame
 * hides it once the added frame times exceed hideTime.
 */
namespace Game;

/// <summary>A mark on the ground that scripts show for a moment.</summary>
public class HitPoint : Singleton<HitPoint>
{
    public float hideTime = .3f;

    float timer;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hide();
    }

    public void ShowAt(Vector3 point)
    {
        Hide();
        timer = 0;
        Place.Position = point;
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        // A sum that just equals hideTime still leaves the mark visible.
        if (timer <= hideTime)
            return;
        timer = 0;
        Hide();
    }
}
