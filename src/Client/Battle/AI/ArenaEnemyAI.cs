/*
 * Lets an arena enemy cast any skill that isn't passive, whoever controls it.
 */
namespace Game;

public class ArenaEnemyAI(CharacterAI ai, ArenaEnemy hero) : AIBase(ai)
{
    public readonly ArenaEnemy hero = hero;

    public override void UpdateUseableSkill() => useableSkills = ai.characterSkill.skillSlots.FindAll(static slot => !slot.isPassive);
}
