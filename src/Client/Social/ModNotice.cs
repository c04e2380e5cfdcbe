/*
 * Declares the notice type as a ClientModule, with no members here.
 */
namespace GameClient;

public class ModNotice : ClientModule;
