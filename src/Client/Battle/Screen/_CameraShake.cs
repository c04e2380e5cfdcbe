/*
 * Gives CameraShake a second type name and adds no behaviour.
 */
namespace Game;

public class _CameraShake : CameraShake;
