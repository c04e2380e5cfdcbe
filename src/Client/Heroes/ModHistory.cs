/*
 * Declares an empty client module that adds nothing to ClientModule.
 */
namespace GameClient;

public class ModHistory : ClientModule;
