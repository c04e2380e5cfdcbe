/*
 * Subscribes to one affect index and leaves the decision to the subclass, which compares the two
 * living counts and calls Faint if its condition holds.
 */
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

    /// <summary>
    /// Both counts are taken anew at each read, so a death between two affected characters can
    /// change the outcome.
    /// </summary>
    protected static int LivingHeroes => Hero.HeroList.Count(IsAlive);
    protected static int LivingOpponents => GameManager.ins.gameModeBase.Opponents.Count(IsAlive);
}
