/*
 * Selects the word SkillBuffMoveSpeed shows for a slow of 100 percent or more.
 */
namespace Game;

public enum ZeroSpeedType { LockFoot, Imprisoned }
