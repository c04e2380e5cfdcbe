/*
 * A memberless entry that GMMenu lists but, without a Window, never draws.
 */
namespace GameClient;

public sealed class GMReset;
