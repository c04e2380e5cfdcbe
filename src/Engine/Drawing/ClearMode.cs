/*
 * Selects what Target.Clear wipes; Camera holds one, and Curtain passes Depth.
 */
namespace Engine;

public enum ClearMode
{
    Color,
    Depth,
    Nothing,
}
