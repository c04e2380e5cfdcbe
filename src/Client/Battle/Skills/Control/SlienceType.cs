/*
 * Distinguishes two kinds, with Slience as the value 0 and thus the default.
 */
namespace Game;

public enum SlienceType { Slience, Seal }
