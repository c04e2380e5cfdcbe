namespace Game;

/// <summary>
/// Makes the character flinch, at most until its next attack is ready. From then until that attack hits, it can't be stunned, unless it
/// draws breath for a skill instead.
/// </summary>
public class BuffStun : BuffBaseWithEffect
{
    public float ImmunityTimer;
    public bool Immunity;

    public static void Stun(CharacterCom character, float time, string effectObject, int iconId)
    {
        var buff = character.characterBuff.BuffStun;
        if (buff.Immunity || character.characterState.IsCurrentState(CharacterFSM.State.Repel))
            return;
        buff.OnBuffStop();
        buff.Start(time, effectObject, iconId);
        character.characterState.ProcessEvent(CharacterFSM.Event.Stun);
    }

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        character.characterState.ProcessEvent(CharacterFSM.Event.Stun_over);
    }

    public override void OnRemoveDebuff() => Stop();

    public override void UpdateIgnoreAffect()
    {
        var attack = character.characterAttack;
        if (Immunity)
        {
            ImmunityTimer += Time.Delta;
            if (ImmunityTimer >= HitMoment(attack))
                Immunity = false;
        }
        if (attack.AttackCd <= 0 || attack.AttackCdTimer < attack.AttackCd || character.characterSkill.Breath is { })
            return;
        if (isAffect)
            Stop();
        if (attack.attackTarget is var target && target && attack.CanReach(target))
            character.characterState.fsm.processEvent(CharacterFSM.Event.Find_enemy, null);
        Immunity = true;
        ImmunityTimer = 0;
    }

    /// <summary>Returns the time at which the next swing hits.</summary>
    static float HitMoment(CharacterAttack attack) =>
        attack.characterState.animator.ClipIn(CharacterState.Attacks[attack.nowAttackCounter]) is var swing && swing && swing.Events is [var hit, ..]
            ? hit.Time : 0;
}
