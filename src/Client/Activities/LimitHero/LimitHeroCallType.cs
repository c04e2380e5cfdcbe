/*
 * Tells whether the last draw was a single or tenfold call.
 */
namespace GameClient;

public enum LimitHeroCallType { Call1, Call10 }
