namespace Game;

/// <summary>The ground trembles under a heavy fighter's steps.</summary>
public class FootStepShakeCamera : Component
{
    public CharacterState characterState;
    public Sound? footStepAudio;
    public float volume = 1;
    public int numberOfShakes = 3;
    public Vector3 shakeAmount = new(.2f, .2f, .2f), rotationAmount;
    public float distance = .25f, speed = 50, decay = .2f;

    /// <summary>Called by the clip of the run.</summary>
    public void OnFootStep() => Step(CharacterFSM.State.Run);

    /// <summary>Called by clips of skills.</summary>
    public void OnFootStepInSkill() => Step(CharacterFSM.State.Skill);

    void Step(CharacterFSM.State during)
    {
        if (!characterState.IsCurrentState(during))
            return;
        if (footStepAudio && Object.Get<SoundSource>() is var source && source)
            source.PlayOnce(footStepAudio, volume);
        CameraShake.ShakeAll(numberOfShakes, shakeAmount, rotationAmount, distance, speed, decay);
    }
}
