/*
 * Chooses which of the characters that an area search found are affected.
 */
namespace Game;

public enum OverlapAffectType { All, NearstToSkill, MaxHp, ExceptNearst, AttackTargetOrNearst, NearstToUser }
