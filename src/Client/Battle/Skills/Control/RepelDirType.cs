/*
 * Tells whether a knock-back's direction comes from user or skill.
 */
namespace Game;

public enum RepelDirType { FromUser, FromSkill }
