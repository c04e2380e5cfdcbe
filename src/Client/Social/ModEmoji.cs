/*
 * Declares a client module whose behaviour all comes from ClientModule.
 */
namespace GameClient;

public class ModEmoji : ClientModule;
