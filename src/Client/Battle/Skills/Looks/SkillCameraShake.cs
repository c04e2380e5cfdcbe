namespace Game;

public class SkillCameraShake : SkillBaseAssist
{
    public bool delay;
    public float delayTime;
    public bool atSpawned;
    public int numberOfShakes = 4;
    public Vector3 shakeAmount = new(.2f, .2f, .2f);
    public Vector3 rotationAmount;
    public float distance = .25f, speed = 50, decay = .2f;
    public bool multiplyByTimeScale = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
