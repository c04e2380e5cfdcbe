namespace Game;

/// <summary>Answers a tap on the screen with a wave from its middle.</summary>
public class QarnScreenClickWave : Singleton<QarnScreenClickWave>
{
    public MFExplosionPostFX.S_WaveParams Params = new(.3f, 20, 1.4f, 1.5f, 1, 0);

    public void OnClick()
    {
        if (MFExplosionPostFX.Ins is var waves && waves)
            waves.EmitGrenadeExplosionWave(new((float)(App.Width / 2) / App.Width, (float)(App.Height / 2) / App.Height), Params);
    }
}
