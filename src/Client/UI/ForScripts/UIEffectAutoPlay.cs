namespace GameUI;

/// <summary>Plays its tweens from the beginning each time it is shown. It stays hidden after its parent was hidden.</summary>
public class UIEffectAutoPlay : Component
{
    public List<Tween> tweeners = [];

    protected override void OnEnabled()
    {
        foreach (var tween in tweeners)
        {
            tween.Reset();
            tween.Play();
        }
    }

    protected override void OnDisabled() => Finish();

    public void Finish()
    {
        foreach (var tween in tweeners)
        {
            tween.Reset();
            tween.Active = false;
        }
        OnFinish();
    }

    public void OnFinish() => Object.Active = false;
}
