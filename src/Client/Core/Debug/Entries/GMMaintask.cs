/*
 * Listed by GMMenu at start, but without a Window gets no button.
 */
namespace GameClient;

public sealed class GMMaintask;
