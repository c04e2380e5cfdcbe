/*
 * Adds nothing to ClientModule except a distinct module type.
 */
namespace GameClient;

public class ModIcon : ClientModule;
