/*
 * Selects the shape that an area search covers around its origin.
 */
namespace Game;

public enum OverlapMod { Circle, Sector }
