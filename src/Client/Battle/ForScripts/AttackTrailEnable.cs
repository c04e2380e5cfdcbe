/*
 * Turns the emission of all listed trails on and off together, on only if the fighter is in the
 * Attack state when OnPowerStart comes.
 */
namespace Game;

/// <summary>Shows a weapon's trails while its fighter attacks, driven by clip events.</summary>
public class AttackTrailEnable : Component
{
    public CharacterState characterState;
    public RibbonTrail[] betterTrailCom = [];

    protected override void OnStarted()
    {
        // An attack or skill that is left before its clip reaches the end event still stops the
        // trails.
        characterState.fsm.OnAttackLeave += _ => OnPowerEnd();
        characterState.fsm.OnSkillLeave += _ => OnPowerEnd();
    }

    public void OnPowerStart()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Attack))
            Emit(true);
    }

    public void OnPowerEnd() => Emit(false);

    void Emit(bool emits)
    {
        foreach (var trail in betterTrailCom)
            trail.Emits = emits;
    }
}
