/*
 * Holds no Window, so its place in GMMenu's list stays undrawn.
 */
namespace GameClient;

public sealed class GMHero;
