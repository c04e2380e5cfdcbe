using GameUI;

namespace Game;

/// <summary>The boss's introduction: the ground shakes, the boss appears, and its name is shown.</summary>
public class CGWorldBoss : Component
{
    const float RevealSeconds = .5f;

    public SceneObject boss;
    public Animator BossAnimator;
    public CameraShake shakeCamera;
    public CameraShake shakeCamera4;
    public TweenPosition dropTween;

    /// <summary>Seconds from the start; <see cref="shakeDelay4"/> counts from this one.</summary>
    public float beforeTime = 21;
    public float shakeDelay = 17;
    public float shakeDelay4 = 2.8f;
    public float openNameBoardDelay = 22;

    protected override void OnStarted()
    {
        WorldBossNameBoard.Show(openNameBoardDelay, "太古邪神");
        CallLater(Drop, shakeDelay);
        CallLater(Reveal, beforeTime + RevealSeconds);
        CallLater(() => shakeCamera4.Shake(), beforeTime + shakeDelay4);
        CallLater(() => BossAnimator.Active = false, openNameBoardDelay);
    }

    void Drop()
    {
        shakeCamera.Shake();
        dropTween.Active = true;
    }

    void Reveal()
    {
        boss.Active = true;
        BossAnimator.Play("cheer");
    }
}
