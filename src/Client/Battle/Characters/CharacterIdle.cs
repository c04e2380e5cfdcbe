namespace Game;

/// <summary>Holds a fighter's standing and idle clips.</summary>
public class CharacterIdle : CharacterCom
{
    public AnimationClip? standClip, idleClip;
    public float offsetTime = 5;

    protected override void OnCreated()
    {
        base.OnCreated();
        characterState.doIdleEnd += OnIdleEndManual;
    }

    /// <summary>Ends the idle animation after it has played once.</summary>
    public void OnIdleEndManual()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Idle))
            characterState.animator.Set("idle", false);
    }

    public void StopIdle()
    {
        var animator = characterState.animator;
        if (!animator.GetBool("idle"))
            return;
        animator.Set("idle", false);
        animator.Play("stand");
    }
}
