/*
 * Declares a client module whose whole behaviour is that of ClientModule.
 */
namespace GameClient;

public class ModMeridian : ClientModule;
