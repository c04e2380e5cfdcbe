namespace Game;

/// <summary>For trying out wave settings: each press sends a wave from the pointer.</summary>
public sealed class MFExplosionTester : Component
{
    public MFExplosionPostFX.S_WaveParams Params = new(.3f, 20, 1.4f, 1.5f, 1, 0);

    protected override void OnFrame()
    {
        if (Input.PointerPressed && MFExplosionPostFX.Ins is var waves && waves)
            waves.EmitGrenadeExplosionWave(new(Input.Pointer.X / App.Width, Input.Pointer.Y / App.Height), Params);
    }
}
