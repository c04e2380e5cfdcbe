/*
 * An empty entry; GMMenu skips its button for lack of a Window.
 */
namespace GameClient;

public sealed class GMEquip;
