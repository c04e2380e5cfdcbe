namespace Game;

/// <summary>For parts that raise or lower a number of a fighter: by a share of what he has of it, and by an amount.</summary>
public abstract class SkillBuffAssist : SkillBaseAssist
{
    /// <summary>From this number on, heroes' data are those of monsters.</summary>
    const int FirstMonster = 9000;

    protected float Change(float origin, bool add, SkillArg pct, SkillArg value)
    {
        var change = origin * (pct.Value(skillBase) / 100) + value.Value(skillBase);
        return add ? change : -change;
    }

    /// <summary>Toughness shortens what harms.</summary>
    protected float Lasting(CharacterCom c, bool add, SkillArg time) =>
        add ? time.Value(skillBase) : time.Value(skillBase) * GameFormula.CalcTough(c, false);

    protected static void ShowChange(CharacterCom c, bool add, string rise, string fall)
    {
        if (add)
            HUDText.SpawnBuff(c, rise);
        else
            HUDText.SpawnDeBuff(c, fall);
    }

    protected static bool IsMonster(CharacterCom c) => c.characterState.heroInfo?.Data.ID >= FirstMonster;
}
