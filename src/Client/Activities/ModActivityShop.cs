/*
 * Gives this module its own type; all behaviour comes from ClientModule.
 */
namespace GameClient;

public class ModActivityShop : ClientModule;
