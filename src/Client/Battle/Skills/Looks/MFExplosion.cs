namespace Game;

public class MFExplosion : SkillBaseAssist
{
    public bool atEnable;
    public MFExplosionPostFX.S_WaveParams param = new(.3f, 20, 1.4f, 1.5f, 1, 0);

    protected override void OnCreated() => throw new NotImplementedException();
}
