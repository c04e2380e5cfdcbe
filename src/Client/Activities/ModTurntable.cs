/*
 * A separate module type with only the members ClientModule provides.
 */
namespace GameClient;

public class ModTurntable : ClientModule;
