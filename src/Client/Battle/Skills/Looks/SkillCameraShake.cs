/*
 * Restarts a countdown at each spawn, with an extra shake at once if wanted; the frame step then
 * asks the countdown when the next shake is due.
 */
namespace Game;

/// <summary>Shakes the camera at spawn and after <see cref="delayTime"/>, or in every frame when <see cref="delay"/> is not set.</summary>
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

    Countdown later;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        later.Start(delayTime);
        if (atSpawned)
            Shake();
    }

    protected override void OnFrame()
    {
        // Without a delay the countdown isn't even asked, as the first half already decides.
        if (!delay || later.Ends())
            Shake();
    }

    void Shake()
    {
        // A missing game manager doesn't prevent the shake; only an existing one whose mode is
        // quiet does.
        if (!GameManager.ins || !GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(numberOfShakes, shakeAmount, rotationAmount, distance, speed, decay, multiplyByTimeScale);
    }
}
