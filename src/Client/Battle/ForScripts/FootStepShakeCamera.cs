namespace Game;

/// <summary>Shakes the camera at a heavy fighter's footsteps.</summary>
public class FootStepShakeCamera : Component
{
    public CharacterState characterState;
    public Sound? footStepAudio;
    public float volume = 1;
    public int numberOfShakes = 3;
    public Vector3 shakeAmount = new(.2f, .2f, .2f), rotationAmount;
    public float distance = .25f, speed = 50, decay = .2f;

    /// <summary>An event of the run clip.</summary>
    public void OnFootStep() => Step(CharacterFSM.State.Run);

    /// <summary>An event of skill clips.</summary>
    public void OnFootStepInSkill() => Step(CharacterFSM.State.Skill);

    void Step(CharacterFSM.State during)
    {
        if (!characterState.IsCurrentState(during))
            return;
        if (footStepAudio && Object.Get<SoundSource>() is { } source)
            source.PlayOnce(footStepAudio, volume);
        CameraShake.ShakeAll(numberOfShakes, shakeAmount, rotationAmount, distance, speed, decay);
    }
}
