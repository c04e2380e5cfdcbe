/*
 * Lists three outcomes, of which Missed, not None, is the default value 0.
 */
namespace Game;

public enum MissState { Missed, None, Hitted }
