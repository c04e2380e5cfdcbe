/*
 * Numbers the kinds of trial from 1, so 0 names neither.
 */
namespace GameClient;

public enum TrialType { Supply = 1, Equipment = 2 }
