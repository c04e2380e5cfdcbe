namespace Game;

/// <summary>For the player's heroes. The one whom the player leads steps aside only when skills are automatic, too.</summary>
public class HeroAI(CharacterAI ai, Hero hero) : AIBase(ai)
{
    public readonly Hero hero = hero;

    public override void OnSkillPrepare(CharacterCom c, SkillUseInfo useInfo, CharacterSkillSlot slot)
    {
        if (ai.AutoUseSkill || !hero.isControled)
            base.OnSkillPrepare(c, useInfo, slot);
    }
}
