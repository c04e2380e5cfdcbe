namespace Game;

/// <summary>Moves a fighter over the field and tells when a run has ended.</summary>
public class CharacterControl : CharacterCom
{
    public PathAgent agent;

    /// <summary>On its way along a path.</summary>
    public bool move { get; private set; }
    public float originMoveSpeed;
    public float animatorRate = 1;
    public readonly WalkPath path = new();
    public bool IsBoss;

    /// <summary>Offsets from a target at which others can stand.</summary>
    public readonly Vector3[] posRange = new Vector3[9];
    public float targetRaduis = 4;
    public SoundSource? audioSource;

    public float AnimatorRate { get => animatorRate; set => throw new NotImplementedException(); }

    /// <summary>How far from its destination a fighter has arrived; more in long frames.</summary>
    public float StopCheckDis => throw new NotImplementedException();

    public void MoveWithPathFind(Vector3 target) => throw new NotImplementedException();

    /// <summary>Displaces at once.</summary>
    public void Move(Vector3 offset) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void Continue() => throw new NotImplementedException();
    public void DisableAgent() => throw new NotImplementedException();
    public void EnableAgent() => throw new NotImplementedException();
    public void ChangeMoveSpeed(float value, bool applyAnimatorSpeed, float lerptime) => throw new NotImplementedException();

    /// <summary>Whether the point lies outside the fighter's own body.</summary>
    public bool CanMove(Vector3 targetPos) => throw new NotImplementedException();
    public void AudioControl(bool on) => throw new NotImplementedException();
}
