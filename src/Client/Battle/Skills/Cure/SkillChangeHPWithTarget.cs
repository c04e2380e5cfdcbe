namespace Game;

/// <summary>Whom the skill affects changes lives with an enemy of the user. Who is immune can't lose his: the other is cured then.</summary>
public class SkillChangeHPWithTarget : SkillBaseAssist
{
    /// <summary>Where the skill affects him, and where it does again afterwards.</summary>
    public SkillAffectIndex acceptAffectIndex, sendAffectIndex;

    /// <summary>From 1 on the enemy with the most life, else one by chance.</summary>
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

    /// <summary>A living one of the last side on which there is one.</summary>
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
