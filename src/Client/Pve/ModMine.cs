/*
 * Declares a class derived from ClientModule, with no members in this declaration.
 */
namespace GameClient;

public class ModMine : ClientModule;
