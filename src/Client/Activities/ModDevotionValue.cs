/*
 * A distinct module type that relies wholly on ClientModule's behaviour.
 */
namespace GameClient;

public class ModDevotionValue : ClientModule;
