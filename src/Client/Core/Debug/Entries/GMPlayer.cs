/*
 * First in GMMenu's list, yet not drawn, having no Window.
 */
namespace GameClient;

public sealed class GMPlayer;
