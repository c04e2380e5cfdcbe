/*
 * Selects the word that SkillBuffFaint shows; the faint is the same.
 */
namespace Game;

public enum FaintType { Faint, Palsy, Frighten, Bound }
