/*
 * Selects the life figure whose percentage SkillCureBaseOnHp heals; MaxHp is the default.
 */
namespace Game;

public enum CureByHpType { MaxHp, CurrentHp, LostHp }
