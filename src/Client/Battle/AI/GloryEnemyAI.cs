/*
 * Limits the base strategy's casts to unlocked skills that aren't passive, whoever controls them.
 */
namespace Game;

public class GloryEnemyAI(CharacterAI ai, GloryEnemy hero) : AIBase(ai)
{
    public readonly GloryEnemy hero = hero;

    public override void UpdateUseableSkill() => useableSkills = ai.characterSkill.skillSlots.FindAll(static slot => slot is { unlocked: true, isPassive: false });
}
