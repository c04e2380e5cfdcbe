/*
 * Selects a skill's aiming marker; with None, SkillBase.MissWhoHasLeft reports nobody.
 */
namespace Game;

public enum SkillRuneType { None, Circle, Sector, Line, Fixed }
