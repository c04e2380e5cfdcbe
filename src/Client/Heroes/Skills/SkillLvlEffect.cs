/*
 * Raises or lowers a skill level in place when the inherited conditions hold; a lowered level
 * stops at 1, so 3 minus 5 gives 1.
 */
namespace GameClient;

/// <summary>Changes the level of a skill.</summary>
public class SkillLvlEffect(SqliteDataReader reader) : SpecialEffect(reader)
{
    public void EffectSkill(ref int lvl, HeroInfo? murder, HeroInfo? target)
    {
        if (IsInForce(murder, target))
            lvl = Effect switch
            {
                "LvlUP" => lvl + (int)Paraml,
                "LvlDown" => Math.Max(lvl - (int)Paraml, 1),
                _ => lvl,
            };
    }
}
