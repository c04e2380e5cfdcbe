/*
 * An entry without members, which GMMenu's HasWindow check leaves out.
 */
namespace GameClient;

public sealed class GMMaze;
