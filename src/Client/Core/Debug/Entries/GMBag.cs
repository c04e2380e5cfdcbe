/*
 * Has no Window member, so GMMenu lists it without a button.
 */
namespace GameClient;

public sealed class GMBag;
