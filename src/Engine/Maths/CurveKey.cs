/*
 * Holds a curve's value at a time, with flat tangents unless given.
 */
namespace Engine;

public record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
