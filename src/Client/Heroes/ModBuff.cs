/*
 * Declares a module type that adds nothing to what ClientModule gives.
 */
namespace GameClient;

public class ModBuff : ClientModule;
