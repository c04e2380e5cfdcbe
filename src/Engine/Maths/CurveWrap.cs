/*
 * Names what a curve does beyond its keys; Wrapped clamps by default.
 */
namespace Engine;

public enum CurveWrap
{
    Default = 0,
    Once = 1,
    Loop = 2,
    BackAndForth = 4,
    Hold = 8,
}
