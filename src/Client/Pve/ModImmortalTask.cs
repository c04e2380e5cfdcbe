/*
 * Declares a client module that takes all its behaviour from ClientModule.
 */
namespace GameClient;

public class ModImmortalTask : ClientModule;
