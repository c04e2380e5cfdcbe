/*
 * Groups four floats, with exact equality by component from the record.
 */
namespace Engine;

public record struct Vector4(float X, float Y, float Z, float W);
