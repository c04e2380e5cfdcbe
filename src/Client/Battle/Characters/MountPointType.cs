/*
 * Tells which spot of a model a MountPoint marks, numbered by order from Head, 0, to Skull, 11.
 */
namespace Game;

public enum MountPointType { Head, Body, BodyFront, Foot, LeftHand, RightHand, LeftWeapon, RightWeapon, Custom1, Custom2, Custom3, Skull }
