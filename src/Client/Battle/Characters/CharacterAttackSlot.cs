namespace Game;

/// <summary>One swing of a normal attack: a skill that is aimed at the attack's target.</summary>
public class CharacterAttackSlot : CharacterSkillSlot
{
    /// <summary>The body lunges forward during the swing.</summary>
    public bool Shift;

    CharacterAttack _characterAttack;

    public void InitAttackSlot(CharacterAttack attackCom, int attackIndex)
    {
        _characterAttack = attackCom;
        Owner = attackCom.characterSkill;
        index = attackIndex;
        args = [0];
        attackEarning = attackCom.atackEarning;
        skillObject = CharacterManager.Ins.GetPreloadSkill(skillObjectName);
        InitGatherEffect();
    }

    public override void Prepare(SkillUseInfo? useInfo)
    {
        if (!Owner)
        {
            Log.Warning($"{index}  准备攻击的时候owen 为空");
            return;
        }
        var target = _characterAttack.attackTarget;
        if (!target)
        {
            Log.Warning($"{index}  准备攻击的时候attack Target 为空");
            return;
        }
        Aim(target.transform.Position, target.transform.Rotation, target);
    }
}
