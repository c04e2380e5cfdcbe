namespace Game;

/// <summary>
/// Swaps the character's life with that of an enemy of the user. If the enemy is immune to special skills, the character is fully
/// healed instead.
/// </summary>
public class SkillChangeHPWithTarget : SkillBaseAssist
{
    /// <summary>The index that triggers the swap, and the index at which the character is affected afterwards.</summary>
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillAffectIndex sendAffectIndex;

    /// <summary>1 or more picks the enemy with the most life; less picks a random one.</summary>
    public SkillArg IsMaxHp;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var other = IsMaxHp.Value(skillBase) >= 1 ? CharacterManager.Ins.FindHighestHealthEnemy(user) : RandomEnemy();
        if (other)
        {
            CharacterHealth his = character.characterHealth, its = other.characterHealth;
            if (other.characterBuff.BuffSpecialSkillImmunity.isAffect)
                his.HP = his.HPMax;
            else
                (his.HP, its.HP) = (its.HP, his.HP);
        }
        skillBase.Affect(sendAffectIndex, character);
    }

    /// <summary>Returns a random living enemy from the last side that has one.</summary>
    CharacterCom? RandomEnemy()
    {
        CharacterCom? chosen = null;
        foreach (var side in CharacterManager.Ins.GetAllEnemy(user).Values)
        {
            side.RemoveAll(static enemy => !enemy.characterHealth.isAlive);
            if (side.Count > 0)
                chosen = side[RandomStream.Rules.Range(0, side.Count)];
        }
        return chosen;
    }
}
