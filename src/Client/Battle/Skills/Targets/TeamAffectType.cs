/*
 * Selects which allies a team skill reaches; MinHp narrows them to one.
 */
namespace Game;

public enum TeamAffectType { All, MinHp, ExceptSelf }
