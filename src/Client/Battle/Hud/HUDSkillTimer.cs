namespace Game;

/// <summary>A small bar over a fighter that empties in a given time and then returns to its pool.</summary>
public class HUDSkillTimer : Component
{
    public UIFollowTarget followTargetCom;
    public Slider ForeSlider;

    float timer;
    float time;

    public void Show(Place target, float totalTime)
    {
        followTargetCom.target = target;
        time = totalTime;
    }

    protected override void OnStarted() => ForeSlider.Value = 1;
    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer >= time)
            Pool.ReleaseHUD(Object);
        else
            ForeSlider.Value = 1 - timer / time;
    }
}
