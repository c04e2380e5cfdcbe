/*
 * Declares a client module with an empty body, based on ClientModule.
 */
namespace GameClient;

public class ModMaze : ClientModule;
