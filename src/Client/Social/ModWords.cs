/*
 * Declares a client module that takes everything from its ClientModule base.
 */
namespace GameClient;

public class ModWords : ClientModule;
