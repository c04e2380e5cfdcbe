/*
 * Set shows the success or the failure side with the old value, and OnFrame then raises the new
 * number frame by frame until it reaches its target.
 */
namespace GameUI;

/// <summary>A row of the breach result. A value that has risen counts up.</summary>
public sealed class ArtifactValueGroup : Component
{
    const int CountingFrames = 30;

    public SceneObject successGroup;
    public SceneObject failureGroup;
    public Text successOld;
    public Text successNew;
    public Text failureOld;

    int oldValue;
    int newValue;
    int nowValue;

    public void SetSuccess(int oldVal, int newVal) => Set(true, oldVal, newVal);
    public void SetFailure(int oldVal) => Set(false, oldVal, oldVal);

    void Set(bool success, int before, int after)
    {
        successGroup.Active = success;
        failureGroup.Active = !success;
        oldValue = nowValue = before;
        newValue = after;
        successOld.Value = successNew.Value = failureOld.Value = $"{before}";
    }

    protected override void OnFrame()
    {
        if (nowValue >= newValue)
            return;
        // The division drops fractions, so the 1 keeps small rises moving, and Min stops at the
        // target: 100 to 160 climbs by 3 for 20 frames.
        nowValue = Math.Min(newValue, nowValue + (newValue - oldValue) / CountingFrames + 1);
        successNew.Value = $"{nowValue}";
    }
}
