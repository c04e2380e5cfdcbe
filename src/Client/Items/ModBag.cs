/*
 * Declares a module that takes all its behaviour from ClientModule.
 */
namespace GameClient;

public class ModBag : ClientModule;
