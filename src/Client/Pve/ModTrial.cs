/*
 * Declares a client module that only inherits what ClientModule offers.
 */
namespace GameClient;

public class ModTrial : ClientModule;
