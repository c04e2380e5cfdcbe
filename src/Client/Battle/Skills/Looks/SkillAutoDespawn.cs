namespace Game;

/// <summary>Ends the skill after a time.</summary>
public class SkillAutoDespawn : SkillBaseAssist
{
    public float time = 1;
    public bool despawnWithHitEffect;

    protected float timer;

    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame()
    {
        if (timer >= time)
            return;
        timer += Time.Delta;
        if (timer >= time)
            DoDespawn();
    }

    public void DoDespawn()
    {
        if (despawnWithHitEffect)
            ShowHit(Place.Position);
        skillBase.Despawn();
    }
}
