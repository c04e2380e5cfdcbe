/*
 * Declares a client module with nothing beyond what ClientModule provides.
 */
namespace GameClient;

public class ModFriend : ClientModule;
