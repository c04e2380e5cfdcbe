/*
 * Declares a module that adds no members to ClientModule.
 */
namespace GameClient;

public class ModArena : ClientModule;
