namespace Game;

/// <summary>The base of components that change an attribute by a percentage of it plus a flat amount.</summary>
public abstract class SkillBuffAssist : SkillBaseAssist
{
    /// <summary>Hero data with this id or a higher one describes a monster.</summary>
    const int FirstMonster = 9000;

    protected float Change(float origin, bool add, SkillArg pct, SkillArg value)
    {
        var change = origin * (pct.Value(skillBase) / 100) + value.Value(skillBase);
        return add ? change : -change;
    }

    /// <summary>Returns the duration, shortened by toughness if the change is harmful.</summary>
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
