/*
 * Declares a client module whose members all come from ClientModule.
 */
namespace GameClient;

public class ModDataPack : ClientModule;
