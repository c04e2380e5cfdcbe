namespace Game;

/// <summary>Makes characters faint, depending on how many are alive on each side.</summary>
public abstract class SkillArtifactFaintBase : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    [TemplateName("time")] public SkillArg faintTime;
    public string buffEffect = "";

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom character);

    protected void Faint(CharacterCom character)
    {
        BuffFaint.Faint(character, faintTime.Value(skillBase), buffEffect, 0);
        HUDText.SpawnDeBuff(character, "晕眩");
    }

    protected static int LivingHeroes
    {
        get
        {
            var count = 0;
            foreach (var hero in Hero.HeroList)
                count += IsAlive(hero) ? 1 : 0;
            return count;
        }
    }

    /// <param name="players">Whether the opponents are another player's team. Glory opponents are always counted.</param>
    protected static int LivingOpponents(bool players)
    {
        var count = 0;
        if (GameModeGlory.Ins is { } duel)
            foreach (var enemy in duel.enemies)
                count += IsAlive(enemy) ? 1 : 0;
        else if (players)
            foreach (var enemy in ArenaEnemy.arenaEnemies)
                count += IsAlive(enemy) ? 1 : 0;
        else
            foreach (var enemy in Enemy.enemies)
                count += IsAlive(enemy) ? 1 : 0;
        return count;
    }
}
