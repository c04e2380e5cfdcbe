/*
 * Selects the axis along which LoopListContent lays out, measures and scrolls its lines.
 */
namespace GameUI;

public enum ListDirection
{
    Horizontal,
    Vertical,
}
