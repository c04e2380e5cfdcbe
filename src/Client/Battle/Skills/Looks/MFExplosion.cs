namespace Game;

/// <summary>A wave that distorts the picture around this place.</summary>
public class MFExplosion : SkillBaseAssist
{
    public bool atEnable;
    public MFExplosionPostFX.S_WaveParams param = new(.3f, 20, 1.4f, 1.5f, 1, 0);

    protected override void OnCreated()
    {
        if (skillBase)
            skillBase.doSkillSpawned += Explode;
    }

    /// <summary>The wave starts a frame later, because the caller may still move the object.</summary>
    protected override void OnEnabled()
    {
        if (atEnable)
            CallLater(Explode, 0);
    }

    void Explode()
    {
        if (Camera.Main is var camera && camera && MFExplosionPostFX.Ins is var waves && waves)
            waves.EmitGrenadeExplosionWave(camera.WorldToViewport(Place.Position), param);
    }
}
