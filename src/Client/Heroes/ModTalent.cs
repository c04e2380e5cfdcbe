/*
 * Declares a client module that only inherits from ClientModule.
 */
namespace GameClient;

public class ModTalent : ClientModule;
