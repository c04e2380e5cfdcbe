/*
 * Declares a client module that overrides nothing of its base, ClientModule.
 */
namespace GameClient;

public class ModRingTask : ClientModule;
