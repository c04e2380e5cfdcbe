namespace Game;

/// <summary>The strategy of the player's heroes. The controlled hero dodges only while skills are cast automatically.</summary>
public class HeroAI(CharacterAI ai, Hero hero) : AIBase(ai)
{
    public readonly Hero hero = hero;

    public override void OnSkillPrepare(CharacterCom c, SkillUseInfo useInfo, CharacterSkillSlot slot)
    {
        if (ai.AutoUseSkill || !hero.isControled)
            base.OnSkillPrepare(c, useInfo, slot);
    }
}
