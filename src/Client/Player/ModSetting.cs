/*
 * Adds nothing of its own, so all its behaviour comes from ClientModule.
 */
namespace GameClient;

public class ModSetting : ClientModule;
