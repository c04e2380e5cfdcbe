using System.Collections;

namespace Game;

/// <summary>
/// The base strategy of a fighter: it attacks the nearest enemy, casts a ready skill at intervals and dodges enemy skills.
/// </summary>
public class AIBase
{
    /// <summary>How far beyond a marked area fighters run. They fight on at once, so this keeps them outside until the blow has fallen.</summary>
    const float Shyness = 1.2f;

    /// <summary>How far a fighter may stand from his post, and the seconds between two ways back. Who is held fast strikes meanwhile.</summary>
    const float PostSize = 1, PostPatience = 1;

    public readonly CharacterAI ai;
    public Hero? Hero;

    /// <summary>The wait between two skill attempts and the time since the last one, in seconds.</summary>
    public float useSkillInterval, timer;

    /// <summary>Where the fighter goes back to after a leap. Without one he stays where he strikes.</summary>
    public Vector3? Post;
    double leftPostAt;

    /// <summary>On the way back he passes through his comrades, who stand shoulder to shoulder.</summary>
    FreePassage wayBack;

    /// <summary>From whose marked blow he has run, and when, until it falls.</summary>
    internal (Character Caster, double At)? Escape;

    /// <summary>Null until the hero's skills have been applied.</summary>
    public List<CharacterSkillSlot>? useableSkills;

    public AIBase(CharacterAI ai)
    {
        this.ai = ai;
        Hero = ai.Object.Get<Hero>();
        useSkillInterval = RandomBetweenSkillInterval;
        GameEvent.Ins.OnSkillPrepare += OnSkillPrepare;
        ai.characterState.fsm.OnRunLeave += _ => wayBack.Close();
    }

    public float RandomBetweenSkillInterval => RandomStream.Rules.Range(Client.Game.SkillScanIntervalMin, Client.Game.SkillScanIntervalMax);

    public virtual void Dispose()
    {
        GameEvent.instance?.OnSkillPrepare -= OnSkillPrepare;
    }

    public virtual void Update()
    {
        ReturnToPost();
        CheckFindPath();
        CheckUseSkill();
    }

    void ReturnToPost()
    {
        if (Post is not { } post || Time.Now < leftPostAt + PostPatience || !ai.characterState.IsCurrentState(CharacterFSM.State.Idle) && !ai.characterAttack.RestsAfterCombo
            || Vector3.Distance(ai.transform.Position, post) <= PostSize)
            return;
        leftPostAt = Time.Now;
        RunTo(post);
        if (ai.characterState.IsCurrentState(CharacterFSM.State.Run))
            wayBack.Open(ai);
    }

    public virtual void OnIdleEnd() { }
    public virtual void OnHurt(float damage, CharacterCom murderer) => AlertAllies();
    public virtual void OnFindTarget(CharacterCom target) => AlertAllies();

    void AlertAllies()
    {
        foreach (var (side, allies) in CharacterManager.allCharacters)
            if (CharacterUtility.IsAlly(ai, side))
                foreach (var ally in allies)
                    ally.characterAttack.ExtraHurtAlert();
    }

    public void CheckFindPath()
    {
        if (!ai.AutoFindPath || !ai.characterState.IsCurrentState(CharacterFSM.State.Idle))
            return;
        if (ai.characterAttack.attackTarget is var target && target)
        {
            if (ai.characterAttack.CanReach(target))
                ai.characterState.ProcessEvent(CharacterFSM.Event.Find_enemy);
            else
                ai.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, target.transform.Position);
            return;
        }
        var enemy = CharacterManager.Ins.FindNearstEneny(ai);
        if (!enemy)
            return;
        ai.characterAttack.AttackTarget(enemy);
        ai.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, enemy.transform.Position);
    }

    public virtual void CheckUseSkill()
    {
        if (useableSkills is not { Count: > 0 } || (timer += Time.Delta) < useSkillInterval)
            return;
        timer = 0;
        if (!ai.characterState.IsCurrentState(CharacterFSM.State.Attack))
            return;
        var ready = 0;
        foreach (var slot in useableSkills)
            if (slot.Useable)
                ready++;
        if (ready == 0)
            return;
        var others = RandomStream.Rules.Range(0, ready);
        foreach (var slot in useableSkills)
        {
            if (!slot.Useable)
                continue;
            if (others == 0)
            {
                UseSkill(slot.index);
                return;
            }
            others--;
        }
    }

    /// <summary>Casts at the attack target, or at the fighter's own position when there is none.</summary>
    public void UseSkill(int index)
    {
        var target = ai.characterAttack.attackTarget;
        ai.characterSkill.UseSkill(index, (target ? target : ai).transform.Position, false, null, null);
        useSkillInterval = RandomBetweenSkillInterval;
    }

    public virtual void UpdateUseableSkill() =>
        useableSkills = ai.characterSkill.skillSlots.FindAll(slot => !slot.isPassive && (ai.AutoUseSkill || !slot.controlByPlayer));

    /// <summary>Called when any character, ally or enemy, begins a cast.</summary>
    public virtual void OnSkillPrepare(CharacterCom c, SkillUseInfo useInfo, CharacterSkillSlot slot)
    {
        if (ai.AutoAvoidSkill && ai.Object.ActiveInTree && CharacterUtility.IsEnemy(c, ai) && slot.skillObject!.affectUnionType == AffectUnionType.Enemy
            && !ai.characterState.IsCurrentState(CharacterFSM.State.Skill))
            ai.StartRoutine(Avoid(c, useInfo.skillPosition, slot.skillObject.runeInfo));
    }

    IEnumerator Avoid(CharacterCom caster, Vector3 aim, SkillRuneInfo rune)
    {
        yield return Wait.Seconds(RandomStream.Rules.Range(0, .5f));
        if (ai.characterSkill.skillUseInfo.runToSkillPos)
            yield break; // The player has sent him to the place for a skill.
        var own = ai.transform.Position;
        switch (rune.runeType)
        {
            case SkillRuneType.Circle or SkillRuneType.Fixed:
                var outwards = own - aim;
                if (outwards.LengthSquared < .1f)
                    outwards = new(.1f, 0);
                var (distance, radius) = (outwards.Length, rune.reachRadius * .5f);
                if (distance >= radius)
                    break;
                Escape = (caster.c, Time.Now);
                RunTo(aim + outwards.Normalized * (distance + (radius - distance) * 1.2f + Shyness));
                break;
            case SkillRuneType.Sector or SkillRuneType.Line when caster:
                if (own == aim)
                    aim.X += .1f;
                var from = caster.transform.Position;
                var toLine = from + Maths.Project(own - from, aim - from) - own;
                if (toLine.LengthSquared < 7)
                    RunTo(own - toLine.Normalized * 3);
                break;
        }
    }

    void RunTo(Vector3 place)
    {
        ai.characterAttack.StopAttack();
        ai.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, place);
    }
}
