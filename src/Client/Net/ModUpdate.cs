/*
 * Declares a client module that has only what ClientModule gives it.
 */
namespace GameClient;

public class ModUpdate : ClientModule;
